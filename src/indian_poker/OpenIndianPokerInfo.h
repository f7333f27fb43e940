#pragma once
#include "ui/eGameUI.h"
#include <cstdint>

namespace Brenvik::Dalmora {

// The stakes of an Indian Poker table.
struct OpenIndianPokerInfo {
    static constexpr auto window = eGameUI::IndianPokerInfo_UI;
    std::int64_t roomIndex = 0;
    float seconds = 0; // after which it closes by itself; 0: it stays
};

}
