/*
 * Plays one-card hands between a scripted client and an opponent whose moves are planned in
 * advance. Each hand needs the same order: seat both, plan the opponent's moves, then deal, since
 * the opponent may act as soon as it is asked. The sums checked at the end follow from a boot of
 * 1000 for each side, a deposit of 2000 and the bets made.
 */
#include "practice/TableTest.h"
#include "protocol/game/Hand.h"

using namespace protocol::frontend::game;
using enum eGameResult;
using enum eBettingType;
using practice::Move;

namespace {
struct IndianPokerHand : ServerTableTest {
    // The player begins, at seat 0.
    void Begin(ScriptedClient& client, const std::string& own, const std::string& other, std::deque<Move> answers)
    {
        SitWithOpponent(client, indianPoker, 401);
        room->opponents->Plan(1, std::move(answers));
        Deal({own, other});
        if (table->IsAwaited(1))
            FAIL() << "the other one begins";
        Story(client);
    }
};
}

TEST_F(IndianPokerHand, ShowsOnlyTheOtherCardUntilTheShowDown)
{
    auto& asha = Client("asha");
    SitWithOpponent(asha, indianPoker, 401);
    room->opponents->Plan(1, {Move::Show});
    Deal({"KS", "2D"});
    EXPECT_EQ(Story(asha),
        "room 1, round 13, seats, room 2, start, round 1, round 2, bet 1 of 0, bet 1 of 1, cards of 1, "
        "round 14, round 4, turn of 0");
    EXPECT_EQ(Bet(asha, TYPE_SHOW), RESULT_FAIL) << "there is nothing to answer";
    EXPECT_EQ(Bet(asha, TYPE_RAISE, 999), RESULT_FAIL) << "less than the boot";
    EXPECT_EQ(Bet(asha, TYPE_RAISE, 1000), RESULT_OK);
    ASSERT_TRUE(Until([&] { return table->State() == eRoomState::STATE_WAIT; }));
    EXPECT_EQ(Story(asha),
        "bet 3 of 0, turn of 1, bet 5 of 1, cards of 0, cards of 1, show-down type, round 8, "
        "result, balances, round 10, round 11, end, seats, room 0");
    auto const result = asha.All<AcNetData_SCNotify_GameResult>().back();
    EXPECT_EQ(result._winnerSlotNumberList, std::vector{0});
    // Two boots of 1000, the raise of 1000 and the same again for the show.
    EXPECT_EQ(result._winnerReceiveBalance, 4000);
    EXPECT_EQ(table->RoomFor(0)._cardHistory.size(), 1u);
}

TEST_F(IndianPokerHand, TakesThePenaltyOfPackingFromTheDeposit)
{
    auto& asha = Client("asha");
    Begin(asha, "2S", "KD", {});
    auto const balance = table->FindPlayer(asha.uid)->purse->Balance();
    EXPECT_EQ(table->DepositOf(0), 2000);
    EXPECT_EQ(Bet(asha, TYPE_FOLD), RESULT_OK);
    EXPECT_EQ(table->DepositOf(0), 0);
    // The penalty is settled from the deposit alone, so packing leaves the purse as it was.
    EXPECT_EQ(table->FindPlayer(asha.uid)->purse->Balance(), balance);
    ASSERT_TRUE(Until([&] { return table->State() == eRoomState::STATE_WAIT; }));
    auto const result = asha.All<AcNetData_SCNotify_GameResult>().back();
    ASSERT_EQ(result._penaltyInfoList.size(), 1u);
    EXPECT_EQ(result._penaltyInfoList[0]._penaltyBalance, 2000);
    EXPECT_EQ(result._winnerReceiveBalance, 2 * 1000 + 2000);
}

TEST_F(IndianPokerHand, PlaysForNoMoreThanThePoorerOneHas)
{
    auto& asha = Client("asha");
    Begin(asha, "8S", "8D", {Move::Show});
    auto const other = table->RoomFor(0)._slotList[1]->_userInfo;
    auto const poor = table->FindPlayer(other._uId)->purse;
    // Adds the difference, which is negative for a richer purse, to arrive at exactly 5000.
    poor->Add(5000 - poor->Balance());
    auto const before = table->FindPlayer(asha.uid)->purse->Balance();
    EXPECT_EQ(Bet(asha, TYPE_ALLIN, before), RESULT_OK);
    ASSERT_TRUE(Until([&] { return table->Round() == eRoundState::STATE_SHOWDOWN; }));
    // The all-in is far larger, but only the 5000 that the other one can match counts: 6000 from
    // each side with the boots.
    EXPECT_EQ(table->Pot(), 2 * (1000 + 5000));
    ASSERT_TRUE(Until([&] { return table->Round() == eRoundState::STATE_DRAWGAMERESULT; }));
    // Equal cards split the pot of 12000. The player gave 5000 after the balance was read and gets
    // 6000 back.
    EXPECT_EQ(table->FindPlayer(asha.uid)->purse->Balance(), before + 1000);
}

TEST_F(IndianPokerHand, ForgetsTheShownCardsWithEachNewDeck)
{
    auto& asha = Client("asha");
    SitWithOpponent(asha, indianPoker, 401);
    server->tables.pace = 0;
    std::vector<std::size_t> shown;
    for (int hand = 0; hand < 12; ++hand) {
        // This plan works whoever begins. If the opponent does, it raises and the player can show
        // at once; if the player does, the show is refused, a raise follows, and the player shows
        // after the opponent's raise.
        room->opponents->Plan(1, {Move::Raise, Move::Show});
        ASSERT_TRUE(Until([&] { return table->IsAwaited(0); }));
        shown.push_back(table->RoomFor(0)._cardHistory.size());
        if (Make(*table, 0, Move::Show) != RESULT_OK)
            Make(*table, 0, Move::Raise);
        // The condition also plays: each check answers a waiting turn before it looks at the
        // state.
        ASSERT_TRUE(Until([&] {
            if (table->IsAwaited(0))
                Make(*table, 0, Move::Show);
            return table->State() == eRoomState::STATE_WAIT;
        }));
    }
    // The history grows by one entry a hand and is read before the current hand adds its own. It
    // starts again at the eleventh hand.
    EXPECT_EQ(shown, (std::vector<std::size_t>{0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 0, 1}));
}
