/*
 * Moves the user and the table's views from one table to another. ToAnother asks first and leaves
 * the old table in MayGo, while To leaves it at once; the answer then reaches Entered, which
 * starts ShowTable. The component's presence marks the room as being switched, and the manager's
 * flag stands from Begin to End. The old record is held in _old because its order, category and
 * index are needed until the last step.
 */
#include "table/TableSwitch.h"
#include "engine/SceneObject.h"
#include "net/AcUserInfo.h"
#include "table/BaseGameSlot.h"
#include "table/InGameManager.h"
#include "ui/TellPlayer.h"

namespace Brenvik::Dalmora {

TableSwitch* TableSwitch::Begin(Room& room)
{
    if (room.Object().Get<TableSwitch>())
        return nullptr;
    auto& self = room.Object().Add<TableSwitch>();
    self._room = &room;
    self._old = room.roomInfo;
    self._isUnderWay = InGameManager::Instance().isSwitching = true;
    return &self;
}

void TableSwitch::End()
{
    // Both ShowTable and OnDestroy come here; the exchange keeps the later call from clearing the
    // flag of a newer switch.
    if (std::exchange(_isUnderWay, false) && InGameManager::HasInstance())
        InGameManager::Instance().isSwitching = false;
}

void TableSwitch::ToAnother(Room& room, bool isGradeUp)
{
    if (auto const self = Begin(room))
        SendPacket_req_roomSwitchingEnter(self->_old->_gameServerSessionKey, self->_old->_netData_room->_roomIndex,
            isGradeUp, {self, [self](eGameResult result) { self->MayGo(result); }},
            {self, [self](eGameResult result, std::int64_t roomIndex, int recommended) {
                 self->Entered(result, roomIndex, recommended);
             }});
}

void TableSwitch::To(Room& room, int gameModeId, int roomDataId)
{
    auto const self = Begin(room);
    if (!self)
        return;
    self->LeaveOldTable();
    SendPacket_req_roomRecommendEnter(self->_old->_gameServerSessionKey, self->_old->_multiGameOrder, gameModeId,
        roomDataId,
        {self, [self](eGameResult result, std::int64_t roomIndex) { self->Entered(result, roomIndex, 0); }});
}

void TableSwitch::MayGo(eGameResult result)
{
    if (result == eGameResult::RESULT_OK) {
        if (HistoryManager::HasInstance())
            _history = HistoryManager::Instance().GetRoomHIstory(_old->_netData_room->_roomIndex);
        return LeaveOldTable();
    }
    End();
    // Removes just this component: the old room stays and can be switched again.
    Object().Destroy(*this);
    if (result == eGameResult::RESULT_CONTENTLOCK)
        TellPlayer(110077);
}

void TableSwitch::LeaveOldTable()
{
    // Saved before the state goes out, because views may leave the room's list on hearing it.
    _views = _room->roomInfoList;
    _room->SetRoundState(eRoundState::STATE_END, true);
    for (auto& view : _views)
        if (view)
            view->SwitchingRoom();
}

// Refused, the player still sits at the old table and pays there.
void TableSwitch::Entered(eGameResult result, std::int64_t roomIndex, int recommended)
{
    auto const isEntered = result == eGameResult::RESULT_OK;
    // A refusal takes the same way with the old table's index, so the views come back to it.
    StartRoutine(isEntered ? ShowTable(roomIndex, recommended) : ShowTable(_old->_netData_room->_roomIndex, 0));
}

Routine TableSwitch::ShowTable(std::int64_t roomIndex, int recommended)
{
    co_await NextFrame{};
    // Only MayGo fills the history. After a move from table 7 to 9 it is saved under 9; after a
    // refusal the index is still 7 and nothing is written.
    if (_history && _history->roomIndex != roomIndex) {
        _history->roomIndex = roomIndex;
        HistoryManager::Instance().SaveHistory(*_history);
    }
    auto const order = _old->_multiGameOrder;
    auto const table = InGameManager::Instance().MakeRoom(order, roomIndex, _old->_netData_room->_gameCategory);
    for (auto& view : _views) {
        if (!view)
            continue;
        view->SwitchingRoom(false);
        if (!view->_gameSlot)
            continue;
        view->_gameSlot->SetOder(order);
        if (table)
            view->_gameSlot->SwitchingRoomEnter(recommended, true);
        else
            view->_gameSlot->LeaveWindow(false);
    }
    End();
    // Takes the old room's object with this component on it, so it has to be the last step.
    Object().Destroy();
}

}
