/*
 * Describes the Teen Patti tables: stakes, limits, dealer, entry tickets and shop offers.
 * GameModeId ties a row to its game mode, and BootChip orders the rows within it. GetIndex builds
 * on GetDataList, so a change to the order of the list also changes which table an amount leads
 * to.
 */
#pragma once
#include "data/Table.h"
#include "data/tables/ePlayQPType.h"

namespace Brenvik::Dalmora::Table {

struct GameRoomTableData {
    int Id = 0;
    int GameModeId = 0;
    // The lowest amount for which GetIndex offers this table; an equal amount is enough.
    std::int64_t MinChipLimit = 0;
    std::int64_t BootChip = 0;
    std::int64_t MaxPotLimit = 0;
    std::int64_t ChaalChipLimit = 0;
    double EmoticonPriceMultiple = 0;
    int DealerId = 0;
    std::int64_t DealerTip = 0;
    std::string RoomPrefab;
    float QPBoosterEvent = 0;
    int PlayChipEmptyGoods = 0; // shop goods offered when the chips run out
    int QpBoostBuffShopDataId = 0; // 0 for none
    int PlayChipEmptyDia = 0;
    ePlayQPType PlayQPType{};
    std::vector<int> EntryItemIdList; // tickets that open the table
    // Test for 0 before comparing, or a table without a limit would look like one that admits
    // nobody with chips.
    std::int64_t MaxChipLimit = 0; // 0 for no limit
    int BootUpPushShopGoods1 = 0;
    int BootUpPushShopGoods2 = 0;
    std::string BootUpPushShopGoodsUrl;

    void Columns(auto& column)
    {
        column("id", Id);
        column("gameModeId", GameModeId);
        column("minChipLimit", MinChipLimit);
        column("bootChip", BootChip);
        column("maxPotLimit", MaxPotLimit);
        column("chaalChipLimit", ChaalChipLimit);
        column("emoticonPriceMultiple", EmoticonPriceMultiple);
        column("dealerId", DealerId);
        column("dealerTip", DealerTip);
        column("roomPrefab", RoomPrefab);
        // Spelled with a capital P, unlike qpBoostBuffShopDataId below; the visitor gets the name
        // exactly as written here.
        column("qPBoosterEvent", QPBoosterEvent);
        column("playChipEmptyGoods", PlayChipEmptyGoods);
        column("qpBoostBuffShopDataId", QpBoostBuffShopDataId);
        column("playChipEmptyDia", PlayChipEmptyDia);
        column("playQPType", PlayQPType);
        column("entryItemIdList", EntryItemIdList);
        column("maxChipLimit", MaxChipLimit);
        column("bootUpPushShopGoods1", BootUpPushShopGoods1);
        column("bootUpPushShopGoods2", BootUpPushShopGoods2);
        column("bootUpPushShopGoodsUrl", BootUpPushShopGoodsUrl);
    }
};

// The stake levels of the Teen Patti modes.
class GameRoomTable final : public Table<GameRoomTable, GameRoomTableData> {
public:
    Rows GetDataList(int gameModeId) const; // by boot
    // Gives the row itself, not a position. Null if value is below every minimum of the mode, or
    // if the mode has no rows.
    const GameRoomTableData* GetIndex(int gameModeId, std::int64_t value) const; // the highest boot that value allows
};

}
