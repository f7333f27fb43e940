/*
 * Plays whole hands on the server's table through scripted clients and compares what each client
 * is told with the expected text. A test seats its players with Gather, fixes the cards with Deal,
 * then sends bets, looks and answers as requests. Story gives the notices since its last call as
 * one line, so a bare call to it drops what came before the part under test. The tests that don't
 * fix who begins read the seat from _currentTurnSlotNumber and work out the other seats from it.
 */
#include "practice/TableTest.h"
#include "protocol/game/Hand.h"
#include "protocol/game/Seat.h"

using namespace protocol::frontend::game;
using enum eGameResult;
using enum eBettingType;

namespace {
// The helpers send one request and give back the result from its reply, so a refusal is an
// ordinary value that a test can expect.
struct HandFlow : ServerTableTest {
    eGameResult See(ScriptedClient& client) { return Ask<AcNetData_SCRes_CardSee>(client, AcNetData_CSReq_CardSee{}); }
    eGameResult AnswerSideShow(ScriptedClient& client, bool accept)
    {
        AcNetData_CSReq_SideShowAccept request;
        request._accept = accept;
        return Ask<AcNetData_SCRes_SideShowAccept>(client, request);
    }
    eGameResult AnswerAllIn(ScriptedClient& client, bool accept)
    {
        AcNetData_CSReq_AllInAccept request;
        request._accept = accept;
        return Ask<AcNetData_SCRes_AllInAccept>(client, request);
    }
    // Waits until the table is idle again, when the whole end of the hand has been told. A failed
    // ASSERT leaves only this helper, and the test goes on after it.
    void EndHand()
    {
        ASSERT_TRUE(Until([&] { return table->State() == eRoomState::STATE_WAIT; }));
    }
};
}

TEST_F(HandFlow, GoesFromTheCountdownToTheShow)
{
    auto const players = Gather({"asha", "ravi"});
    Deal({"2C 3D 9H", "AS AH AD"});
    EXPECT_EQ(Story(*players[0]),
        "room 1, round 13, seats, room 2, start, round 1, "
        "round 2, bet 1 of 0, bet 1 of 1, round 3, round 4, turn of 0");
    EXPECT_EQ(Bet(*players[0], TYPE_CALL, 50), RESULT_OK);
    EXPECT_EQ(See(*players[1]), RESULT_OK);
    EXPECT_EQ(Story(*players[0]), "bet 2 of 0, turn of 1, seen");
    // Empties the second player's story as well, so that both can be held to the same text below.
    Story(*players[1]);
    EXPECT_EQ(Bet(*players[1], TYPE_SHOW), RESULT_OK);
    EndHand();
    for (auto player : players)
        EXPECT_EQ(Story(*player),
            "bet 5 of 1, show-down type, cards of 0, cards of 1, round 8, "
            "result, balances, round 10, round 11, end, seats, room 0");
    auto const result = players[0]->All<AcNetData_SCNotify_GameResult>().back();
    EXPECT_EQ(result._winnerSlotNumberList, std::vector{1});
    // Two boots of 50, the blind call of 50, and the show at 100, because seat 1 has looked at its
    // cards and pays double: 250 in all.
    EXPECT_EQ(result._winnerReceiveBalance, 50 + 50 + 50 + 100);
}

TEST_F(HandFlow, ShowsTheOwnCardsBeforeAPackAndNothingToOthers)
{
    auto const players = Gather({"asha", "ravi"});
    Deal({"", ""});
    Story(*players[0]), Story(*players[1]);
    EXPECT_EQ(Bet(*players[0], TYPE_FOLD), RESULT_OK);
    EndHand();
    // Each client is shown its own cards but not the other's, and at different points: the
    // packer's come before the news of the bet, the winner's after it.
    EXPECT_EQ(Story(*players[0]), "cards of 0, bet 6 of 0, result, balances, round 10, round 11, end, seats, room 0");
    EXPECT_EQ(Story(*players[1]), "bet 6 of 0, cards of 1, result, balances, round 10, round 11, end, seats, room 0");
}

