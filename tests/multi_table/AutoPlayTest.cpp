/*
 * Automatic play is run at real tables against the practice server, and the bets it sends are
 * counted. The short tests switch it on in the player's own turn and check that it bets once, or
 * not at all when something stops it first. The long one lets two tables play on their own and
 * compares the bets with the turns that the server announced. The last one follows the player to a
 * table with other stakes. CountRequests has to run before Sent means anything.
 */
#include "data/PlayerPrefsManager.h"
#include "multi_table/AutoHistoryManager.h"
#include "multi_table/MultiTables.h"
#include "net/AutoPlayRequests.h"
#include "net/PlayerDataManager.h"
#include "protocol/lobby/MultiTable.h"
#include "support/TableTest.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend::game;
using enum eBettingType;
using practice::Move;

namespace {
struct AutoPlaying : TableTest {
    // The base class comes first, because the scene and the managers used below must already
    // exist.
    void SetUp() override
    {
        TableTest::SetUp();
        application->Scene().AddChild("history").Add<AutoHistoryManager>();
        PlayerPrefsManager::Instance().SetPlayMulti(true);
        PlayerDataManager::Instance().CheckAutoInfoList();
    }
    int Sent() { return RequestCount<AcNetData_CSReq_Betting>(); }
    void Sit()
    {
        Enter(classic, 101);
        // The opponents stay seated and have a hundred calls planned each, so a turn of the
        // player's own comes round without their moves getting in the way.
        ServerRoom().opponents->comeAndGo = false;
        for (int seat = 0; seat < Table().SeatCount(); ++seat)
            if (seat != OwnSeat())
                ServerRoom().opponents->Plan(seat, std::deque(100, Move::Call));
        CountRequests<AcNetData_CSReq_Betting>();
    }
    void Choose(int order, int preset) { SendPacket_req_SetAutoSettingSelect(order, preset); }
};
}

TEST_F(AutoPlaying, TakesOverTheTurnInWhichItIsSwitchedOn)
{
    Sit();
    WaitForOwnTurn();
    Run(5);
    EXPECT_EQ(Sent(), 0) << "it is off";
    Bets().SetAuto(true);
    auto const turn = Bets().CurrentTurn();
    // This waits until the turn has passed, at most 4 seconds, so a second bet in the same turn
    // would be counted too.
    for (int i = 0; i < 40 && Bets().CurrentTurn() == turn; ++i)
        Run(0.1);
    EXPECT_EQ(Sent(), 1);
}

TEST_F(AutoPlaying, IsStoppedInTheMiddleOfATurn)
{
    // The number is what may be sent in the whole turn. For the bet by hand it is 1, which is that
    // bet itself, so automatic play has to add none.
    struct {
        const char* by;
        std::function<void()> stop;
        int sent;
    } const cases[] = {
        {"its switch", [this] { Bets().SetAuto(false); }, 0},
        {"a bet by hand", [this] { Bets().SetReservationBetType(TYPE_CALL); }, 1},
        {"the end of the turn", [this] { Own().SetPlayerState(ePlayerState::STATE_WAIT); }, 0},
    };
    Sit();
    for (auto& [by, stop, sent] : cases) {
        // A case may leave automatic play on, so it is switched off before waiting. Otherwise it
        // could bet at once in the next turn.
        Bets().SetAuto(false);
        Run(0.5);
        WaitForOwnTurn();
        CountRequests<AcNetData_CSReq_Betting>();
        Bets().SetAuto(true);
        // Automatic play has begun its turn by now but has not bet yet, and the stop has to fall
        // into this gap.
        Run(0.3);
        stop();
        auto const turn = Bets().CurrentTurn();
        for (int i = 0; i < 50 && Bets().CurrentTurn() == turn; ++i)
            Run(0.1);
        EXPECT_EQ(Sent(), sent) << by;
    }
}

TEST_F(AutoPlaying, IsStoppedByACutLink)
{
    Sit();
    WaitForOwnTurn();
    Bets().SetAuto(true);
    Run(0.3);
    facade->DisconnectServer("bye");
    Run(5);
    EXPECT_EQ(Sent(), 0);
    // The cut link stops the bets but not the setting, which is still on in the slot's record.
    EXPECT_TRUE(SlotRecord(0)->_autoUse) << "it goes on with the link";
}

