/*
 * Checks how running boosts raise the points that bets earn. The first test asks BoostOf()
 * directly for the rate by mode, kind of room and time. The second plays hands between a boosted
 * and an unboosted player and compares the bonus announced with each bet, the totals in the answer
 * on leaving and the account itself, which all have to agree.
 */
#include "data/tables/BuffBaseTable.h"
#include "practice/Boosts.h"
#include "practice/TableTest.h"
#include "protocol/game/RoomEntry.h"

using namespace protocol::frontend::game;
using Brenvik::Dalmora::Table::BuffBaseTable, Brenvik::Dalmora::Table::BuffBaseTableData;
using enum eBettingType;

namespace {
// Ids of rows in the buff table. The expectations below show their rates: 0.05 and 0.25.
constexpr int fivePercent = 1, quarter = 3;

struct RunningBoosts : ServerTableTest {
    practice::Account& Asha() { return *server->accounts.Find("asha"); }
    void Run(int buffDataId, double minutes)
    {
        auto& buff = *Asha().progress.buffs.emplace_back(std::make_shared<AcNetData_BuffInfo>());
        buff._buffDataId = buffDataId;
        // The end is reckoned from the server's date, the same clock that BoostOf() is given, so
        // Pass() can let a boost run out.
        buff._endDateTime = server->Date().AddSeconds(60 * minutes);
    }
    float Rate(int gameModeId, eRoomOpenType openType)
    {
        return practice::BoostOf(Asha(), server->Date(), gameModeId, openType);
    }
};
}

TEST_F(RunningBoosts, AddAsMuchAsTheTablesShow)
{
    using enum eRoomOpenType;
    Client("asha");
    EXPECT_EQ(Rate(classic, TYPE_PUBLIC), 0);
    Run(quarter, 10);
    Run(fivePercent, 5);
    // Boosts don't add up to 0.30: of those that apply, the one with the later end counts, here 10
    // minutes against 5.
    EXPECT_EQ(Rate(classic, TYPE_PUBLIC), 0.25f) << "that ends last";
    EXPECT_EQ(Rate(points, TYPE_PUBLIC), 0) << "it is for other modes";
    // With the quarter barred from private rooms, the other boost counts there, although it ends
    // sooner.
    const_cast<BuffBaseTableData&>(*BuffBaseTable::Instance().GetData(quarter)).ApplyPrivateMode = false;
    EXPECT_EQ(Rate(classic, TYPE_PRIVATE), 0.05f);
    // Eleven minutes are past both ends.
    Pass(11 * 60);
    EXPECT_EQ(Rate(classic, TYPE_PUBLIC), 0);
}

TEST_F(RunningBoosts, PayWhatTheBetsAnnounce)
{
    auto const players = Gather({"asha", "ravi"});
    Run(quarter, 60);
    auto const before = Asha().user.QuovaPoint();
    std::int64_t bets = 0;
    for (int hand = 0; hand < 3; ++hand) {
        Deal({"2C 3D 9H", "AS AH AD"});
        int const turn = table->RoomFor(-1)._currentTurnSlotNumber;
        // Whoever has the turn calls first. With two players the other seat is 1 - turn.
        for (int seat : {turn, 1 - turn})
            EXPECT_EQ(Bet(*players[seat], TYPE_CALL, 50), eGameResult::RESULT_OK);
        // What asha puts in with each hand: 50 at its start and 50 with her call.
        bets += 2 * 50;
        // The first two hands end with a fold, and the table must be waiting again before the next
        // Deal(). The third stays open, so that she leaves during it.
        if (hand < 2) {
            EXPECT_EQ(Bet(*players[turn], TYPE_FOLD), eGameResult::RESULT_OK);
            ASSERT_TRUE(Until([&] { return table->State() == eRoomState::STATE_WAIT; }));
        }
    }
    auto const left = [&] { // in the middle of a hand
        AcNetData_CSReq_RoomLeave request;
        request._roomIndex = table->RoomIndex();
        return players[0]->Ask<AcNetData_SCRes_RoomLeave>(request);
    }();
    std::int64_t announced = 0;
    // Read from what ravi has heard: a bet is announced to the other player too, and seat 0 is
    // asha's.
    for (auto& bet : players[1]->All<AcNetData_SCNotify_Betting>())
        if (bet._slotNumber == 0)
            announced += bet._changeBuffQP;
        else
            EXPECT_EQ(bet._changeBuffQP, 0) << "ravi has no boost";
    // Three hands of 100 make 300, which earn 30 points, and a quarter of that is 7.5, so 7.
    // Rounding down each of her six bets by itself, 1.25 to 1, would give only 6; fractions must
    // be carried on.
    EXPECT_EQ(announced, bets / 10 / 4);
    EXPECT_EQ(left._totalChangeBuffQP, announced);
    EXPECT_EQ(left._totalChangeQP, bets / 10 + announced);
    EXPECT_EQ(Asha().user.QuovaPoint() - before, left._totalChangeQP);
}
