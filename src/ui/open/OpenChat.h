#pragma once
#include "ui/eGameUI.h"
#include <cstdint>

namespace Brenvik::Dalmora {

// The chat with a table, by its order from 0 to 2, or with a friend, by the friend's user number.
struct OpenChat {
    static constexpr auto window = eGameUI::Chat_UI;
    std::int64_t key = 0;
};

}
