#include "data/tables/ItemBaseTable.h"
#include "engine/controls/ScrollView.h"
#include "engine/Layout.h"
#include "engine/Watch.h"
#include "net/AcUserInfo.h"
#include "net/IfOpen.h"
#include "shop/wallet/PayTMSlot.h"
#include "shop/wallet/WalletGates.h"
#include "ui/text/Numbering.h"
#include "ui/UIManager.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

using enum eContentMainLockType;

static std::int64_t CountCoupons()
{
    std::int64_t count = 0;
    for (auto& item : AcUserInfo::Instance().ItemInfoList())
        if (auto const row = Table::ItemBaseTable::Instance().GetData(item->_itemDataId); row && row->IsWorthRupees())
            count += item->_count;
    return count;
}

namespace {
// The wallet: what points can be exchanged for, step by step, and where the rupees go.
class PayTMUI final : public UIWindow {
public:
    void Start() override
    {
        UIWindow::Start();
        Leads(*_registryButton, [this] { RegisterWallet(this); });
        for (auto [button, window] :
            {std::pair{&_updateButton, eGameUI::PayTMChange_UI}, std::pair{&_forgetButton, eGameUI::PayTMPWForget_UI}})
            Leads(**button,
                [this, window] { IfOpen(TYPE_PAYTMOTP, this, [window] { UIManager::Instance().OpenUI(window); }); });
        Leads(*_couponButton, [] { UIManager::Instance().OpenUI(eGameUI::PayTMCoupon_UI); });
    }

    void Show() override
    {
        disposalbles.Clear();
        disposalbles.Watch(CountCoupons, [this](std::int64_t count) { ShowCoupons(count); });
        disposalbles.Watch(
            [] { return AcUserInfo::User()._payTMPhoneNumber; }, [this](auto& number) { SetRegistry(number); });
        _currentQP->FixQPValue(AcUserInfo::User().QuovaPoint());
        disposalbles.WatchChanges([] { return AcUserInfo::User().QuovaPoint(); },
            [this](std::int64_t points) { _currentQP->SetQPValue(points); });
        _slots.Show(*_slot, Table::ShopPayTMRewardTable::Instance().GetDataOnList(),
            [](PayTMSlot& slot, auto step) { slot.SetSlot(*step); });
        disposalbles.Watch(
            [this] {
                auto const& user = AcUserInfo::User();
                return std::tuple{
                    user._payTMLastUseRewardDataId, user.QuovaPoint(), UIManager::Instance().TopWindow().Get() == this};
            },
            [this](auto& state) { CheckSlots(std::get<bool>(state)); });
        _scrollRect->SetNormalisedPosition({0, 1});
        UIWindow::Show();
    }

private:
    void Hide() override { disposalbles.Clear(); }

    void Leads(Button& button, std::function<void()> open)
    {
        button.OnClick(this, [this, open] { IfOpen(TYPE_PAYTMEXCHANGE, this, open); });
    }

    void ShowCoupons(std::int64_t count)
    {
        _couponCount->SetActive(count > 0);
        _couponCountValue->SetText(std::to_string(std::min<std::int64_t>(count, 99)));
    }

    void SetRegistry(const std::string& phoneNumber)
    {
        _paytmId->SetText(phoneNumber);
        _registered->SetActive(!phoneNumber.empty());
        _registryButton->Object().SetActive(phoneNumber.empty());
        _updateButton->Object().SetActive(!phoneNumber.empty());
        _forgetButton->SetInteractable(!phoneNumber.empty());
    }

    // Done steps stand at the end, in their order. A step's lock opens once nothing hides it, such as the result of the
    // exchange before it.
    void CheckSlots(bool isInSight)
    {
        for (auto& slot : _slots) {
            slot->CheckSlot();
            if (isInSight)
                slot->OnLockSkeleton();
            if (slot->IsDone())
                slot->Object().SetAsLastSibling();
        }
    }

    Field<Button> _registryButton{this, "_registryButton"}, _updateButton{this, "_updateButton"},
        _forgetButton{this, "_forgetButton"}, _couponButton{this, "_couponButton"};
    Field<Text> _paytmId{this, "_paytmId"}, _couponCountValue{this, "_couponCountValue"};
    Field<Numbering> _currentQP{this, "_currentQP"};
    Field<SceneObject> _couponCount{this, "_couponCount"}, _registered{this, "_registered"};
    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<PayTMSlot> _slot{this, "_slot"};
    CopyList<PayTMSlot> _slots;
    WatchGroup disposalbles;
};
}
static Registered<PayTMUI> const registerPayTMUI{"PayTMUI"};

}
