#include "multi_table/MultiTableSlot.h"
#include "multi_table/MultiTables.h"
#include "table/InGameManager.h"

namespace Brenvik::Dalmora {

Ref<Room> MultiTableSlot::RoomOf(const AcEnterRoomInfo& table) const
{
    return InGameManager::Instance().GetRoom(table._netData_room->_roomIndex);
}

// The view is shown first, for what is hidden is not awake and cannot be bound.
bool MultiTableSlot::Attach(const AcEnterRoomInfo& table)
{
    auto const found = RoomOf(table);
    if (!found)
        return false;
    if (room == found)
        return true;
    room = found;
    gameModeId = GameModeOf(table);
    if (_lobby)
        _lobby->SetActive(false);
    for (auto& part : _game)
        part->SetActive(true);
    _roomInfo->_gameSlot = this;
    room->AddRoomInfo(*_roomInfo);
    Attached(true);
    return true;
}

void MultiTableSlot::GameRefrsh()
{
    auto const table = HeldChipTable(oder);
    if (!table || !Attach(*table))
        Attached(room.InMemory() && room);
}

void MultiTableSlot::SwitchingRoomEnter(int, bool)
{
    if (auto const table = HeldChipTable(oder))
        Attach(*table);
}

void MultiTableSlot::LeaveWindow(bool skip)
{
    room = nullptr;
    Attached(false);
    if (skip)
        return; // another table comes in its place, and the view says so meanwhile
    for (auto& part : _game)
        part->SetActive(false);
    if (_lobby)
        _lobby->SetActive(true);
}

}
