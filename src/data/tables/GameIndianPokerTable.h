/*
 * Describes the Indian Poker tables, with their chip limits, boot, dealer and penalties.
 * GameModeId ties a row to its game mode, and GetDataList picks the rows by it. The rows of a mode
 * are not sorted there by boot or limit.
 */
#pragma once
#include "data/Table.h"
#include "data/tables/ePlayQPType.h"

namespace Brenvik::Dalmora::Table {

struct GameIndianPokerTableData {
    int Id = 0;
    int GameModeId = 0;
    ePlayQPType PlayQPType{};
    std::int64_t MinChipLimit = 0;
    std::int64_t BootQP = 0;
    std::int64_t MaxChipLimit = 0;
    float EmoticonPriceMultiple = 0;
    int DealerId = 0;
    std::int64_t DealerTip = 0;
    std::string RoomPrefab;
    std::vector<int> EntryItemIdList;
    std::int64_t PenaltyValue = 0;
    std::int64_t PenaltyDeposit = 0;

    // A member without a line here is unknown to the visitor and keeps its initial value.
    void Columns(auto& column)
    {
        column("id", Id);
        column("gameModeId", GameModeId);
        column("playQPType", PlayQPType);
        column("minChipLimit", MinChipLimit);
        column("bootQP", BootQP);
        column("maxChipLimit", MaxChipLimit);
        column("emoticonPriceMultiple", EmoticonPriceMultiple);
        column("dealerId", DealerId);
        column("dealerTip", DealerTip);
        column("roomPrefab", RoomPrefab);
        column("entryItemIdList", EntryItemIdList);
        column("penaltyValue", PenaltyValue);
        column("penaltyDeposit", PenaltyDeposit);
    }
};

// The stake levels of Indian Poker.
class GameIndianPokerTable final : public Table<GameIndianPokerTable, GameIndianPokerTableData> {
public:
    // Compares the mode alone and does not look at the chip limits. A mode without rows gives an
    // empty list.
    Rows GetDataList(int gameModeId) const { return Where(&GameIndianPokerTableData::GameModeId, gameModeId); }
};

}
