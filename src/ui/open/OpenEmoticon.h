#pragma once
#include "ui/eGameUI.h"
#include <cstdint>

namespace Brenvik::Dalmora {

// What the player can throw at a seat.
struct OpenEmoticon {
    static constexpr auto window = eGameUI::Emoticon_UI;
    int seatNumber = 0;
    std::int64_t roomIndex = 0;
};

}
