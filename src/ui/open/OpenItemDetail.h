#pragma once
#include "protocol/records/ItemRecords.h"
#include "ui/eGameUI.h"
#include <memory>

namespace Brenvik::Dalmora {

// What one of the player's items is and what can be done with it.
struct OpenItemDetail {
    static constexpr auto window = eGameUI::InvenItem_UI;
    std::shared_ptr<AcNetData_ItemInfo> item;
    bool isCoupon = false; // to be paid out: the wallet's coupons
};

}
