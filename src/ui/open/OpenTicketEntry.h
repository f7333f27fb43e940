#pragma once
#include "ui/eGameUI.h"
#include <functional>
#include <memory>
#include <string>
#include <vector>

struct AcNetData_ItemInfo;

namespace Brenvik::Dalmora {

// The table that tickets open. `failed` follows if the ticket turns out to be expired; it closes the box that says so.
struct TicketTable {
    int gameModeId = 0, roomDataId = 0;
    std::function<void()> failed;
};

// Asks whether to use this ticket.
struct OpenQuovaTownFreeCare {
    static constexpr auto window = eGameUI::QuovaTownFreeCare_UI;
    TicketTable table;
    std::shared_ptr<AcNetData_ItemInfo> ticket;
};

// Asks which one.
struct OpenQuovaTownFree {
    static constexpr auto window = eGameUI::QuovaTownFree_UI;
    TicketTable table;
    std::vector<std::shared_ptr<AcNetData_ItemInfo>> tickets;
};

}
