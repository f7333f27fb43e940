#pragma once
#include "ui/eGameUI.h"

namespace Brenvik::Dalmora {

// Exchanges coupons or tickets of a kind for rupees.
struct OpenPayTMUse {
    static constexpr auto window = eGameUI::PayTMUse_UI;
    int itemDataId = 0;
};

}
