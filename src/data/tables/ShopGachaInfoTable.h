#pragma once
#include "data/Table.h"

// The tab of the box shop that shows a menu.
enum class eGachaInfoType { TYPE_DIA = 1, TYPE_QUOVAPOINT = 2 };

namespace Brenvik::Dalmora::Table {

struct ShopGachaInfoTableData {
    int Id = 0;
    std::string Name;
    int GachaNameId = 0;
    eGachaInfoType GachaInfoType{};
    bool DisplayOnOff = false;
    int GachaInfoSortOrder = 0;
    std::string GachaMenuIcon;

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("gachaNameId", GachaNameId);
        column("gachaInfoType", GachaInfoType);
        column("displayOnOff", DisplayOnOff);
        column("gachaInfoSortOrder", GachaInfoSortOrder);
        column("gachaMenuIcon", GachaMenuIcon);
    }
};

// The menus of the box shop.
class ShopGachaInfoTable final : public Table<ShopGachaInfoTable, ShopGachaInfoTableData> { };

}
