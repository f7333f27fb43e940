#pragma once
#include "data/Table.h"

namespace Brenvik::Dalmora::Table {

struct ItemRandomItemBoxTableData {
    int Id = 0;
    std::string Name;
    int ItemBaseId = 0; // the package or box
    int RewardItemBaseId = 0;
    std::int64_t RandomMinValue = 0; // the count shown

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("itemBaseId", ItemBaseId);
        column("rewardItemBaseId", RewardItemBaseId);
        column("randomMinValue", RandomMinValue);
    }
};

// What is inside packages and random boxes, one line a row.
class ItemRandomItemBoxTable final : public Table<ItemRandomItemBoxTable, ItemRandomItemBoxTableData> {
public:
    Rows GetDataList(int itemId) const { return Where(&ItemRandomItemBoxTableData::ItemBaseId, itemId); }
};

}
