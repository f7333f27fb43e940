/*
 * Pairs a link to share with the item and amount given for it; the table adds nothing but the full
 * list.
 */
#pragma once
#include "data/Table.h"

namespace Brenvik::Dalmora::Table {

struct ShopPayTMExchangeShareRewardTableData {
    int Id = 0;
    std::string Name;
    int RewardItemId = 0;
    std::int64_t RewardItemValue = 0;
    std::string ShareURL;

    // Binds each field to its column, so a string changed here must change in the data as well.
    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("rewardItemId", RewardItemId);
        column("rewardItemValue", RewardItemValue);
        column("shareURL", ShareURL);
    }
};

// What a player gets for sharing an exchange.
class ShopPayTMExchangeShareRewardTable final
    : public Table<ShopPayTMExchangeShareRewardTable, ShopPayTMExchangeShareRewardTableData> {
public:
    Rows GetDataList() const { return All(); }
};

}
