/*
 * Brings a table to the full screen and takes it away again. RoomQuickEnter first looks for a
 * table the player already holds and asks the server for one only if there is none. Both ways end
 * in ShowTable, which finds or makes the room, hides the lobby, and connects the room with the
 * panel and this slot. LeaveWindow undoes this. The slot only refers to the room; InGameManager
 * keeps it.
 */
#include "table/MainGameSlot.h"
#include "data/tables/GameRoomTable.h"
#include "net/AcUserInfo.h"
#include "table/InGameManager.h"

namespace Brenvik::Dalmora {

using Held = std::shared_ptr<AcEnterRoomInfo>;

static Held FindHeld(auto fits)
{
    auto const& tables = AcUserInfo::Instance()._enterRoomDic;
    auto const found = std::ranges::find_if(tables, fits);
    return found == tables.end() ? nullptr : *found;
}

// 0 for a game with stakes of its own kind.
static int ModeOf(const Held& table)
{
    auto const stakes = Table::GameRoomTable::Instance().GetData(table->_netData_room->_roomDataId);
    return stakes ? stakes->GameModeId : 0;
}

Held MainGameSlot::HeldTable(int roomDataId) const
{
    return FindHeld([this, roomDataId](const Held& table) {
        auto const& room = *table->_netData_room;
        if (room._gameCategory != Category())
            return false;
        // Stakes given as a number are matched whatever the table's order; with 0 the order
        // decides and the stakes do not matter.
        return roomDataId ? room._roomDataId == roomDataId : table->_multiGameOrder == oder;
    });
}

void MainGameSlot::RoomQuickEnter(
    int roomDataId, std::int64_t buyIn, const std::string& ticketItemUId, Action success, Action failure)
{
    if (auto const held = HeldTable(roomDataId)) {
        // With mode 0 the slot keeps the gameModeId it had.
        if (int const mode = ModeOf(held))
            gameModeId = mode;
        // success is called only if the table could really be shown; no request is sent for a
        // table already held.
        if (ShowTable(held->_netData_room->_roomIndex) && success)
            success();
        return;
    }
    auto const entered = [this, success](NewTable table) {
        _roomInfo->recommandRoomDataId = table.recommendedRoomDataId;
        if (ShowTable(table.roomIndex) && success)
            success();
    };
    AskForTable({oder, gameModeId, roomDataId, buyIn, ticketItemUId}, entered, failure);
}

void MainGameSlot::SwitchingRoomEnter(int recommandRoomIndex, bool checkGameMode)
{
    auto const held = FindHeld([this, checkGameMode](const Held& table) {
        return table->_netData_room->_gameCategory == Category() && table->_multiGameOrder == oder
            && (!checkGameMode || ModeOf(table) == gameModeId);
    });
    if (!held)
        return;
    // Set before ShowTable, which passes this same panel to the room.
    _roomInfo->recommandRoomDataId = recommandRoomIndex;
    ShowTable(held->_netData_room->_roomIndex);
}

bool MainGameSlot::ShowTable(std::int64_t roomIndex)
{
    auto& tables = InGameManager::Instance();
    room = tables.GetRoom(roomIndex);
    // An open room is used again, with its state; a second one would replace it in the manager's
    // map.
    if (!room)
        room = tables.MakeRoom(oder, roomIndex, Category());
    // MakeRoom has already shown the lobby in this case, so leaving here does not end in an empty
    // screen.
    if (!room)
        return false;
    tables.OutGame().SetActive(false);
    for (auto& part : _game)
        part->SetActive(true);
    // The panel must know its slot before the room receives it and Refresh runs.
    _roomInfo->_gameSlot = this;
    room->AddRoomInfo(*_roomInfo);
    Refresh();
    return true;
}

void MainGameSlot::LeaveWindow(bool skip)
{
    room = nullptr;
    // If the window is not showing, the lobby is left alone, as another slot's table may be in
    // front.
    if (_game.empty() || !_game[0].SelfActive())
        return;
    // With skip the lobby stays hidden, so a caller can put something else in its place.
    if (!skip)
        InGameManager::Instance().OutGame().SetActive(true);
    for (auto& part : _game)
        part->SetActive(false);
    SetOder(0);
}

}
