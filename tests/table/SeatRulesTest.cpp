/*
 * Gives the client handmade table records and checks its rules for prices, side shows, all-ins,
 * the warning of a low balance and the order of the seats. MakeTable turns a short list of seats
 * into a record, and Sit makes the client enter it as user 100, who has seat 0. The all-in rules
 * are plain functions of the record and need no room. Most tests walk through a list of cases that
 * differ by one unit around a limit.
 */
#include "table/AllInRules.h"
#include "table/RoomInfo.h"
#include "support/TableTest.h"

using namespace Brenvik::Dalmora;
using enum eRoomSlotState;

namespace {
// What the own seat is told of its balance.
struct AlertView final : RoomInfo {
    // The base class wants a coroutine; this one waits for a frame and shows nothing.
    Routine SettingRoomInfo() override { co_await NextFrame{}; }
    void SetPlayerChipAlret(bool isLow) override { this->isLow = isLow; }
    bool isLow = false;
};

// The order matters for the short lists in the cases: {9, true, true} has seen its cards and
// folded, {0, false, false, false} is an empty seat.
struct Seat {
    std::int64_t balance;
    bool hasSeen = true, hasFolded = false, isThere = true;
};

// Builds a running hand in which the position in the list is the seat number.
AcNetData_RoomInfo MakeTable(const std::vector<Seat>& seats)
{
    AcNetData_RoomInfo table;
    table._roomIndex = 5;
    table._roomDataId = 101; // boot 50, pot 12,800, chaal limit 1,600
    table._gameCategory = eGameCategory::CATEGORY_TEENPATTI;
    table._state = eRoomState::STATE_GAMEPLAY;
    table._roundState = eRoundState::STATE_USERTURN;
    table._blindRoundMaxCount = 4;
    table._circleCount = 1;
    // The tests have at most five seats, so with 9 it is nobody's turn.
    table._currentTurnSlotNumber = 9;
    for (auto& seat : seats) {
        auto record = std::make_shared<AcNetData_RoomSlotInfo>();
        // Taken before the record is added, so the first seat gets 0.
        record->_number = static_cast<std::uint8_t>(table._slotList.size());
        record->_state = seat.isThere ? STATE_GAMEPLAY : STATE_WAIT;
        record->_cardSee = seat.hasSeen;
        record->_fold = seat.hasFolded;
        record->_userInfo._balance = seat.balance;
        // Seat 0 gets user 100, the same number that Sit gives to the client. An empty seat has
        // user 0.
        record->_userInfo._uId = seat.isThere ? 100 + record->_number : 0;
        table._slotList.push_back(record);
    }
    return table;
}

// A table without a server. The user sits at seat 0.
struct SeatRules : TableTest {
    void SetUp() override { OpenLobby(); }
    void Sit(AcNetData_RoomInfo table)
    {
        // Tests sit down once per case, so the room of the case before is ended first.
        if (room)
            room->SetRoundState(eRoundState::STATE_END, false);
        AcUserInfo::User()._uId = 100;
        // The tables share index 5; without clearing, the one before would still be listed under
        // it.
        AcUserInfo::Instance()._enterRoomDic.clear();
        // The room gets its own copy of the record. A test that changes the stake afterwards must
        // do so through the room, as the price test does.
        AcUserInfo::Instance().AddEnterRoom(1, 0, std::make_shared<AcNetData_RoomInfo>(table));
        MakeRoom(table._roomIndex);
    }
};
}

