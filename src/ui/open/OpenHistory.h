#pragma once
#include "ui/eGameUI.h"

namespace Brenvik::Dalmora {

// The hands that the player has had at one of the tables played at once.
struct OpenHistory {
    static constexpr auto window = eGameUI::History_UI;
    int order = 0;
};

}
