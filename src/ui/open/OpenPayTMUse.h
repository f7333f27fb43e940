#pragma once
#include "protocol/records/ItemRecords.h"
#include "ui/eGameUI.h"
#include <memory>

namespace Brenvik::Dalmora {

// Exchanges a coupon or a ticket for rupees.
struct OpenPayTMUse {
    static constexpr auto window = eGameUI::PayTMUse_UI;
    std::shared_ptr<AcNetData_ItemInfo> item;
};

}
