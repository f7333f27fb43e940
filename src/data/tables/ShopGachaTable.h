/*
 * Holds the boxes on sale with their price, reward and place in the list.
 */
#pragma once
#include "data/Table.h"
#include "data/tables/eShopType.h"

namespace Brenvik::Dalmora::Table {

struct ShopGachaTableData {
    int Id = 0;
    std::string Name;
    int GachaInfoId = 0;
    bool DisplayOnOff = false;
    int GachaSortOrder = 0;
    eNeedGoodsType NeedGoodsType{};
    float SaleRate = 0;
    int NeedGoodsItemValue = 0; // the eItemType of the paying currency
    // An int, while the price in ShopBaseTableData has 64 bits, so values copied from there may
    // not fit.
    int NeedGoodsValue = 0;
    int RewardItemId = 0;
    std::string NeedGoodsIcon;

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("gachaInfoId", GachaInfoId);
        column("displayOnOff", DisplayOnOff);
        column("gachaSortOrder", GachaSortOrder);
        column("needGoodsType", NeedGoodsType);
        column("saleRate", SaleRate);
        column("needGoodsItemValue", NeedGoodsItemValue);
        column("needgoodsValue", NeedGoodsValue);
        column("rewardItemId", RewardItemId);
        column("needGoodsIcon", NeedGoodsIcon);
    }
};

// The boxes that the box shop sells.
class ShopGachaTable final : public Table<ShopGachaTable, ShopGachaTableData> {
public:
    using Table::GetData;
    // Gives the rows without applying DisplayOnOff or GachaSortOrder, so the caller has to filter
    // and sort. The using line keeps the base's search by id visible beside this overload.
    Rows GetData() const { return All(); }
};

}
