#pragma once
#include "ui/eGameUI.h"
#include <cstdint>

namespace Brenvik::Dalmora {

// Another player's page, or the own one.
struct OpenProfile {
    static constexpr auto window = eGameUI::Profile_UI;
    std::int64_t userUid = 0;
    bool isAtTable = false;
    std::uint64_t sessionKey = 0; // of the table
};

}
