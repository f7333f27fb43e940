#pragma once
#include "ui/eGameUI.h"

namespace Brenvik::Dalmora {

// The mascot hands over the gift of a day in the tutorial.
struct OpenDururarGacha {
    static constexpr auto window = eGameUI::DururarGacha_UI;
    int tutorialBaseDataId = 0;
};

}