TEST_F(HandFlow, ComparesASideShowForTheTwoAlone)
{
    auto const players = Gather({"asha", "ravi", "tara"});
    Deal({"2C 3D 9H", "KS KH 4D", "QS QH 4C"}); // the seat after the dealer begins
    auto const first = table->RoomFor(-1)._currentTurnSlotNumber;
    // A side show goes to the seat before the asker, and the turn then passes to the seat after.
    // With first = 0, seat 2 is asked and seat 1 is the third. Adding 2 instead of subtracting 1
    // keeps the remainder from going negative.
    auto const asked = (first + 2) % 3, third = (first + 1) % 3;
    EXPECT_EQ(See(*players[first]), RESULT_OK);
    // This refusal must leave the turn where it is, since the same seat asks again below once the
    // other one has looked.
    EXPECT_EQ(Bet(*players[first], TYPE_SIDESHOW), RESULT_FAIL) << "the other one is blind";
    EXPECT_EQ(See(*players[asked]), RESULT_OK);
    for (auto player : players)
        Story(*player);
    EXPECT_EQ(Bet(*players[first], TYPE_SIDESHOW, 100), RESULT_OK);
    EXPECT_EQ(AnswerSideShow(*players[third], true), RESULT_FAIL) << "nobody has asked this one";
    EXPECT_EQ(AnswerSideShow(*players[asked], true), RESULT_OK);
    // The comparison takes time on the clock, so the stories are complete only when the next turn
    // has begun.
    ASSERT_TRUE(Until([&] { return table->Round() == eRoundState::STATE_USERTURN; }));
    auto const text = [](int seat) { return std::to_string(seat); };
    // Seat 0 has a mere nine high and loses to either pair; between the other two, the queens of
    // seat 2 lose to the kings of seat 1. So first = 1 asks seat 0, which packs, while first = 2
    // asks seat 1 and packs itself.
    auto const loser = first == 0 || asked == 0 ? 0 : 2;
    auto const ending = ", round 4, turn of " + text(third);
    EXPECT_EQ(
        Story(*players[third]), "bet 4 of " + text(first) + ", round 5, side show, bet 6 of " + text(loser) + ending);
    // The asker's story holds the cards of the one asked; the third's story above names the loser
    // but shows no cards.
    EXPECT_EQ(Story(*players[first]),
        "bet 4 of " + text(first) + ", round 5, cards of " + text(asked) + ", side show, bet 6 of " + text(loser)
            + ending);
}

TEST_F(HandFlow, EndsAsSoonAsOneIsLeft)
{
    auto const players = Gather({"asha", "ravi", "tara"});
    Deal({"2C 3D 9H", "KS KH 4D", "QS QH 4C"});
    auto const first = table->RoomFor(-1)._currentTurnSlotNumber;
    auto const asked = (first + 2) % 3, third = (first + 1) % 3;
    See(*players[first]), See(*players[asked]);
    EXPECT_EQ(Bet(*players[first], TYPE_SIDESHOW, 100), RESULT_OK);
    EXPECT_EQ(AnswerSideShow(*players[asked], true), RESULT_OK);
    // The third leaves after the answer but before the comparison has packed its loser, so two are
    // still in at this moment. Once the loser packs, one is left, and the hand must end instead of
    // opening another turn.
    EXPECT_EQ((Ask<AcNetData_SCRes_RoomSlotStandUp>(*players[third], AcNetData_CSReq_RoomSlotStandUp{})), RESULT_OK);
    ASSERT_TRUE(Until([&] { return table->Round() == eRoundState::STATE_GAMERESULT; }, 5)) << "after the comparison";
    // Three boots of 50 and the side show at 100.
    EXPECT_EQ(players[first]->All<AcNetData_SCNotify_GameResult>().at(0)._winnerReceiveBalance, 250);
}

