/*
 * Tables of cases check the two decisions of automatic play, which bet to make and how to answer a
 * side show. Both are plain functions of a preset and the hand, so no game has to run. Every case
 * starts from the same preset and names only what it changes, and most of them sit right at a
 * limit, with a neighbour on its other side. The order in which the rules are asked matters as
 * much as the limits, since the first one that fits decides.
 */
#include "multi_table/AutoPlayRules.h"
#include <gtest/gtest.h>

using namespace Brenvik::Dalmora;
using Set = eSetAutoType;
using Bet = eBettingType;
using Way = eOverBelowType;

// Packs up to hand 10, shows up to 20, keeps on with a middle hand (to 40) for two turns, raises from 50 on, and asks
// for a side show with hands up to 30.
static AcNetData_SetAutoInfo Preset(std::map<eSetAutoType, AcNetData_SetAutoValueInfo> changes = {})
{
    AcNetData_SetAutoInfo preset;
    preset._setAutoValueInfoDic = {
        {Set::TYPE_FOLD, {{}, Way::TYPE_NONE, 10}},
        {Set::TYPE_SHOW, {{}, Way::TYPE_NONE, 20}},
        {Set::TYPE_MAXBETTING, {{}, Way::TYPE_NONE, 40}},
        {Set::TYPE_MOREBETTINGSHOW, {{}, Way::TYPE_NONE, 2}},
        {Set::TYPE_RAISEBET, {{}, Way::TYPE_NONE, 50}},
        {Set::TYPE_SIDESHOW, {{}, Way::TYPE_LESS, 30}},
        {Set::TYPE_SIDESHOWREFUSE, {{}, Way::TYPE_LESS, 30}},
    };
    // A change replaces the whole entry, its direction included, and adds it if the preset had
    // none.
    for (auto& [type, value] : changes)
        preset._setAutoValueInfoDic[type] = value;
    return preset;
}
static AcNetData_SetAutoValueInfo Value(int value, eOverBelowType direction = Way::TYPE_NONE)
{
    return {{}, direction, static_cast<std::int16_t>(value)};
}

