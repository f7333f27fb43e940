/*
 * Leads from a choice of tickets to a seat at a table. One window lists the tickets it is given,
 * the most valuable first, and hands each slot its ticket and the table. The other names a single
 * ticket, asks, and on a click enters the room with it. Both are filled by Take, and what the
 * click needs later travels inside its handler.
 */
#include "account_view/InvenSlot.h"
#include "data/tables/GameModeTable.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "table/BaseGameSlot.h"
#include "ui/UIManager.h"
#include "ui/widgets/CopyList.h"

// The windows that lead to a table by a free-entry ticket.
namespace Brenvik::Dalmora {

namespace {
class QuovaTownFreeUI final : public UIWindow, public Opens<OpenQuovaTownFree> {
    // A ticket whose item has no row counts as 0.
    static std::int64_t ValueOf(const std::shared_ptr<AcNetData_ItemInfo>& ticket)
    {
        auto const item = Table::ItemBaseTable::Instance().GetData(ticket->_itemDataId);
        return item ? item->QuovaPointTicketValue : 0;
    }

    void Take(const OpenQuovaTownFree& data) override
    {
        auto tickets = data.tickets;
        // The greatest value comes first and equals keep their order: 5, 20, 5 becomes 20 and then
        // the two fives as they came.
        std::ranges::stable_sort(tickets, std::greater{}, ValueOf);
        _slots.Show(*_slot, tickets, [&](InvenSlot& slot, auto& ticket) { slot.SetSlot(ticket, data.table); });
    }

    Field<InvenSlot> _slot{this, "_slot"};
    CopyList<InvenSlot> _slots;
};

class QuovaTownFreeCareUI final : public UIWindow, public Opens<OpenQuovaTownFreeCare> {
    void Take(const OpenQuovaTownFreeCare& data) override
    {
        auto const item = Table::ItemBaseTable::Instance().GetData(data.ticket->_itemDataId);
        auto const name = item ? Table::Sentence(item->ItemNameId) : "";
        _message->SetString(Orvo::Format(Table::Sentence(110108), name));
        // Take can run again for another ticket, and a handler left from before would enter with
        // the old one.
        _enterButton->RemoveAll();
        // Copies the data, since the reference is not sure to last until the click.
        _enterButton->OnClick(this, [data] { Enter(data); });
    }

    static void Enter(const OpenQuovaTownFreeCare& data)
    {
        UIManager::Instance().CloseUI(true);
        auto const mode = Table::GameModeTable::Instance().GetData(data.table.gameModeId);
        auto const slot = UIManager::Instance().GetGameSlot(mode->GameCategory);
        slot->gameModeId = mode->Id;
        // Captures nothing, so it does not depend on this window, which may be closed by the time
        // it is called.
        auto const entered = [] {
            auto& windows = UIManager::Instance();
            windows.CloseUI(windows.GetUIWindow(eGameUI::GameRoomChannel_UI));
        };
        slot->RoomQuickEnter(data.table.roomDataId, 0, data.ticket->_uId, entered, data.table.failed);
    }

    Field<LocalizationText> _message{this, "_message"};
    Field<Button> _enterButton{this, "_enterButton"};
};
}
static Registered<QuovaTownFreeUI> const registerQuovaTownFreeUI{"QuovaTownFreeUI"};
static Registered<QuovaTownFreeCareUI> const registerQuovaTownFreeCareUI{"QuovaTownFreeCareUI"};

}
