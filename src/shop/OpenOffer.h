#pragma once
#include "data/tables/ShopPopUpConditionTable.h"
#include "ui/eGameUI.h"

namespace Brenvik::Dalmora {

// One of the offers that the table knows.
struct OpenOffer {
    static constexpr auto window = eGameUI::PopUpShop_UI;
    const Table::ShopPopUpConditionTableData* offer;
};

}
