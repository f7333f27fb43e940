#pragma once
#include "ui/eGameUI.h"
#include <cstdint>
#include <string>

namespace Brenvik::Dalmora {

// Asks whether to exchange, for rupees, the points of a step or so many coupons or tickets.
struct OpenPayTMWithDraw {
    static constexpr auto window = eGameUI::PayTMWithDraw_UI;
    int step = 0; // 0: items
    int itemDataId = 0;
    std::int64_t count = 0;
};

// What an exchange has brought. With a token, sharing it is rewarded.
struct OpenPayTMResult {
    static constexpr auto window = eGameUI::PayTMResult_UI;
    std::int64_t rupees = 0;
    std::string token;
    int shareRewardId = 0;
};

}
