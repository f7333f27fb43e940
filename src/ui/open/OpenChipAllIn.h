#pragma once
#include "ui/eGameUI.h"
#include <functional>

namespace Brenvik::Dalmora {

// How often the player has cleared the all-in event.
struct OpenChipAllIn {
    static constexpr auto window = eGameUI::ChipAllIn_UI;
    std::function<void()> closeAction{}; // instead of the lobby's next pop-up
};

}
