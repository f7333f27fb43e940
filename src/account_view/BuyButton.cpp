#include "account_view/BuyButton.h"
#include "account_view/InAppPurchaserManager.h"
#include "account_view/Prices.h"
#include "account_view/WebStore.h"
#include "data/ResourcesManager.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "data/tables/ShopPaymentInfoTable.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/AcNetFacade.h"
#include "net/AcNetResultExecute.h"
#include "net/ShopRequests.h"
#include "ui/AppEvent.h"
#include "ui/MessageBoxManager.h"
#include "ui/open/OpenGoods.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

using Table::ShopBaseTableData;
using enum eNeedGoodsType;
using enum eGameResult;

static Registered<BuyButton> const registerBuyButton{"BuyButton"};

void BuyButton::SetButton(
    const ShopBaseTableData& data, Callback<> bought, std::int64_t friendUserId, std::string message)
{
    if (_setValue)
        ShowPrice(data);
    _buyButton->RemoveAll();
    _buyButton->OnClick(this,
        [this, binding = Binding{&data, std::move(bought), friendUserId, std::move(message)}] { Press(binding); });
}

void BuyButton::ShowPrice(const ShopBaseTableData& goods)
{
    bool const isMoney = goods.NeedGoodsType == TYPE_CASH || goods.NeedGoodsType == TYPE_CODASHOP;
    _needCash->Object().SetActive(isMoney);
    _needItem->SetActive(goods.NeedGoodsType == TYPE_ITEMTYPE);
    if (goods.NeedGoodsType == TYPE_CODASHOP)
        _needCash->SetText("₹" + std::to_string(goods.NeedGoodsValue));
    else if (isMoney) {
        auto const product = InAppPurchaserManager::GetProduct(goods);
        _needCash->SetText(product ? product->priceText : "-");
    } else {
        _needIcon->sprite = ResourcesManager::Instance().GetSprite(goods.NeedGoodsIcon);
        ShowAmount(*_needItemCount, goods.NeedGoodsItemValue, goods.NeedGoodsValue);
    }
}

void BuyButton::Press(const Binding& binding)
{
    if (UIManager::Instance().isLoading())
        return; // it was pressed twice
    if (_checkCodaShop && binding.goods->UseCodaShop && InAppPurchaserManager::shopCountryData().UseCodaShop)
        OfferWebStore(binding);
    else
        Purchase(binding);
}

// Goods of both stores can be had in the device's one if the other is closed.
void BuyButton::OfferWebStore(const Binding& binding)
{
    auto const& goods = *binding.goods;
    if (goods.NeedGoodsType == TYPE_CODASHOP)
        return GoToWebStore(goods);
    auto const offer = [=, this](eGameResult result) {
        if (result == RESULT_CONTENTLOCK)
            return Purchase(binding);
        if (result != RESULT_OK)
            return;
        if (_check && binding.goods->ShopGoodsType)
            UIManager::Instance().OpenUI(OpenCodaShopPackage{binding.goods->Id});
        else
            UIManager::Instance().OpenUI(OpenCodaShopNormal{binding.goods->Id});
    };
    AcNetFacade::Instance().SendPacket_req_contentsLockCheck(
        eContentMainLockType::TYPE_CODASHOP, 0, UnderOverlay{this, offer});
}

void BuyButton::Purchase(const Binding& binding)
{
    auto const& goods = *binding.goods;
    Announce(AppEvent{"Shop_Buy_Touch_" + std::to_string(goods.Id)});
    if (_check && goods.ShopGoodsType)
        UIManager::Instance().OpenUI(OpenShopPackage{goods.Id, binding.bought});
    else if (goods.NeedGoodsType == TYPE_ITEMTYPE)
        AskWhetherToBuy(binding);
    else if (goods.NeedGoodsType == TYPE_CASH)
        BuyInStore(binding);
    else if (goods.NeedGoodsType == TYPE_CODASHOP)
        GoToWebStore(goods);
}

void BuyButton::AskWhetherToBuy(const Binding& binding)
{
    if (!CanPay(*binding.goods))
        return;
    auto const buy = [=, this] {
        UIManager::Instance().CloseUI(true);
        BuyItem(binding);
    };
    MessageBoxManager::Instance().OnMessageBoxUI(this,
        {.message = binding.friendUserId
                ? binding.message
                : Orvo::Format(Table::Sentence(110024), NameWithAmount(*binding.goods)),
            .yes{Table::Sentence(30011), buy},
            .no{Table::Sentence(30009)}});
}

void BuyButton::BuyItem(const Binding& binding)
{
    auto const answered = [bought = binding.bought](eGameResult result, const auto&) {
        if (result == RESULT_OK)
            bought();
        else
            TellRefusal(result, Wish::Buy);
    };
    SendPacket_req_shopItemBuy(binding.goods->Id, binding.friendUserId, UnderOverlay{this, answered});
}

void BuyButton::BuyInStore(const Binding& binding)
{
    if (!InAppPurchaserManager::IsInitialized())
        return;
    auto const pay = [goods = binding.goods, bought = binding.bought](eGameResult result, const std::string& payment) {
        if (result != RESULT_OK)
            return TellRefusal(result, Wish::PayInStore);
        auto const code =
            Table::ShopPaymentInfoTable::Instance().GetGoodsCode(goods->Id, ePaymentType::TYPE_ANDROID);
        InAppPurchaserManager::Instance().BuyProductID(code, payment, bought);
    };
    SendPacket_req_paymentId(
        ePaymentType::TYPE_ANDROID, binding.goods->Id, binding.friendUserId, UnderOverlay{this, pay});
}

void BuyButton::GoToWebStore(const ShopBaseTableData& goods)
{
    OpenWebStore(goods.UseCodaShopUrl, this, [] { Announce(AppEvent{"CodaShopButton_Click"}); });
}

}
