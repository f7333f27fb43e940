/*
 * Shows one row of the shop table on a card and keeps it current. SetSlot stores the row and calls
 * Render, which sets the buttons, then asks ShowSaleTime and ShowLimit whether the card may stay,
 * and draws the reward only if both agree. The timers for the end of a sale and for the renewal of
 * a limit call Render again when they run out. The card holds no purchase data itself; it looks
 * that up at each Render.
 */
#include "shop/ShopSlot.h"
#include "account_view/Prices.h"
#include "data/ResourcesManager.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/AcUserInfo.h"
#include "net/FriendRequests.h"
#include "shop/Goods.h"
#include "ui/open/OpenGoods.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

using enum eLimitProductType;

static Registered<ShopSlot> const registerShopSlot{"ShopSlot"};

void ShopSlot::Start()
{
    // Reads _data at the moment of the click, so the button follows the latest SetSlot.
    _lensButton->OnClick(this, [this] { UIManager::Instance().OpenUI(OpenShopPackage{_data->Id}); });
    _giftButton->OnClick(this, [this] { SendAsGift(); });
}

void ShopSlot::SetSlot(const Table::ShopBaseTableData& data, Callback<> bought)
{
    // Keeps a pointer and no copy: the row has to outlive its use by this card. Render, the timers
    // and the click handlers all read it.
    _data = &data;
    _buyButton->SetButton(data, std::move(bought));
    Render();
}

void ShopSlot::Render()
{
    _lensButton->Object().SetActive(_data->ShopGoodsType && !_isCodaUI);
    // Has to come before ShowLimit, which looks at whether this button is active to decide on
    // _giftDisable.
    _giftButton->Object().SetActive(_data->FriendGiftOnOff && !_isCodaUI
        && _data->NeedGoodsType != eNeedGoodsType::TYPE_CODASHOP && UIManager::HasWindow<OpenFriendGift>());
    // When the sale time is over, ShowLimit is skipped and its parts keep their old state on the
    // hidden card.
    bool const isThere = ShowSaleTime() && ShowLimit();
    Object().SetActive(isThere);
    if (isThere)
        ShowReward();
}

// Timed goods are there for as long as the servers have offered them to this player.
bool ShopSlot::ShowSaleTime()
{
    _remainTime->SetActive(_data->BuyLimitTime > 0);
    if (_data->BuyLimitTime <= 0)
        return true;
    auto const offer = PurchasesOf(*_data);
    // Without a purchase record nothing is left, so timed goods that were not offered to the
    // player hide.
    auto const left = offer ? offer->_enableBuyEndDateTime - AcUserInfo::ServerDateTime() : 0;
    if (left <= 0)
        return false;
    // The difference is in milliseconds and the timer takes seconds: 90,000 becomes 90. The Render
    // at its end hides the card.
    _remainTimeValue->SetTimer(static_cast<float>(left) / 1000, {this, [this] { Render(); }});
    return true;
}

static int LimitSentence(eLimitProductType period)
{
    // Whatever is not by day, week or month, such as TYPE_ONE, gets the last sentence.
    return period == TYPE_DAY ? 160016 : period == TYPE_WEEK ? 160017 : period == TYPE_MONTH ? 160018 : 160012;
}

bool ShopSlot::ShowLimit()
{
    bool const isLimited = _data->LimitProductType != TYPE_NONE, isSoldOut = IsSoldOut(*_data);
    _remainCountObj->SetActive(isLimited);
    _soldOut->SetActive(isSoldOut);
    _giftDisable->SetActive(isSoldOut && _giftButton->Object().SelfActive());
    if (!isLimited)
        return true;
    // The table decides whether sold-out goods leave the list or stay with the sold-out mark.
    if (isSoldOut && _data->LimitProductSortOutDisplayType == eLimitProductSortOutDisplayType::TYPE_EXCEPTLIST)
        return false;
    auto const bought = PurchasesOf(*_data);
    auto const limit = Table::Sentence(LimitSentence(_data->LimitProductType));
    // With a limit of 5 and 2 bought, " (2/5)" follows the sentence. No record counts as 0 bought.
    _remainCount->SetText(Orvo::Format(limit, _data->LimitProductValue)
        + Orvo::Format(" ({0}/{1})", bought ? bought->_count : 0, _data->LimitProductValue));
    if (isSoldOut)
        ShowRenewal();
    return true;
}

void ShopSlot::ShowRenewal()
{
    auto const period = _data->LimitProductType;
    // A limit of TYPE_ONE does not renew, so its clock parts are hidden and no timer is started.
    for (auto part : {&*_soldOutDes, &*_soldOutClock, &_renewTextTimer->Object()})
        part->SetActive(period != TYPE_ONE);
    if (period == TYPE_ONE)
        return;
    auto const now = AcUserInfo::ServerDateTime();
    float const left = period == TYPE_DAY ? AcUserInfo::RemainTimeDay(now)
        : period == TYPE_WEEK             ? AcUserInfo::RemainTimeWeek(now)
                                          : AcUserInfo::RemainTimeMonth(now);
    _renewTextTimer->SetTimer(left, {this, [this] { Render(); }});
}

void ShopSlot::ShowReward()
{
    auto const item = Table::ItemBaseTable::Instance().GetData(_data->RewardItemId);
    // An item that the table does not have gives currency 0.
    int const currency = item ? static_cast<int>(item->ItemType) : 0;
    _icon->sprite = ResourcesManager::Instance().GetSprite(_data->ProductIcon);
    if (_itemCount && _data->ShopGoodsType)
        _itemCount->SetText(Table::Sentence(_data->ShopGoodsNameId));
    else if (_itemCount)
        ShowAmount(*_itemCount, currency, _data->RewardItemValue);
    ShowBonus(currency);
}

void ShopSlot::ShowBonus(int currency)
{
    bool const hasBonus = _data->BonusRate > 0;
    if (_bonus)
        _bonus->SetActive(hasBonus);
    if (_bonusValue) {
        _bonusValue->Object().SetActive(hasBonus);
        // The cast drops the fraction: a value of 5 at a rate of 0.5 gives 2.
        ShowAmount(*_bonusValue, currency,
            static_cast<std::int64_t>(static_cast<float>(_data->RewardItemValue) * _data->BonusRate));
        // ShowAmount has to write the text first, since the plus sign is put before what it wrote.
        _bonusValue->SetText("+" + _bonusValue->GetText());
    }
    if (_bonusRateValue)
        _bonusRateValue->SetText(Orvo::Format("{0:0%}", _data->BonusRate));
}

// Friends come from the social network, so the account has to be linked with it first.
void ShopSlot::SendAsGift()
{
    if (AcUserInfo::User()._accountLinkType != eAccountLinkType::TYPE_FACEBOOK)
        return UIManager::Instance().OpenUI(eGameUI::InviteFaceBook_UI);
    if (_data->NeedGoodsType == eNeedGoodsType::TYPE_ITEMTYPE && !CanPay(*_data))
        return;
    // Copies the id, because the card may show other goods by the time the friend list arrives.
    auto const choose = [goodsId = _data->Id](eGameResult result) {
        if (result == eGameResult::RESULT_OK)
            UIManager::Instance().OpenUI(OpenFriendGift{goodsId});
    };
    SendPacket_req_friendList(UnderOverlay{this, choose});
}

}
