#pragma once
#include "protocol/game/Betting.h"
#include "protocol/records/UserRecords.h"

namespace Brenvik::Dalmora {

// What auto-play knows when the own turn comes. Hands are rows of the strength table, where a stronger one has a larger
// id.
struct OwnTurn {
    int hand = 0; // 0 for no such hand
    bool hasSeen = false; // its cards
    int players = 0; // in the hand, with the own seat
    std::int64_t balance = 0, stake = 0;
    bool canAskSideShow = false; // somebody whom it has not asked in this hand
    bool wasRefused = false; // a side show, in this hand
    int playedOn = 0; // turns of this hand in which no other rule applied
};

// What a preset says. TYPE_NONE: the turn is left to the player.
struct AutoBetChoice {
    eBettingType type{};
    bool playsOn = false; // no other rule applied
};
AutoBetChoice ChooseBet(const AcNetData_SetAutoInfo& preset, const OwnTurn& turn);

enum class SideShowAnswer { None, Accept, Refuse };
SideShowAnswer AnswerSideShow(const AcNetData_SetAutoInfo& preset, int hand);

// A setting; one that the preset lacks is 0 without a direction.
AcNetData_SetAutoValueInfo SettingOf(const AcNetData_SetAutoInfo& preset, eSetAutoType type);

}
