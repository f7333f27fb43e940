/*
 * Logs a player in, gives the second table a day of time and opens the window with both tables,
 * then seats the player and waits for turns. OpenTwoTables comes first, then Enter, then
 * WaitForOwnTurn, which needs the room that Enter brought. Order 0 means the first table and 1 the
 * second.
 */
#pragma once
#include "support/GameTest.h"
#include "table/BaseGameSlot.h"
#include "table/Room.h"

// The whole game with the window of two tables open.
class TwoTables : public GameTest {
protected:
    void OpenTwoTables()
    {
        using namespace Brenvik::Dalmora;
        LogIn();
        Run(0.3);
        server->tables.pace = 0.1;
        for (auto& safe : server->accounts.Find(AcUserInfo::User()._userId)->user._safeInfoList)
            safe.SetChip(5'000'000);
        server->accounts.Find(AcUserInfo::User()._userId)->user._multiSlotInfoList[1]->_multiEndDateTime =
            server->Date().AddDays(1);
        UIManager::Instance().OpenUI(eGameUI::MultiBigRoom_UI);
        Run(0.5);
    }
    Brenvik::Dalmora::BaseGameSlot& Slot(int order)
    {
        auto const name = order == 0 ? "firstTable" : "secondTable";
        return *application->Scene().Find(name)->Get<Brenvik::Dalmora::BaseGameSlot>();
    }
    void Enter(int order)
    {
        auto& slot = Slot(order);
        slot.gameModeId = 10101;
        slot.RoomQuickEnter(101, order * 200'000, {}, {}, {});
        // The room is empty until entry succeeds, so it is tested before AttendMe. A failure here
        // ends only Enter, not the calling test.
        ASSERT_TRUE(Until([&] { return slot.room && slot.room->AttendMe; }));
        auto& opponents = *server->tables.At(slot.room->roomInfo->_netData_room->_roomIndex)->opponents;
        opponents.comeAndGo = false;
        opponents.Fill(5);
    }
    bool WaitForOwnTurn(int order)
    {
        auto& room = *Slot(order).room;
        return Until(
            [&] {
                return room.mainPlayer
                    && room.mainPlayer->currentPlayerState == Brenvik::Dalmora::ePlayerState::STATE_TURN;
            },
            200);
    }
};
