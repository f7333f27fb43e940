/*
 * Lets tests play at a table through the whole client, with the server in the same process. Enter
 * has to come first, because the other helpers use the room it opens. Table and Record show the
 * client's side and Room the server's, so a test can steer the other players there and watch the
 * result here.
 */
#pragma once
#include "practice/tables/Move.h"
#include "support/GameTest.h"
#include "table/BaseGameSlot.h"
#include "table/Room.h"

// The whole game at a table, played by its buttons.
class FullTable : public GameTest {
protected:
    static constexpr int classic = 10101, joker = 10201, muflis = 10202, ak47 = 10203;

    void Enter(int gameModeId, int roomDataId = 0)
    {
        using namespace Brenvik::Dalmora;
        // Set before entering, so that the first hand already runs at this speed.
        server->tables.pace = 0.1;
        auto& slot = *UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI);
        slot.gameModeId = gameModeId;
        slot.RoomQuickEnter(roomDataId);
        // The room appears before the user has a seat, so both are awaited.
        ASSERT_TRUE(Until([&] { return slot.room && slot.room->AttendMe; }));
        Run(0.1);
        // Keeps the other players from leaving and joining by themselves, which would upset a
        // plan.
        Room()->opponents->comeAndGo = false;
        LetOthersCall();
        if (Sees("_localTitle"))
            PressBack(); // the rules
        Run(0.3);
    }

    Brenvik::Dalmora::Room& Table() const
    {
        using namespace Brenvik::Dalmora;
        return *UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI)->room;
    }
    const AcNetData_RoomInfo& Record() const { return *Table().roomInfo->_netData_room; }
    practice::Tables::Room* Room() { return server->tables.At(Record()._roomIndex); }
    int Seat() { return Room()->table->SeatOf(AcUserInfo::User()._uId); }

    bool WaitForRound(eRoundState round)
    {
        return Until([&] { return Table().roomInfo->_currentRoundState == round; }, 200);
    }
    // Both sides must agree: the server waits for this seat and the client has heard of it. With
    // one alone, a press could come too early.
    bool WaitForOwnTurn()
    {
        return Until(
            [&] { return Room()->table->IsAwaited(Seat()) && Record()._currentTurnSlotNumber == Seat(); }, 200);
    }
    // The plan goes to the four other seats, whether taken or not.
    void PlanOthers(const std::deque<practice::Move>& moves)
    {
        for (int seat = 0; seat < 5; ++seat)
            if (seat != Seat())
                Room()->opponents->Plan(seat, moves);
    }
    void LetOthersCall() { PlanOthers(std::deque<practice::Move>(200, practice::Move::Call)); }
    // As many others as a test needs, and no more.
    void PlayWith(int others)
    {
        // Seats are changed only between hands, while the table waits.
        ASSERT_TRUE(Until([&] { return Room()->table->State() == eRoomState::STATE_WAIT; }, 200));
        for (int seat = 0; seat < 5; ++seat)
            if (seat != Seat() && Room()->table->IsTaken(seat))
                Room()->table->StandUp(seat); // newcomers have money
        // Fill counts the user too, hence one more than the others.
        Room()->opponents->Fill(others + 1);
        LetOthersCall();
    }
};
