/*
 * Fills one history row with a table's game mode and time, and calls back when the row is turned
 * on.
 */
#include "table/RoomHistorySlot.h"
#include "data/tables/GameModeTable.h"
#include "data/tables/GameRoomTable.h"
#include "engine/Layout.h"
#include "foundation/Format.h"

namespace Brenvik::Dalmora {

static Registered<RoomHistorySlot> const registerRoomHistorySlot{"RoomHistorySlot"};

void RoomHistorySlot::SetSlot(const RoomHistory& history, ToggleGroup& group, std::function<void()> choose)
{
    auto const stakes = Table::GameRoomTable::Instance().GetData(history.roomId);
    auto const mode = stakes ? Table::GameModeTable::Instance().GetData(stakes->GameModeId) : nullptr;
    // Either lookup may find nothing; index 0 then stands in.
    _gameMode->SetIndex(mode ? mode->GameModeNameId : 0);
    auto const begin = DateTime::FromUnixMilliseconds(0).AddMilliseconds(history.dateTimeSeconds * 1000);
    _date->SetText(Orvo::Format("{0:yyyy-MM-dd hh:mm}", begin));
    // Drops the listener of an earlier SetSlot; otherwise a reused row would also call its old
    // choose when turned on.
    _toggle->RemoveAll();
    _toggle->SetIsOn(false);
    _toggle->SetGroup(&group);
    _toggle->OnChange(this, [choose = std::move(choose)](bool isOn) {
        if (isOn)
            choose();
    });
}

}