TEST(AutoPlayRules, ChooseABet)
{
    using enum eBettingType;
    auto const turn = [](int hand, int players) {
        // The balance is exactly four stakes, which is still enough, so the rule for a short
        // balance stays out of the way unless a case asks for it.
        return OwnTurn{.hand = hand, .hasSeen = true, .players = players, .balance = 4000, .stake = 1000};
    };
    // The turn is taken by value, so each case changes a copy and the calls can be nested.
    auto const with = [](OwnTurn turn, auto change) {
        change(turn);
        return turn;
    };
    auto const blind = [](OwnTurn& it) { it.hasSeen = false; };
    // One chip less than 4 * 1000, the largest balance that counts as short.
    auto const poor = [](OwnTurn& it) { it.balance = 3999; };
    auto const mayAsk = [](OwnTurn& it) { it.canAskSideShow = true; };
    auto const refused = [](OwnTurn& it) { it.wasRefused = true; };
    // Two turns have been played on already. The preset allows two, so this third one is too many
    // for a hand up to 40, while 41 is no longer a middle hand and goes on calling.
    auto const third = [](OwnTurn& it) { it.playedOn = 2; };

    // The short balance comes first and shows even unseen cards, but only against one opponent.
    // Blind play is settled before the hand is looked at, so 0 means unknown only for seen cards.
    // Then come packing, showing, a refused side show, asking for one, the middle hand and the
    // raise. Where a show is not possible because two opponents are left, the weak hand packs
    // instead.
    struct {
        const char* what;
        OwnTurn turn;
        AcNetData_SetAutoInfo preset;
        Bet type;
        // It is true where the choice came from the last rules, those for playing on, even if they
        // end in a show or a pack. The earlier rules leave it false.
        bool playsOn;
    } const cases[] = {
        {"short of four stakes against one", with(turn(70, 2), poor), Preset(), TYPE_SHOW, false},
        {"the same with unseen cards", with(with(turn(0, 2), poor), blind), Preset(), TYPE_SHOW, false},
        {"the same against two", with(turn(70, 3), poor), Preset(), TYPE_RAISE, true},
        {"blind", with(turn(0, 3), blind), Preset(), TYPE_CALL, false},
        {"blind and bold", with(turn(0, 3), blind), Preset({{Set::TYPE_BLINDBATMULTIPLE, Value(1)}}), TYPE_RAISE,
            false},
        {"an unknown hand", turn(0, 3), Preset(), TYPE_NONE, false},
        {"the last hand to pack with", turn(10, 2), Preset(), TYPE_FOLD, false},
        {"the first hand to show", turn(11, 2), Preset(), TYPE_SHOW, false},
        {"the last hand to show, against two", turn(20, 3), Preset(), TYPE_FOLD, false},
        {"refused, and packs for it", with(turn(70, 3), refused), Preset({{Set::TYPE_SIDESHOWREFUSEFOLD, Value(1)}}),
            TYPE_FOLD, false},
        {"refused, and does not care", with(turn(70, 3), refused), Preset(), TYPE_RAISE, true},
        {"a weak hand asks", with(turn(30, 3), mayAsk), Preset(), TYPE_SIDESHOW, false},
        {"a better one does not", with(turn(31, 3), mayAsk), Preset(), TYPE_CALL, true},
        {"a strong hand asks", with(turn(30, 3), mayAsk), Preset({{Set::TYPE_SIDESHOW, Value(30, Way::TYPE_MORE)}}),
            TYPE_SIDESHOW, false},
        {"a weaker one does not", with(turn(29, 3), mayAsk), Preset({{Set::TYPE_SIDESHOW, Value(30, Way::TYPE_MORE)}}),
            TYPE_CALL, true},
        {"no direction", with(turn(30, 3), mayAsk), Preset({{Set::TYPE_SIDESHOW, Value(30)}}), TYPE_NONE, false},
        {"a middle hand in its third turn", with(turn(40, 2), third), Preset(), TYPE_SHOW, true},
        {"the same against two", with(turn(40, 3), third), Preset(), TYPE_FOLD, true},
        {"a better hand in its third turn", with(turn(41, 2), third), Preset(), TYPE_CALL, true},
        {"a middle hand that may not go on", turn(40, 2), Preset({{Set::TYPE_MOREBETTINGSHOW, Value(0)}}), TYPE_SHOW,
            true},
        {"just too weak to raise", turn(49, 2), Preset(), TYPE_CALL, true},
        {"strong enough", turn(50, 2), Preset(), TYPE_RAISE, true},
        {"but only calls", turn(70, 2), Preset({{Set::TYPE_ONLYCALLBET, Value(1)}}), TYPE_CALL, true},
    };
    for (auto& [what, turn, preset, type, playsOn] : cases) {
        auto const choice = ChooseBet(preset, turn);
        EXPECT_EQ(choice.type, type) << what;
        EXPECT_EQ(choice.playsOn, playsOn) << what;
    }
}

TEST(AutoPlayRules, AnswerASideShow)
{
    using enum SideShowAnswer;
    // The same limit with the other direction: now hands above 30 are refused, not those below it.
    auto const above = Preset({{Set::TYPE_SIDESHOWREFUSE, Value(30, Way::TYPE_MORE)}});
    // The limit itself is accepted both ways: 29 is refused and 30 accepted by the first preset,
    // 31 refused and 30 accepted by the other. The general rejection refuses even a hand of 70.
    // Without a direction, or with the unknown hand 0, there is no answer.
    struct {
        AcNetData_SetAutoInfo preset;
        int hand;
        SideShowAnswer answer;
    } const cases[] = {
        {Preset(), 29, Refuse},
        {Preset(), 30, Accept},
        {above, 30, Accept},
        {above, 31, Refuse},
        {Preset({{Set::TYPE_SIDESHOWREFUSE, Value(30)}}), 30, None},
        {Preset({{Set::TYPE_SIDESHOWREJECTION, Value(1)}}), 70, Refuse},
        {Preset(), 0, None},
    };
    for (auto& [preset, hand, answer] : cases)
        EXPECT_EQ(AnswerSideShow(preset, hand), answer) << hand;
}
