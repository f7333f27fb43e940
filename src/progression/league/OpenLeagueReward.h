#pragma once
#include "protocol/records/Enumerations.h"
#include "ui/eGameUI.h"

namespace Brenvik::Dalmora {

// What each rank of a grade earns.
struct OpenLeagueReward {
    static constexpr auto window = eGameUI::LeagueReward_UI;
    eLeagueGradeType grade{};
};

}