TEST_F(HandFlow, AsksAllForAnAllInThatTheyCanPay)
{
    struct {
        eBettingType type;
        int round;
        eShowDownType showDown;
    } const cases[] = {
        {TYPE_ALLIN, 7, eShowDownType::TYPE_ALLIN}, {TYPE_ALLINPOTLIMIT, 6, eShowDownType::TYPE_ALLINPOTLIMIT}};
    for (auto [type, round, showDown] : cases) {
        // Names such as asha7 and asha6 give each pass its own accounts, so chips lost in one pass
        // don't weigh on the next.
        auto const name = std::to_string(round);
        auto const players = Gather({"asha" + name, "ravi" + name});
        Deal({"2C 3D 9H", "KS KH 4D"});
        int const first = table->RoomFor(-1)._currentTurnSlotNumber, other = 1 - first;
        EXPECT_EQ(See(*players[first]), RESULT_OK);
        EXPECT_EQ(Bet(*players[first], type), RESULT_FAIL) << "the other one is blind";
        EXPECT_EQ(See(*players[other]), RESULT_OK);
        // Read after the boot but before the question, so the drop checked below is the price of
        // the answer.
        auto const before = table->FindPlayer(players[other]->uid)->purse->Balance();
        Story(*players[0]);
        EXPECT_EQ(Bet(*players[first], type), RESULT_OK);
        EXPECT_EQ(AnswerAllIn(*players[first], true), RESULT_FAIL) << "the answer is the other one's";
        EXPECT_EQ(AnswerAllIn(*players[other], true), RESULT_OK);
        EXPECT_LT(table->FindPlayer(players[other]->uid)->purse->Balance(), before);
        EXPECT_EQ(table->RoomFor(-1)._showDownType, showDown);
        EXPECT_EQ(Story(*players[0]),
            "bet " + std::to_string(int(type)) + " of " + std::to_string(first) + ", round " + std::to_string(round)
                + ", all-in answer, bet 10 of " + std::to_string(other)
                + ", show-down type, cards of 0, cards of 1, round 8");
    }
}

// Chips can leave the safe while the question stands.
TEST_F(HandFlow, PaysNoMoreForAnAllInThanTheWinnerHasRisked)
{
    for (std::int64_t const left : {150, 5'000'000}) {
        auto const name = std::to_string(left);
        auto const players = Gather({"asha" + name, "ravi" + name, "tara" + name});
        Deal({"2C 3D 9H", "KS KH 4D", "AS AH AD"}); // the last one wins
        int const winner = 2;
        auto const turn = [this] { return table->RoomFor(-1)._currentTurnSlotNumber; };
        // The all-in must come from a loser, so that the winner is one who answers and whose safe
        // can shrink in between. If the winner begins, a call passes the turn on.
        if (turn() == winner) // who does not go all-in
            Bet(*players[winner], TYPE_CALL, 50);
        // An all-in is refused while another player is blind, so all three look first.
        for (auto player : players)
            EXPECT_EQ(See(*player), RESULT_OK);
        // Pot and balances are taken after the call and the looks, which leaves the all-in as the
        // whole difference below.
        auto const potBefore = table->Pot();
        auto const balance = [&](int seat) { return table->FindPlayer(players[seat]->uid)->purse->Balance(); };
        std::int64_t const before[] = {balance(0), balance(1), balance(winner)};
        int const caller = turn();
        EXPECT_EQ(Bet(*players[caller], TYPE_ALLIN), RESULT_OK);
        auto const asked = table->RoomFor(-1)._allInChipSlotList[winner];
        // The smaller of what is asked and what is left. If 1'000 were asked with 150 left, each
        // would give 150 and the pot would grow by 450; with 5'000'000 left the full 1'000 would
        // count.
        auto const given = std::min(left, asked);
        // Done between the question and the answers. The minimum with the earlier balance keeps
        // this from handing the winner new chips.
        server->accounts.Find("tara" + name)->user._safeInfoList[0].SetChip(std::min(left, before[winner]));
        for (int const seat : {0, 1, 2})
            AnswerAllIn(*players[seat], true); // the caller's is none
        ASSERT_TRUE(Until([&] { return table->Round() == eRoundState::STATE_GAMERESULT; }));
        EXPECT_EQ(players[0]->All<AcNetData_SCNotify_GameResult>().back()._winnerReceiveBalance, potBefore + 3 * given);
        // Whatever a loser staked beyond the winner's share must be back in the purse by now.
        for (int const loser : {0, 1})
            EXPECT_EQ(balance(loser), before[loser] - given);
    }
}

