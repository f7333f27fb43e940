#include "data/tables/ItemBaseTable.h"
#include "devtools/GuestLogin.h"
#include "engine/controls/Button.h"
#include "engine/device/Device.h"
#include "engine/Layout.h"
#include "inventory/OpenInvenSell.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/InventoryRequests.h"
#include "net/PlayerDataManager.h"
#include "progression/highlow/HighLowUI.h"
#include "ui/open/OpenGoods.h"
#include "ui/ToastManager.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

using namespace Brenvik::Dalmora;

// Everything that the guest owns, as if it had just come.
static OpenShopGetAll AllOwned()
{
    OpenShopGetAll owned;
    for (auto const& item : AcUserInfo::Instance().ItemInfoList())
        owned.items.push_back({._itemDataId = item->_itemDataId, ._count = item->_count});
    return owned;
}

static void SellSomething()
{
    for (auto const& item : AcUserInfo::Instance().ItemInfoList())
        if (auto const row = Table::ItemBaseTable::Instance().GetData(item->_itemDataId); row && row->SellType)
            return UIManager::Instance().OpenUI(OpenInvenSell{item});
    ToastManager::Instance().ShowToast("This guest owns nothing that can be sold.", 2);
}

namespace {
// Opens the windows to which the game leads nobody yet, once a guest is logged in.
class UnopenedWindows final : public Component {
    void Start() override
    {
        auto const opens = [this](Button& button, std::function<void()> open) {
            button.OnClick(this, [this, open = std::move(open)] { AfterLogin(open); });
        };
        opens(*_shopGetAll, [] { UIManager::Instance().OpenUI(AllOwned()); });
        opens(*_invenSell, SellSomething);
        opens(*_eventPopup, [] { UIManager::Instance().OpenUI(eGameUI::EventPopup_UI); });
        opens(*_highLow, [] { UIManager::Instance().OpenUI(OpenHighLow{}); });
    }

    void AfterLogin(const std::function<void()>& open)
    {
        if (AcUserInfo::Instance()._isLogin)
            return open();
        LogInAsGuest(Device::Instance().UniqueId(), UnderOverlay{this, [=, this](eGameResult result) {
                                                                     if (result != eGameResult::RESULT_OK)
                                                                         return TellRefusal(result, Wish::See);
                                                                     AskInventory(open);
                                                                 }});
    }

    void AskInventory(const std::function<void()>& open)
    {
        SendPacket_req_inventoryInfo(UnderOverlay{this, [=](eGameResult result) {
                                                      if (result != eGameResult::RESULT_OK)
                                                          return TellRefusal(result, Wish::See);
                                                      PlayerDataManager::Instance().Init();
                                                      open();
                                                  }});
    }

    Field<Button> _shopGetAll{this, "_shopGetAll"}, _invenSell{this, "_invenSell"}, _eventPopup{this, "_eventPopup"},
        _highLow{this, "_highLow"};
};
Registered<UnopenedWindows> const registerUnopenedWindows{"UnopenedWindows"};
}
