/*
 * Decides what auto-play does, from nothing but the preset and the values passed in; it sends
 * nothing and keeps no state. ChooseBet tries its rules in a fixed order and the first that
 * applies wins, with PlayOn as the last resort. Hands are compared by their row, so a smaller
 * number is a weaker hand.
 */
#include "multi_table/AutoPlayRules.h"

namespace Brenvik::Dalmora {

using Set = eSetAutoType;
using Bet = eBettingType;
using Way = eOverBelowType;

AcNetData_SetAutoValueInfo SettingOf(const AcNetData_SetAutoInfo& preset, eSetAutoType type)
{
    auto const found = preset._setAutoValueInfoDic.find(type);
    return found == preset._setAutoValueInfoDic.end() ? AcNetData_SetAutoValueInfo{} : found->second;
}

// Shows if only one other player is left, for a show needs two.
static Bet EndHand(const OwnTurn& turn) { return turn.players == 2 ? Bet::TYPE_SHOW : Bet::TYPE_FOLD; }

static AutoBetChoice PlayOn(const AcNetData_SetAutoInfo& preset, const OwnTurn& turn)
{
    auto const value = [&](Set type) { return SettingOf(preset, type)._autoValue; };
    // With a limit of 3, a hand at or under TYPE_MAXBETTING plays on three times; at the fourth,
    // playedOn is 3, 3 + 1 > 3 holds, and it ends. Stronger hands have no such limit.
    if (turn.hand <= value(Set::TYPE_MAXBETTING) && turn.playedOn + 1 > value(Set::TYPE_MOREBETTINGSHOW))
        return {EndHand(turn), true};
    if (value(Set::TYPE_ONLYCALLBET) != 0 || turn.hand < value(Set::TYPE_RAISEBET))
        return {Bet::TYPE_CALL, true};
    return {Bet::TYPE_RAISE, true};
}

AutoBetChoice ChooseBet(const AcNetData_SetAutoInfo& preset, const OwnTurn& turn)
{
    auto const value = [&](Set type) { return SettingOf(preset, type)._autoValue; };
    // At a stake of 100, a balance of 399 shows against a single opponent and 400 does not. This
    // comes before all else, even for unseen cards.
    if (turn.balance < 4 * turn.stake && turn.players == 2)
        return {Bet::TYPE_SHOW};
    // Unseen cards end here, so no rule below judges a hand that was not looked at.
    if (!turn.hasSeen)
        return {value(Set::TYPE_BLINDBATMULTIPLE) == 1 ? Bet::TYPE_RAISE : Bet::TYPE_CALL};
    if (turn.wasRefused && value(Set::TYPE_SIDESHOWREFUSEFOLD) == 1)
        return {Bet::TYPE_FOLD};
    if (turn.hand == 0)
        return {}; // nothing can be said of it, and folding could throw away a good one
    if (turn.hand <= value(Set::TYPE_FOLD))
        return {Bet::TYPE_FOLD};
    // Fold comes first, so with fold at 20 and show at 35, row 20 folds and rows 21 to 35 end the
    // hand.
    if (turn.hand <= value(Set::TYPE_SHOW))
        return {EndHand(turn)};
    if (!turn.canAskSideShow)
        return PlayOn(preset, turn);
    auto const ask = SettingOf(preset, Set::TYPE_SIDESHOW);
    if (ask._overBelowType == Way::TYPE_NONE)
        return {};
    // The limit itself counts in both directions: with 30, row 30 asks either way.
    bool const asks = ask._overBelowType == Way::TYPE_LESS ? turn.hand <= ask._autoValue : turn.hand >= ask._autoValue;
    return asks ? AutoBetChoice{Bet::TYPE_SIDESHOW} : PlayOn(preset, turn);
}

SideShowAnswer AnswerSideShow(const AcNetData_SetAutoInfo& preset, int hand)
{
    if (SettingOf(preset, Set::TYPE_SIDESHOWREJECTION)._autoValue == 1)
        return SideShowAnswer::Refuse;
    auto const refuse = SettingOf(preset, Set::TYPE_SIDESHOWREFUSE);
    if (refuse._overBelowType == Way::TYPE_NONE || hand == 0)
        return SideShowAnswer::None;
    // Here the limit itself does not count: with 30 and TYPE_LESS, row 29 is refused and row 30
    // accepted.
    bool const refuses = refuse._overBelowType == Way::TYPE_LESS ? hand < refuse._autoValue : hand > refuse._autoValue;
    return refuses ? SideShowAnswer::Refuse : SideShowAnswer::Accept;
}

}
