/*
 * Fills a pop-up window with one or two goods for sale, from either of two kinds of opening data.
 * Both Take overloads set the fields that closing will read, then go through Bind, which hands
 * each half of the window to Sell. The buy buttons stay hidden until the picture reports back.
 * ClickCloseButton stores the wish not to see the offer today and, for the boot-up kind, announces
 * LobbyIdle.
 */
#include "account_view/BuyButton.h"
#include "account_view/Prices.h"
#include "engine/After.h"
#include "engine/controls/Toggle.h"
#include "engine/Layout.h"
#include "shop/Goods.h"
#include "shop/OfferPicture.h"
#include "shop/OpenOffer.h"
#include "shop/ShopManager.h"
#include "table/InGameManager.h"
#include "ui/open/OpenGoods.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

namespace {
// An offer that comes by itself. It can be bought once its picture tells what it is.
class PopUpShopUI final : public UIWindow, public Opens<OpenOffer>, public Opens<OpenBootUpOffer> {
    void Take(const OpenOffer& data) override
    {
        auto const& offer = *data.offer;
        bootPopUp = false;
        popUpGroupNum = offer.PopUpGroupNum;
        // A table offer has one kind of goods. The second half gets id 0 and hides when FindGoods
        // has nothing for it.
        Bind(offer.PopUpShopItemId, 0, offer.PopUpShopImageURL);
        _notToday->SetActive(offer.NotSeeTodayUseType);
    }

    void Take(const OpenBootUpOffer& data) override
    {
        bootPopUp = true;
        Bind(data.goodsId1, data.goodsId2, data.picture);
        // popUpGroupNum keeps its old value here. With the toggle hidden, ClickCloseButton does
        // not store it.
        _notToday->SetActive(false);
    }

    void Bind(int goodsId1, int goodsId2, const std::string& picture)
    {
        // Clears a tick from an earlier opening, which would otherwise put this offer away on
        // closing.
        _today->SetSilently(false);
        // Hidden before the picture is asked for, so that a callback that runs at once is not
        // undone.
        _buttons->SetActive(false);
        Sell(*_offer1, *_name1, *_buyButton1, goodsId1);
        Sell(*_offer2, *_name2, *_buyButton2, goodsId2);
        _picture->SetPicture(picture, {this, [this] { _buttons->SetActive(true); }});
    }

    void Sell(SceneObject& offer, LocalizationText& name, BuyButton& button, int goodsId)
    {
        auto const goods = FindGoods(goodsId);
        // Set before the early return, so that a half without goods does not keep showing earlier
        // ones.
        offer.SetActive(goods);
        if (!goods)
            return;
        name.SetString(NameWithAmount(*goods));
        auto const close = [this] {
            UIManager::Instance().CloseUI(true); // the box that tells it
            ClickCloseButton();
        };
        button.SetButton(*goods, {this, [=] { TellBought(*goods, close); }});
    }

    void ClickCloseButton() override
    {
        if (_notToday->SelfActive() && _today->IsOn())
            ShopManager::Instance().AddShopInfo(popUpGroupNum);
        UIManager::Instance().CloseUI(*this);
        if (bootPopUp)
            Announce(LobbyIdle{});
    }

    Field<Toggle> _today{this, "_today"};
    Field<SceneObject> _notToday{this, "_notToday"}; // the toggle with its name
    Field<SceneObject> _buttons{this, "_buttons"};
    Field<SceneObject> _offer1{this, "_offer1"}, _offer2{this, "_offer2"}; // goods with their price
    Field<LocalizationText> _name1{this, "_name1"}, _name2{this, "_name2"};
    Field<BuyButton> _buyButton1{this, "_buyButton1"}, _buyButton2{this, "_buyButton2"};
    Field<OfferPicture> _picture{this, "_picture"};
    bool bootPopUp = false;
    int popUpGroupNum = 0;
};
}
static Registered<PopUpShopUI> const registerPopUpShopUI{"PopUpShopUI"};

}
