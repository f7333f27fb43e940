/*
 * Holds the tabs of the shop with their names, pictures and order.
 */
#pragma once
#include "data/Table.h"

namespace Brenvik::Dalmora::Table {

struct ShopCategoryTableData {
    int Id = 0;
    std::string Name;
    int ShopCategoryorderNum = 0;
    int ShopCategoryNameId = 0;
    std::string ShopTabImage; // "None" for no picture

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("shopCategoryorderNum", ShopCategoryorderNum);
        column("shopCategoryNameId", ShopCategoryNameId);
        column("shopTabImage", ShopTabImage);
    }
};

// The shop's tabs.
class ShopCategoryTable final : public Table<ShopCategoryTable, ShopCategoryTableData> {
public:
    // Sorted by ShopCategoryorderNum, so moving a tab means changing that number and not the id or
    // the place of its row. All rows are returned, as they carry no display switch.
    Rows GetDataList() const { return Ordered(All(), &ShopCategoryTableData::ShopCategoryorderNum); }
};

}