// Each bet must be the one for the turn that was told, and the server must take it.
TEST_F(AutoPlaying, PlaysAThousandHandsAtTwoTables)
{
    struct Seat {
        Ref<Room> room;
        int hands = 0, turns = 0, bets = 0;
    } seats[2];
    auto& account = server->accounts.Find("guest")->user;
    // The second slot is given a hundred days, so that it stays open for the whole run.
    account._multiSlotInfoList[1]->_multiEndDateTime = server->Date().AddDays(100);
    auto const fillSafes = [&account] {
        // The safes are filled again every 1000 steps, for an empty one would end the run early.
        for (auto& safe : account._safeInfoList)
            safe.SetChip(1'000'000'000);
    };
    fillSafes();
    for (int order = 0; order < 2; ++order) {
        Enter(classic, 101, order, order * 100'000);
        auto& seat = seats[order];
        seat.room = room;
        SendPacket_req_autoSave(order, true);
        Choose(order, 2 + order);
        // The index is copied now, because Record will speak of the other table later. A notice
        // from elsewhere then adds 0.
        auto const isHere = [index = Record()._roomIndex](auto& notice) { return notice._roomIndex == index; };
        After<AcNetData_SCNotify_GameResult>().Add(&*room, [&seat, isHere](auto& it) { seat.hands += isHere(it); });
        After<AcNetData_SCNotify_CurrentTurn>().Add(&*room, [&seat, isHere](auto& it) {
            seat.turns += isHere(it) && it._currentTurnSlotNumber == seat.room->selfSeatNumber;
        });
    }
    CountRequests<AcNetData_CSReq_Betting>();
    for (int step = 0; seats[0].hands + seats[1].hands < 1000; ++step) {
        // The run ends after 2'000'000 steps of 0.1 seconds if the hands do not come.
        ASSERT_LT(step, 2'000'000);
        application->Step(0.1);
        if (step % 1000 == 0)
            fillSafes();
        for (auto& seat : seats)
            ASSERT_TRUE(seat.room && seat.room->AttendMe) << "it let its turns run out";
    }
    int const turns = seats[0].turns + seats[1].turns;
    EXPECT_GT(seats[0].hands, 300);
    EXPECT_GT(seats[1].hands, 300);
    EXPECT_LE(Sent(), turns) << "never twice in a turn";
    // With 5000 turns at least 4898 bets are asked for: 2 turns may still be open at the end, and
    // one in fifty may be missed.
    EXPECT_GE(Sent(), turns - 2 - turns / 50) << "and hardly ever none";
    // Only the first table plays with preset 2, the other one with 3, so the total is compared
    // with the hands of the first alone.
    auto const total = AutoHistoryManager::Instance().Total(2);
    EXPECT_NEAR(static_cast<double>(total.win + total.lose), seats[0].hands, seats[0].hands * 0.1);
}

TEST_F(AutoPlaying, FollowsTheChipsToOtherStakes)
{
    Sit();
    auto const preset = PlayerDataManager::Instance().autoInfoList.at(0);
    auto const old = Record()._roomIndex;
    // It returns true as soon as the old room is gone, and false if the player still sits there
    // after 60 seconds.
    auto const playAHand = [this, old] { return Until([&] { return !InGameManager::Instance().GetRoom(old); }, 60); };
    SendPacket_req_autoSave(0, true);
    EXPECT_FALSE(playAHand());
    // With this value at 1 the table may be changed. Before that, the same wait had to end in the
    // old room.
    preset->_setAutoValueInfoDic[eSetAutoType::TYPE_AUTOSWITCHINGTABLE]._autoValue = 1;
    EXPECT_TRUE(playAHand());
    ASSERT_TRUE(Until([] { return bool(InGameManager::Instance().GetRoomByOder(0)); }));
    EXPECT_GT(static_cast<TeenPattiRoom&>(*InGameManager::Instance().GetRoomByOder(0)).Stakes().BootChip, 50);
}
