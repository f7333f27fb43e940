#include "net/InventoryRequests.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "net/PlayerDataManager.h"
#include "protocol/lobby/Inventory.h"

using namespace protocol::frontend::lobby;

static std::shared_ptr<AcNetData_ItemInfo> ItemFrom(const AcNetData_ItemChangeInfo& change)
{
    auto item = std::make_shared<AcNetData_ItemInfo>();
    item->_uId = change._itemUId;
    item->_itemDataId = change._itemDataId;
    item->_count = change._count;
    item->_timeLimitOn = change._timeLimitOn;
    item->_timeLimitEndDate = change._timeLimitEndDate;
    return item;
}

static void Apply(const AcNetData_ItemChangeInfo& change, std::vector<std::shared_ptr<AcNetData_ItemInfo>>& items)
{
    auto const held = std::ranges::find_if(items, [&](auto& item) { return item->_uId == change._itemUId; });
    if (held != items.end()) {
        (*held)->_count = change._count;
        if (change._count)
            return;
        items.erase(held);
        PlayerDataManager::Instance().RemoveNewItem(change._itemUId);
    } else if (change._count) {
        items.push_back(ItemFrom(change));
        PlayerDataManager::Instance().AddNewItem(change._itemUId);
    }
}

void RefreshInventory(const std::vector<AcNetData_ItemChangeInfo>& changes)
{
    if (auto& inventory = AcUserInfo::Instance()._netData_inventory)
        for (auto& change : changes)
            Apply(change, inventory->_itemList);
}

void SendPacket_req_inventoryInfo(ResultCallback callback)
{
    AcNetData_CSReq_InventoryInfo const request;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_InventoryInfo>(
        request, callback, [](auto& answer) { AcUserInfo::Instance()._netData_inventory = answer._inventoryInfo; });
}
