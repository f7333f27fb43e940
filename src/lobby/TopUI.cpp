#include "lobby/TopUI.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/IfOpen.h"
#include "table/InGameManager.h"
#include "ui/open/OpenShop.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<TopUI> const registerTopUI{"TopUI"};

void TopUI::Awake()
{
    SceneSingleton::Awake();
    After<TableBarShown>().Add(this, [this](auto& bar) { bar.isShown ? Object().SetActive(false) : OnTopUI(); });
    After<TopBarWanted>().Add(this, [this](auto& bar) { bar.isWanted ? OnWindow() : CloseWindow(); });
}

// What has changed while the bar was hidden is not counted up to.
void TopUI::OnEnable()
{
    auto const& user = AcUserInfo::User();
    _dia->FixValue(user.Diamond());
    _qPoint->FixQPValue(user.QuovaPoint());
    _totalChip->FixValue(user.Chip());
}

void TopUI::Start()
{
    LeadToShop(*_chipPlusButton, 1);
    LeadToShop(*_diaPlusButton, 2);
    _qPPlusButton->Object().SetActive(UIManager::HasWindow(eGameUI::PayTM_UI));
    _qPPlusButton->OnClick(this, [this] {
        IfOpen(eContentMainLockType::TYPE_PAYTMEXCHANGE, this, [] { UIManager::Instance().OpenUI(eGameUI::PayTM_UI); });
    });
    EnableDispose();
    _balances.Watch([] { return AcUserInfo::User().Diamond(); }, [this](std::int64_t dia) { _dia->SetValue(dia); });
    _balances.Watch(
        [] { return AcUserInfo::User().QuovaPoint(); }, [this](std::int64_t points) { _qPoint->SetQPValue(points); });
}

void TopUI::LeadToShop(Button& button, int tab)
{
    button.Object().SetActive(UIManager::HasWindow<OpenShop>());
    button.OnClick(this, [=, this] {
        auto& windows = UIManager::Instance();
        if (windows.IsActiveSelf(eGameUI::Shop_UI)) {
            auto& shop = windows.GetUIWindow(eGameUI::Shop_UI);
            if (windows.TopWindow().Get() != &shop)
                windows.Put(shop); // from under the wallet
            return Announce(ShopTabWanted{tab});
        }
        IfOpen(eContentMainLockType::TYPE_SHOP, this, [tab] { UIManager::Instance().OpenUI(OpenShop{tab}); });
    });
}

void TopUI::EnableDispose()
{
    disposalbles.Clear();
    disposalbles.Watch(
        [] { return AcUserInfo::User().Chip(); }, [this](std::int64_t chips) { _totalChip->SetValue(chips); });
}

void TopUI::OnWindow()
{
    _canvas->order = UIManager::Instance().TopBarOrder();
    Object().SetActive(true);
}

void TopUI::CloseWindow()
{
    _canvas->order = UIManager::Instance().TopBarOrder();
    Object().SetActive(!UIManager::Instance().IsInGamePlaying());
}

void TopUI::OnTopUI()
{
    if (InGameManager::HasInstance() && !InGameManager::Instance().isSwitching)
        Object().SetActive(true);
}

void TopUI::OnMulti()
{
    Arrange(-210, 8);
    _qPBuffArlam->Object().SetActive(true);
}

void TopUI::OffMulti()
{
    _canvas->order = UIManager::Instance().TopBarOrder();
    Arrange(0, 28);
    _qPBuffArlam->Object().SetActive(false);
}

void TopUI::Arrange(float x, float gap)
{
    _valueGroup->Object().position.x = x;
    _valueGroup->gap = gap;
}

}
