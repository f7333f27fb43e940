/*
 * Shows one item for sale with its price and the player's balance, and buys it at the press of a
 * button. Take fills the window and keeps the goods' id, which Buy sends later, so Take has to
 * come first. Success closes the window; a refusal is told and leaves it open. Whether the button
 * can be pressed is settled in Take, from the balance at that moment.
 */
#include "account_view/Prices.h"
#include "data/ResourcesManager.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/controls/Image.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/AcNetResultExecute.h"
#include "net/ShopRequests.h"
#include "shop/Goods.h"
#include "ui/open/OpenGoods.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

namespace {
// Sells a boost at the table, for a currency of the game.
class BoostPurchaseUI final : public UIWindow, public Opens<OpenBoostPurchase> {
    void Initialize() override
    {
        _purchaceButton->OnClick(this, [this] { Buy(); });
    }

    void Take(const OpenBoostPurchase& data) override
    {
        // The id must belong to a row of the table, since the result is dereferenced at once.
        auto const& goods = *FindGoods(data.goodsId);
        _goodsId = goods.Id;
        auto const& sentences = Table::LocalizationSentenceTable::Instance();
        auto const item = Table::ItemBaseTable::Instance().GetData(goods.RewardItemId);
        _message->SetString(Orvo::Format(sentences.GetString(460004), item ? sentences.GetString(item->ItemNameId) : ""));
        for (auto icon : {&*_myIcon, &*_priceIcon})
            icon->sprite = ResourcesManager::Instance().GetSprite(goods.NeedGoodsIcon);
        // There is a balance only if the price is in an item. Any other price leaves this empty,
        // which is shown as 0.
        auto const balance =
            goods.NeedGoodsType == eNeedGoodsType::TYPE_ITEMTYPE ? BalanceOf(goods.NeedGoodsItemValue) : std::nullopt;
        ShowAmount(*_myValue, goods.NeedGoodsItemValue, balance.value_or(0), PointDecimals::Shown);
        ShowAmount(*_priceValue, goods.NeedGoodsItemValue, goods.NeedGoodsValue, PointDecimals::Shown);
        // An empty balance disables the button even at a price of 0. At a price of 300, a balance
        // of 300 enables it and 299 does not.
        _purchaceButton->SetInteractable(balance && *balance >= goods.NeedGoodsValue);
    }

    void Buy()
    {
        auto const answered = [this](eGameResult result, const auto&) {
            if (result == eGameResult::RESULT_OK)
                UIManager::Instance().CloseUI(*this);
            else
                TellRefusal(result, Wish::Buy);
        };
        SendPacket_req_shopItemBuy(_goodsId, 0, UnderOverlay{this, answered});
    }

    Field<LocalizationText> _message{this, "_message"};
    Field<Image> _myIcon{this, "_myIcon"}, _priceIcon{this, "_priceIcon"};
    Field<Text> _myValue{this, "_myValue"}, _priceValue{this, "_priceValue"};
    Field<Button> _purchaceButton{this, "_purchaceButton"};
    int _goodsId = 0;
};
}
static Registered<BoostPurchaseUI> const registerBoostPurchaseUI{"BoostPurchaseUI"};

}
