/*
 * Turns the id of chosen goods into a window that sells them, either plain or with a choice
 * between the device's store and the web store. Each Take looks up the row and hands it to
 * PackageContent or ShopSlot, which has the buying done. The windows with a choice first call
 * Offer in their base StoreChoice. Handlers keep the row by address, so it must stay in place
 * while a window is open.
 */
#include "account_view/InAppPurchaserManager.h"
#include "account_view/WebStore.h"
#include "data/ResourcesManager.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "shop/Goods.h"
#include "shop/PackageContent.h"
#include "shop/ShopSlot.h"
#include "ui/AppEvent.h"
#include "ui/open/OpenGoods.h"
#include "ui/UIManager.h"

// The windows about goods that a player has chosen in the shop.
namespace Brenvik::Dalmora {

namespace {
class ShopPackageUI final : public UIWindow, public Opens<OpenShopPackage> {
    void Take(const OpenShopPackage& data) override
    {
        // The id must have a row, as in the other windows here, since the result is dereferenced
        // at once.
        _content->SetPackage(*FindGoods(data.goodsId), this, data.bought);
    }

    Field<PackageContent> _content{this, "_content"};
};

// The way to the web store.
class CodaPanel final : public Component {
public:
    void SetCodaPanel(const Table::ShopBaseTableData& data)
    {
        // The same button serves one goods after another. Without this, a press would also open
        // the addresses set before.
        _codaShopButton->RemoveAll();
        _codaShopButton->OnClick(this, [this, goods = &data] { OpenWebStore(goods->UseCodaShopUrl, this); });
    }

private:
    void Start() override
    {
        // If the country names no picture that can be found, the one already in the layout stays.
        if (auto const picture = ResourcesManager::Instance().GetSprite(
                InAppPurchaserManager::shopCountryData().UseBgImage))
            _back->sprite = picture;
    }

    Field<Image> _back{this, "_back"};
    Field<Button> _codaShopButton{this, "_codaShopButton"};
};

// Lets the player choose between the stores.
class StoreChoice : public UIWindow {
    // The closing is announced on this way out. The handlers that run after a purchase call
    // CloseUI themselves.
    void ClickCloseButton() final
    {
        UIManager::Instance().CloseUI(*this);
        Announce(AppEvent{"CodaShopUI_Close"});
    }

    Field<CodaPanel> _codaPanel{this, "_codaPanel"};
    FieldList<SceneObject> _googleRibon{this, "_googleRibon"}; // marks the device's store

protected:
    // The first step of both derived windows. The ribbon shows only for a cash price, since other
    // goods are not sold through the device's store.
    void Offer(const Table::ShopBaseTableData& goods)
    {
        Announce(AppEvent{"CodaShopUI_Open"});
        _codaPanel->SetCodaPanel(goods);
        for (auto& ribbon : _googleRibon)
            ribbon->SetActive(goods.NeedGoodsType == eNeedGoodsType::TYPE_CASH);
    }
};

class CodaShopNormalUI final : public StoreChoice, public Opens<OpenCodaShopNormal> {
    void Take(const OpenCodaShopNormal& data) override
    {
        auto const& goods = *FindGoods(data.goodsId);
        Offer(goods);
        // The captured reference leads to the table's row and not to a local copy, so it still
        // holds when the purchase ends, long after Take has returned.
        _shopSlot->SetSlot(goods, {this, [this, &goods] {
            UIManager::Instance().CloseUI(*this);
            TellBought(goods);
        }});
    }

    Field<ShopSlot> _shopSlot{this, "_shopSlot"};
};

class CodaShopPackageUI final : public StoreChoice, public Opens<OpenCodaShopPackage> {
    void Take(const OpenCodaShopPackage& data) override
    {
        auto const& goods = *FindGoods(data.goodsId);
        Offer(goods);
        // Without a callback of its own, this window leaves the message after a purchase to
        // PackageContent.
        _content->SetPackage(goods, this);
    }

    Field<PackageContent> _content{this, "_content"};
};
}
static Registered<ShopPackageUI> const registerShopPackageUI{"ShopPackageUI"};
static Registered<CodaPanel> const registerCodaPanel{"CodaPanel"};
static Registered<CodaShopNormalUI> const registerCodaShopNormalUI{"CodaShopNormalUI"};
static Registered<CodaShopPackageUI> const registerCodaShopPackageUI{"CodaShopPackageUI"};

}
