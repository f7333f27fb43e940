/*
 * Filters the modes by their switches, and turns a game type into the id of its mode.
 */
#include "data/tables/GameModeTable.h"

namespace Brenvik::Dalmora::Table {

int GameModeTable::GetIndex(eGameType type) const
{
    auto const mode = GetData(type);
    return mode ? mode->Id : 0;
}

GameModeTable::Rows GameModeTable::GetPrivateUseDataList() const
{
    return Where([](auto& mode) { return mode.UseOnOffType && mode.PrivateOnOffType; });
}

GameModeTable::Rows GameModeTable::GetDataList(int gameContentsId, bool main) const
{
    // For the main table UseOnOffType is enough; for a further one UseMultiOnOffType must be set
    // too. A mode with the first on and the second off is listed only if main is true.
    auto const offered = [=](const GameModeTableData& mode) {
        return mode.GameContentsId == gameContentsId && mode.UseOnOffType && (main || mode.UseMultiOnOffType);
    };
    return Ordered(Where(offered), &GameModeTableData::SortNumber);
}

}
