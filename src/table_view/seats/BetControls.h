#pragma once
#include "table/TeenPattiPlayer.h"

namespace Brenvik::Dalmora {

// What the own seat can do right now: all conditions of the action bar in one place.
struct BetControls {
    bool isActive = false; // plays, and has not packed
    bool hasSeen = false;
    bool isRaise = false;
    std::int64_t betChip = 0; // what the next bet costs
    bool canPack = false, canBet = false, canRaise = false, canLower = false;
    bool showsSideShow = false, canSideShow = false;
    bool showsShow = false, canShow = false;
    bool showsAllIn = false, canAllIn = false;
    bool showsPotLimit = false, canPotLimit = false;
    bool canSee = false;

    friend bool operator==(const BetControls&, const BetControls&) = default;
};

BetControls ControlsOf(const TeenPattiPlayer& player);

}
