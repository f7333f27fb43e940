#pragma once
#include "ui/eGameUI.h"
#include <cstdint>

namespace Brenvik::Dalmora {

// Friends to ask to a private table.
struct OpenFriendInvite {
    static constexpr auto window = eGameUI::FriendInvite_UI;
    std::int64_t roomIndex = 0;
    std::uint64_t sessionKey = 0;
    int roomDataId = 0;
    bool autoBootChip = false;
};

}
