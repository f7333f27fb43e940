#pragma once
#include "engine/Handlers.h"
#include "protocol/records/ItemRecords.h"
#include "ui/eGameUI.h"

namespace Brenvik::Dalmora {

// A box that the player opens, with the rewards in it.
struct OpenGachaResult {
    static constexpr auto window = eGameUI::GachaResult_UI;
    std::vector<AcNetData_ItemAcquireInfo> items;
    std::string box; // the icon of its item, such as "box_qp": the last part of it names the box
    Callback<> closed{}; // when the player has seen it all and closed the window
};

}
