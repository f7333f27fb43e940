#include "lobby/games/Channel.h"
#include "data/tables/GameIndianPokerTable.h"
#include "data/tables/GameModeTable.h"
#include "data/tables/GameRoomTable.h"

namespace Brenvik::Dalmora {

static Channel ChannelOf(const Table::GameRoomTableData& row)
{
    return {row.Id, row.GameModeId, row.MinChipLimit, row.MaxChipLimit, row.BootChip, row.PlayQPType,
        row.EntryItemIdList, {}};
}

static Channel ChannelOf(const Table::GameIndianPokerTableData& row)
{
    return {row.Id, row.GameModeId, row.MinChipLimit, row.MaxChipLimit, row.BootQP, row.PlayQPType,
        row.EntryItemIdList, row.PenaltyValue > 0 ? row.PenaltyDeposit : 0};
}

template <class Table>
static std::optional<Channel> FindIn(int id)
{
    auto const row = Table::Instance().GetData(id);
    return row ? std::optional{ChannelOf(*row)} : std::nullopt;
}

std::optional<Channel> Channel::Find(int gameModeId, int gameDataId)
{
    auto const mode = Table::GameModeTable::Instance().GetData(gameModeId);
    if (mode && mode->GameCategory == eGameCategory::CATEGORY_TEENPATTI)
        return FindIn<Table::GameRoomTable>(gameDataId);
    if (mode && mode->GameCategory == eGameCategory::CATEGORY_INDIANPOKER)
        return FindIn<Table::GameIndianPokerTable>(gameDataId);
    return std::nullopt;
}

}
