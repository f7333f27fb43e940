#include "account_view/InvenSlot.h"
#include "data/ResourcesManager.h"
#include "data/tables/ItemBaseTable.h"
#include "engine/Layout.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<InvenSlot> const registerInvenSlot{"InvenSlot"};

void InvenSlot::SetSlot(const std::shared_ptr<AcNetData_ItemInfo>& ticket, const TicketTable& table)
{
    if (auto const item = Table::ItemBaseTable::Instance().GetData(ticket->_itemDataId)) {
        _image->sprite = ResourcesManager::Instance().GetSprite(item->ItemIcon());
        _name->SetIndex(item->ItemNameId);
    }
    _button->RemoveAll();
    _button->OnClick(this, [=] {
        UIManager::Instance().CloseUI(false);
        UIManager::Instance().OpenUI(OpenQuovaTownFreeCare{table, ticket});
    });
}

}
