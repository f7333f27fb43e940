/*
 * Binds a view to a room, ties the user's own panel to the player at the own seat, and shows or
 * hides the stand-up message and the switching cover.
 */
#include "table/RoomInfo.h"
#include "net/AcUserInfo.h"
#include "table/Room.h"

namespace Brenvik::Dalmora {

void RoomInfo::Init(Room& room)
{
    this->room = &room;
    auto const seats = room.roomInfo->_netData_room->_slotList;
    for (auto& seat : seats)
        if (seat->_state != eRoomSlotState::STATE_WAIT)
            JoinPlayer(seat);
    // Comes after the seats, so that the own panel is bound before the routine starts.
    StartRoutine(SettingRoomInfo());
}

void RoomInfo::JoinPlayer(const std::shared_ptr<AcNetData_RoomSlotInfo>& seat)
{
    if (seat->_userInfo._uId != AcUserInfo::User()._uId || !_mainPlayerInfo)
        return;
    // The room must have made its player for the seat by now; without one the panel stays unbound.
    if (auto const player = room->GetPlayer(seat->_number))
        _mainPlayerInfo->Init(*player, *this);
}

void RoomInfo::OnStandUpMessage(int reason)
{
    if (!_standUpMessage)
        return;
    _standUpMessage->SetIndex(reason);
    _standUpMessageBox->SetActive(true);
}

void RoomInfo::CloseStandUpMessage()
{
    if (_standUpMessage)
        _standUpMessageBox->SetActive(false);
}

// The slot may have hidden the view with the table that was left.
void RoomInfo::SwitchingRoom(bool isSwitching)
{
    if (!_switchRoomPanel)
        return;
    if (isSwitching)
        Object().SetActive(true);
    _switchRoomPanel->SetActive(isSwitching);
}

void RoomInfo::Reset()
{
    RoomEvent::Reset();
    // This may happen while the room walks its views; Room::SetRoundState allows for entries going
    // away.
    if (room.InMemory())
        room->RemoveRoomInfo(*this);
}

}
