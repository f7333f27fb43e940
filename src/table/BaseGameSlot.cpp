#include "table/BaseGameSlot.h"
#include "net/AcUserInfo.h"
#include "table/Room.h"

namespace Brenvik::Dalmora {

void BaseGameSlot::SetOder(int order)
{
    oder = order;
    auto const& slots = AcUserInfo::User()._multiSlotInfoList;
    auto const found = std::ranges::find_if(slots, [order](auto& slot) { return slot->_number == order; });
    multiSlotInfo = found == slots.end() ? nullptr : *found;
}

void BaseGameSlot::LeaveGame(bool skip)
{
    if (room && _roomInfo)
        _roomInfo->SetRoundState(eRoundState::STATE_END, skip);
    room = nullptr;
}

void BaseGameSlot::ChangeRoom(int order)
{
    if (room && oder == order)
        return;
    LeaveGame(false);
    SetOder(order);
    RoomQuickEnter();
}

}
