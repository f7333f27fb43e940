#include "shop/wallet/PayTMSlot.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/IfOpen.h"
#include "shop/wallet/OpenExchange.h"
#include "shop/wallet/WalletGates.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<PayTMSlot> const registerPayTMSlot{"PayTMSlot"};

using Table::ShopPayTMRewardTable;

void PayTMSlot::Start()
{
    _exchangeButton->OnClick(
        this, [this] { IfOpen(eContentMainLockType::TYPE_PAYTMEXCHANGE, this, [this] { Exchange(); }); });
}

void PayTMSlot::SetSlot(const Table::ShopPayTMRewardTableData& step)
{
    shopPayTMRewardTableData = &step;
    _exchangeValue->SetText("₹ " + ConvertNumber::GetChipNumber(step.ExchangePayTM));
    _needValue->SetText(ConvertNumber::GetQPNumber(step.NeedQP, static_cast<int>(_needValue->fontSize), false) + "QP");
    _lock->SetActive(FindState() == State::Locked);
    _lockSkeleton->Object().SetActive(false);
    CheckSlot();
}

bool PayTMSlot::IsFinal() const { return shopPayTMRewardTableData->Id == ShopPayTMRewardTable::Instance().LastIndex(); }

// The final step stays open once it is reached, and can be taken again and again.
PayTMSlot::State PayTMSlot::FindState() const
{
    auto const& steps = ShopPayTMRewardTable::Instance();
    int const last = AcUserInfo::User()._payTMLastUseRewardDataId;
    if (shopPayTMRewardTableData->Id == steps.GetNextValidIndex(last))
        return State::Open;
    if (IsFinal())
        return State::Locked;
    auto const lastStep = steps.GetData(last); // none before the first exchange, or if the table has dropped it
    return lastStep && lastStep->OrderNumber >= shopPayTMRewardTableData->OrderNumber ? State::Done : State::Locked;
}

void PayTMSlot::CheckSlot()
{
    auto const needed = shopPayTMRewardTableData->NeedQP, points = AcUserInfo::User().QuovaPoint();
    _state = FindState();
    bool const isOpen = _state == State::Open;
    bool const isFull = _state == State::Done || (isOpen && points >= needed);
    if (_state == State::Locked)
        _lock->SetActive(true);
    _needValue->Object().SetActive(!isFull);
    _needText->SetActive(!isFull);
    _fullText->SetActive(isFull);
    _onBack->SetActive(isFull || (isOpen && IsFinal()));
    _baseBack->SetActive(!_onBack->SelfActive());
    _gage->fillAmount = isFull ? 1 : isOpen ? static_cast<float>(points) / static_cast<float>(needed) : 0;
    _exchangeButton->Object().SetActive(isOpen && isFull);
    _disableButton->SetActive(!isFull);
    _doneButton->SetActive(_state == State::Done);
    _exchangeValue->colour = isFull ? *_onValueColor : *_offValueColor;
}

void PayTMSlot::OnLockSkeleton()
{
    if (_state == State::Locked || !_lock->SelfActive())
        return;
    _lock->SetActive(false);
    _lockSkeleton->Object().SetActive(true);
    _lockSkeleton->Play("UI_Paytm_locking").Then(this, [this] { _lockSkeleton->Object().SetActive(false); });
}

void PayTMSlot::Exchange()
{
    auto const& user = AcUserInfo::User();
    if (user._accountLinkType != eAccountLinkType::TYPE_FACEBOOK || user._payTMPhoneNumber.empty())
        return RegisterWallet(this);
    UIManager::Instance().OpenUI(OpenPayTMWithDraw{.step = shopPayTMRewardTableData->Id});
}

}
