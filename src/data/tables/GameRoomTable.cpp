/*
 * Picks the tables of a mode in order of their boot, and from these the highest one that an amount
 * can enter.
 */
#include "data/tables/GameRoomTable.h"

namespace Brenvik::Dalmora::Table {

GameRoomTable::Rows GameRoomTable::GetDataList(int gameModeId) const
{
    return Ordered(Where(&GameRoomTableData::GameModeId, gameModeId), &GameRoomTableData::BootChip);
}

const GameRoomTableData* GameRoomTable::GetIndex(int gameModeId, std::int64_t value) const
{
    auto const rooms = GetDataList(gameModeId);
    // Goes from the highest boot down, which relies on the ascending order of GetDataList. With
    // minimums of 50, 500 and 5000, a value of 700 stops at 500, and 30 finds nothing.
    // MaxChipLimit plays no part.
    for (auto room = rooms.rbegin(); room != rooms.rend(); ++room)
        if ((*room)->MinChipLimit <= value)
            return *room;
    return nullptr;
}

}