TEST_F(HandFlow, MakesBlindPlayersSeeAfterTheirRounds)
{
    auto const players = Gather({"asha", "ravi"});
    Deal({"2C 3D 9H", "AS AH AD"});
    // Two players share the eight turns, so each makes four blind calls before the table makes
    // both of them see.
    for (int turn = 0; turn < 8; ++turn)
        EXPECT_EQ(Bet(*players[table->RoomFor(-1)._currentTurnSlotNumber], TYPE_CALL, 50), RESULT_OK);
    auto const story = Story(*players[0]);
    EXPECT_TRUE(story.ends_with("cards of 0, must see, must see, turn of 0")) << story;
}

TEST_F(HandFlow, RefusesWhatIsNotAllowedAndChangesNothing)
{
    auto const players = Gather({"asha", "ravi"});
    auto& watcher = Client("tara");
    protocol::frontend::lobby::AcNetData_CSReq_RoomEnter enter;
    Deal({"2C 3D 9H", "AS AH AD"});
    int const first = table->RoomFor(-1)._currentTurnSlotNumber;
    auto const pot = table->Pot();
    // A blind call costs 50 here, so 49 is one short and 100 is the price of someone who has
    // looked. INT64_MAX is the amount at which adding to a stake could overflow. No case may
    // change the table, so they share one hand and a single look at the pot afterwards.
    struct {
        const char* what;
        int player;
        eBettingType type;
        std::int64_t amount;
    } const cases[] = {
        {"another's turn", 1 - first, TYPE_CALL, 50},
        {"too little", first, TYPE_CALL, 49},
        {"nothing", first, TYPE_CALL, 0},
        {"less than nothing", first, TYPE_CALL, -50},
        {"everything there is", first, TYPE_RAISE, INT64_MAX},
        {"a seen player's price", first, TYPE_CALL, 100},
        {"a side show of two", first, TYPE_SIDESHOW, 50},
        {"an answer to nobody", first, TYPE_ALLINACCEPT, 50},
        {"a second boot", first, TYPE_ANTE, 50},
        {"no bet there is", first, eBettingType(77), 50},
    };
    for (auto [what, player, type, amount] : cases)
        EXPECT_EQ(Bet(*players[player], type, amount), RESULT_FAIL) << what;
    // The watcher has no seat, and a borrowed key must not let it act for the key's owner.
    watcher.tableKey = players[0]->tableKey;
    EXPECT_EQ(Bet(watcher, TYPE_CALL, 50), RESULT_FAIL) << "with another's key";
    EXPECT_EQ(See(watcher), RESULT_FAIL);
    AcNetData_CSReq_RoomSlotAttend sit;
    sit._attendSlotNumber = 1;
    EXPECT_EQ((Ask<AcNetData_SCRes_RoomSlotAttend>(*players[0], sit)), RESULT_ATTEND_ALREADYATTEND);
    EXPECT_EQ(table->Pot(), pot);
    // The first player is still being waited for, so none of the refusals has used up the turn.
    EXPECT_TRUE(table->IsAwaited(first));
}

TEST_F(HandFlow, StandsUpWhoDoesNotPlay)
{
    auto const players = Gather({"asha", "ravi"});
    Deal({"", ""});
    auto const first = table->RoomFor(-1)._currentTurnSlotNumber;
    // One player hangs up out of turn, while the other stays connected and makes no move.
    players[1 - first]->Close();
    ASSERT_TRUE(Until([&] { return table->PlayerCount() == 1; }, 300));
    EXPECT_EQ(players[first]->All<AcNetData_SCNotify_RoomSlotAutoStandUp>().size(), 1u);
    EXPECT_EQ(players[1 - first]->All<AcNetData_SCNotify_RoomSlotAutoStandUp>().size(), 0u);
    ASSERT_TRUE(Until([&] { return room->visits.size() == 1; }, 150)) << "the other one has not come back";
}