TEST_F(SeatRules, PriceTheNextBet)
{
    // Without a stake the boot of 50 counts, doubled for who has seen. Otherwise a seen player
    // pays the stake and a blind one half of it, rounded down before a raise doubles it: 15 gives
    // 7 and then 14, not 15. A raise from 1,599 may pass the limit and costs 3,198.
    struct {
        std::int64_t stake;
        bool hasSeen, isRaise;
        std::int64_t price;
    } const cases[] = {
        {0, false, false, 50},
        {0, true, false, 100},
        {15, false, false, 7},
        {15, false, true, 14},
        {15, true, true, 30},
        {1'599, true, true, 3'198},
        {1'600, true, true, 1'600}, // nobody raises from the chaal limit on
        {1'600, false, true, 800},
    };
    Sit(MakeTable({{1'000}, {1'000}}));
    for (auto& [stake, hasSeen, isRaise, price] : cases) {
        room->roomInfo->_netData_room->_stakeChip = stake;
        Own().slotInfo->_cardSee = hasSeen;
        Bets().isRaise = isRaise;
        // The price is worked out while the application runs, so a change of the record shows only
        // after this.
        Run(0.1);
        EXPECT_EQ(Bets().betChip, price) << stake << (hasSeen ? " seen" : " blind") << (isRaise ? " raised" : "");
    }
}

TEST_F(SeatRules, AskTheNearestBeforeForASideShow)
{
    // The search goes backwards from seat 0, so 4 comes first. In the second case 4 is empty and 3
    // has folded, which leaves 2. A blind neighbour during the four blind rounds ends the search:
    // 3 has seen its cards but is not asked instead.
    struct {
        const char* name;
        std::vector<Seat> seats;
        int circle;
        int target; // -1: none
    } const cases[] = {
        {"the one before", {{100}, {9}, {9}, {9}, {9}}, 1, 4},
        {"past who has folded or is not there", {{100}, {9}, {9}, {9, true, true}, {0, false, false, false}}, 1, 2},
        {"not a blind one in the blind rounds", {{100}, {9}, {9}, {9}, {9, false}}, 4, -1},
        {"a blind one later", {{100}, {9}, {9}, {9}, {9, false}}, 5, 4},
        {"not with two", {{100}, {9}}, 1, -1},
        {"not blind", {{100, false}, {9}, {9}}, 1, -1},
        {"not without the whole stake", {{99}, {9}, {9}}, 1, -1},
    };
    for (auto& [name, seats, circle, target] : cases) {
        auto table = MakeTable(seats);
        table._stakeChip = 100;
        table._circleCount = static_cast<std::int16_t>(circle);
        Sit(table);
        // Stores the answer in the two fields checked below, while CanSideShow works it out when
        // asked. Both must agree.
        Own().SetCanSideShow();
        EXPECT_EQ(Own().CanSideShow().seat, target) << name;
        EXPECT_EQ(Own().CanSideShow().isPossible, target >= 0) << name;
        EXPECT_EQ(Own().canSideShow, target >= 0) << name;
        EXPECT_EQ(Own().sideShowSeatNumber, target) << name;
    }
}

TEST_F(SeatRules, OpenAnAllIn)
{
    // The own seat bets the stake and then needs its part of what is missing. Without limit each
    // must cover it whole: 10 + 30 for the own seat, 30 for the others. At the pot limit it is
    // split in stakes: 25 becomes three stakes of 10, one for each of three players, so 20, 10 and
    // 10 suffice. Of four stakes the next player gives two.
    struct {
        const char* name;
        std::vector<Seat> seats;
        std::int64_t stake, missing; // after the own bet
        bool isOpen, isOpenAtPotLimit;
    } const cases[] = {
        {"all can fill the pot", {{40}, {30}, {30}}, 10, 30, true, true},
        {"the own seat cannot", {{39}, {30}, {30}}, 10, 30, false, true},
        {"another cannot", {{40}, {30}, {29}}, 10, 30, false, true},
        {"a share is enough", {{20}, {10}, {10}}, 10, 25, false, true}, // rounded up to whole stakes
        {"not even a share", {{19}, {10}, {10}}, 10, 30, false, false},
        {"the next one gives the odd stake", {{20}, {20}, {10}}, 10, 40, false, true},
        {"and cannot", {{20}, {19}, {99}}, 10, 40, false, false},
        {"somebody is blind", {{40}, {30, false}, {30}}, 10, 30, false, false},
        {"alone", {{40}, {30, true, true}}, 10, 30, false, false},
        {"no stake yet", {{40}, {40}}, 0, 30, true, false},
    };
    for (auto& [name, seats, stake, missing, isOpen, isOpenAtPotLimit] : cases) {
        auto table = MakeTable(seats);
        table._stakeChip = stake;
        table._totalPot = 500;
        // Worked backwards, so that exactly the missing sum is open after the own bet: 30 + 10 +
        // 500 gives 540.
        auto const maxPot = missing + stake + table._totalPot;
        EXPECT_EQ(CanNoLimitAllIn(table, *table._slotList[0], maxPot), isOpen) << name;
        EXPECT_EQ(CanPotLimitAllIn(table, *table._slotList[0], maxPot), isOpenAtPotLimit) << name;
    }
}

TEST_F(SeatRules, WarnOfALowBalance)
{
    // The fourth seat has folded and does not share. Three players give 1,600 + 12,000 / 3 =
    // 5,600, and the warning includes that sum; with four it would end at 4,600.
    struct {
        std::int64_t balance;
        ePotLimitOnOffType limit;
        bool isLow;
    } const cases[] = {
        // 1,600 and a third of the 12,000 that are missing
        {5'600, ePotLimitOnOffType::TYPE_USE, true},
        {5'601, ePotLimitOnOffType::TYPE_USE, false},
        {1, ePotLimitOnOffType::TYPE_NONE, false},
    };
    for (auto& [balance, limit, isLow] : cases) {
        auto table = MakeTable({{balance}, {9}, {9}, {9, true, true}});
        table._totalPot = 800;
        table._potLimitOnOffType = limit;
        Sit(table);
        // Made anew for each case, so no warning of the case before remains. It must be added
        // before the round changes, because that change brings the warning.
        auto& view = application->Scene().AddChild("view").Add<AlertView>();
        room->AddRoomInfo(view);
        room->SetRoundState(eRoundState::STATE_ANTEBETTING, false);
        EXPECT_EQ(view.isLow, isLow) << balance;
    }
}

TEST_F(SeatRules, ShowTheOwnSeatInTheMiddle)
{
    // The list is read by seat and gives the slot; slot 2 is the middle one. For own seat 4, seat
    // 4 gets 2 and seat 0, the next, gets 3. With -1 nobody is at the table and the seats keep
    // their numbers.
    struct {
        int own;
        std::vector<int> slots;
    } const cases[] = {{0, {2, 3, 4, 0, 1}}, {4, {3, 4, 0, 1, 2}}, {-1, {0, 1, 2, 3, 4}}};
    Sit(MakeTable({{1}, {1}}));
    for (auto& [own, slots] : cases) {
        room->selfSeatNumber = own;
        EXPECT_EQ(room->GetSlotNumbers(), slots) << own;
        // The two directions must undo each other, whichever seat is the own one.
        for (int seat = 0; seat < 5; ++seat)
            EXPECT_EQ(room->GetSeatSlotNumber(room->GetSlotNumber(seat)), seat);
    }
}
