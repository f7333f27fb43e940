/*
 * Describes which shop item pops up at which window, whether on its opening or its closing, and
 * hands out the rows as they are. Choosing by location, order and group is left to the caller.
 */
#pragma once
#include "data/Table.h"

enum class eShopPopUpLocationConditionType { TYPE_AFTEROPEN = 0, TYPE_AFTERCLOSE = 1 };

namespace Brenvik::Dalmora::Table {

struct ShopPopUpConditionTableData {
    int Id = 0;
    std::string Name;
    int PopUplocation = 0; // the number of the window in ui/eGameUI.h
    eShopPopUpLocationConditionType PopUpLocationConditionType{};
    int PopUpOrderNum = 0;
    int PopUpGroupNum = 0; // hidden together for a day
    int PopUpShopItemId = 0;
    bool NotSeeTodayUseType = false;
    std::string PopUpShopImageURL;
    // GetData() does not filter on this, so whoever lists the offers has to check it.
    bool PopUpOnOff = false;

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("popUplocation", PopUplocation);
        column("popUpLocationConditionType", PopUpLocationConditionType);
        column("popUpOrderNum", PopUpOrderNum);
        column("popUpGroupNum", PopUpGroupNum);
        column("popUpShopItemId", PopUpShopItemId);
        column("notSeeTodayUseType", NotSeeTodayUseType);
        column("popUpShopImageURL", PopUpShopImageURL);
        column("popUpOnOff", PopUpOnOff);
    }
};

// Offers that pop up when a window opens or closes.
class ShopPopUpConditionTable final : public Table<ShopPopUpConditionTable, ShopPopUpConditionTableData> {
public:
    using Table::GetData;
    // The overload without arguments would hide the base's lookup by id if the using line above
    // were dropped.
    Rows GetData() const { return All(); }
};

}
