#pragma once
#include "protocol/eGameResult.h"
#include <optional>

namespace practice {

// What goes wrong with the answer to a request, on demand. A request whose answer is refused changes nothing.
struct Fault {
    std::optional<eGameResult> result{};
    double delay = 0; // in seconds
    int copies = 1; // 0: no answer
    std::size_t bytes = SIZE_MAX; // what comes after these is cut off
    int times = INT_MAX; // how many requests it befalls

    // The other results come with what was asked for.
    bool IsRefusal() const
    {
        return result > eGameResult::RESULT_OK && result != eGameResult::RESULT_LOGIN_USERPROFILEREGISTER;
    }
};

}
