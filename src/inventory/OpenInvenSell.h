#pragma once
#include "protocol/records/ItemRecords.h"
#include "ui/eGameUI.h"
#include <memory>

namespace Brenvik::Dalmora {

// How many of an item to sell.
struct OpenInvenSell {
    static constexpr auto window = eGameUI::InvenSell_UI;
    std::shared_ptr<AcNetData_ItemInfo> item;
};

}
