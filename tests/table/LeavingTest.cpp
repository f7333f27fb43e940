#include "data/PlayerPrefsManager.h"
#include "engine/After.h"
#include "support/TableTest.h"
#include "table/BaseGameSlot.h"
#include "table/FreedSeats.h"
#include "table/HistoryManager.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend::game;
using enum eGameResult;

namespace {
// A window's slot and view, as far as the room calls them.
struct PlainSlot final : BaseGameSlot {
    void SwitchingRoomEnter(int, bool) override { ++entered; }
    void LeaveWindow(bool skip) override { left += !skip; }
    int entered = 0, left = 0;
};
struct PlainView final : RoomInfo, ITeenPattiRoomEvent {
    PlainView() { FollowAllRounds(*this); }
    Routine SettingRoomInfo() override { co_await NextFrame{}; }
    void RoomEnd(bool) override { Reset(); }
    void OnStandUpMessage(int reason) override { stoodUpFor = reason; }
    int stoodUpFor = 0;
};

struct Leaving : TableTest {
    void SetUp() override
    {
        TableTest::SetUp();
        PlayerPrefsManager::Instance().SetPlayMulti(true);
        server->accounts.Find("guest")->user._safeInfoList.front().SetChip(20'000);
        Enter(classic, 101);
        auto& window = application->Scene().AddChild("window");
        slot = &window.Add<PlainSlot>();
        view = &window.Add<PlainView>();
        view->_gameSlot = slot;
        room->AddRoomInfo(*view);
        old = Record()._roomIndex;
    }
    bool IsSwitching() { return InGameManager::Instance().isSwitching; }
    bool HasRoom(std::int64_t index) { return bool(InGameManager::Instance().GetRoom(index)); }
    std::int64_t Held()
    {
        auto const& tables = AcUserInfo::Instance()._enterRoomDic;
        return tables.size() == 1 ? tables.front()->_netData_room->_roomIndex : 0;
    }
    template <class Notice>
    void Hear(Notice notice)
    {
        notice._roomIndex = old;
        server->FindByAccount(*server->accounts.Find("guest"))->Notify(notice);
        Run(0.2);
    }

    PlainSlot* slot = nullptr;
    PlainView* view = nullptr;
    std::int64_t old = 0;
};
}

TEST_F(Leaving, ASwitchTakesTheViewsAndTheHistoryAlong)
{
    HistoryManager::Instance().AddRoomHistory(old, 101, 0, {});
    room->SwitchingRoom(false);
    room->SwitchingRoom(false); // a second tap
    EXPECT_TRUE(IsSwitching());
    ASSERT_TRUE(Until([&] { return !IsSwitching(); }));
    EXPECT_NE(Held(), old);
    EXPECT_FALSE(HasRoom(old));
    EXPECT_TRUE(HasRoom(Held()));
    EXPECT_EQ(slot->entered, 1);
    EXPECT_TRUE(HistoryManager::Instance().GetRoomHIstory(Held()));
    Run(0.1);
    EXPECT_FALSE(room) << "the old room stays for no longer than that";
}

TEST_F(Leaving, ARefusedSwitchLeavesThePlayerWhereHeSits)
{
    struct {
        const char* name;
        std::function<void()> refuse;
        std::function<void()> ask;
    } const cases[] = {
        {"at once", [&] { server->Befall<AcNetData_CSReq_RoomSwitchingEnter>({.result = RESULT_FAIL, .times = 1}); },
            [&] { room->SwitchingRoom(false); }},
        {"another stake", [&] { server->Befall<AcNetData_CSReq_RoomRecommendEnter>({.copies = 0, .times = 1}); },
            [&] { room->RecommandEnterRoom(999); }},
    };
    for (auto& [name, refuse, ask] : cases) {
        SCOPED_TRACE(name);
        refuse();
        ask();
        ASSERT_TRUE(Until([&] { return !IsSwitching(); }));
        EXPECT_EQ(Held(), old);
        EXPECT_TRUE(HasRoom(old));
        room = InGameManager::Instance().GetRoom(old);
        ExpectSameTable();
    }
}

TEST_F(Leaving, AStakeThatIsRefusedAfterTheOldRoomHasEndedBringsThatBack)
{
    room->RecommandEnterRoom(105); // which the balance does not allow
    EXPECT_FALSE(HasRoom(old));
    ASSERT_TRUE(Until([&] { return !IsSwitching(); }));
    EXPECT_EQ(Held(), old);
    ASSERT_TRUE(HasRoom(old));
    EXPECT_EQ(slot->entered, 1);
    room = InGameManager::Instance().GetRoom(old);
    ExpectSameTable();
}

TEST_F(Leaving, ATableThatIsGoneMeanwhileLeadsToTheLobby)
{
    InGameManager::Instance().OutGame().SetActive(false);
    room->RecommandEnterRoom(105);
    AcUserInfo::Instance().RemoveEnterRoom(old);
    ASSERT_TRUE(Until([&] { return !IsSwitching(); }));
    EXPECT_EQ(slot->left, 1);
    EXPECT_TRUE(InGameManager::Instance().IsLobbyShown());
}

TEST_F(Leaving, ATableThatEndsWhileASwitchIsAskedForEndsThatToo)
{
    room->SwitchingRoom(false);
    room->SetRoundState(eRoundState::STATE_END, false);
    Run(0.1);
    EXPECT_FALSE(IsSwitching());
}

TEST_F(Leaving, OnlyAForcedLeaveEndsTheRoom)
{
    for (auto const type : {eUserRoomLeaveType::TYPE_NORMAL, eUserRoomLeaveType::TYPE_FORCE}) {
        AcNetData_SCNotify_RoomForceLeave leave;
        leave._userRoomLeaveType = type;
        bool const isForced = type == eUserRoomLeaveType::TYPE_FORCE;
        if (isForced)
            AcUserInfo::Instance().AddEnterRoom(1, 0, room->roomInfo->_netData_room);
        Hear(leave);
        EXPECT_EQ(Held(), 0);
        EXPECT_EQ(HasRoom(old), !isForced);
    }
    EXPECT_FALSE(room);
}

TEST_F(Leaving, StandingUpFreesTheSeatAndSittingDownBringsItBack)
{
    auto const session = room->roomInfo->_gameServerSessionKey;
    ASSERT_TRUE(room->AttendMe);
    SendPacket_req_roomSlotStandUp(session, old);
    ASSERT_TRUE(Until([&] { return !room->AttendMe; }));
    EXPECT_FALSE(room->mainPlayer);
    EXPECT_EQ(room->selfSeatNumber, -1);
    ExpectSameTable();
    SendPacket_req_RoomSlotAttend(session, old, Table().FreeSeat());
    ASSERT_TRUE(Until([&] { return room->AttendMe; }));
    EXPECT_EQ(Own().slotNumber, 2) << "in the middle";
    EXPECT_TRUE(Own().gameBetManager);
    ExpectSameTable();
    Hear(AcNetData_SCNotify_RoomSlotAutoStandUp{});
    EXPECT_EQ(view->stoodUpFor, 110043);
}

// The player hears of it after coming back, unless the seat was given up, or is somebody else's business.
TEST_F(Leaving, ASeatThatWasFreedIsToldToWhoeverLostIt)
{
    auto& user = AcUserInfo::User();
    auto const own = user._uId;
    room->StandUp();
    ASSERT_TRUE(Until([&] { return !room->AttendMe; }));
    struct {
        const char* name;
        std::function<void(FreedSeats&)> afterwards;
        int told;
    } const cases[] = {
        {"away", [](FreedSeats&) {}, 110043},
        {"sat down again", [&](FreedSeats& seats) { seats.SatDown(old); }, 0},
        {"stood up", [&](FreedSeats& seats) { seats.StoodUp(old, FreedSeats::OwnWish); }, 0},
        {"another account", [&](FreedSeats&) { user._uId = own + 1; }, 0},
    };
    for (auto& [name, afterwards, told] : cases) {
        FreedSeats seats;
        seats.ComeBack(); // the login
        seats.StoodUp(old, 110043);
        afterwards(seats);
        seats.LoseLink();
        seats.ComeBack();
        EXPECT_EQ(seats.TakeReason(old), told) << name;
        user._uId = own;
    }
}
