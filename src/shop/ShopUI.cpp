/*
 * Runs the shop window: tabs for the categories that have goods, and cards for the goods of the
 * chosen tab. Open first asks whether the web store is open, as that decides which goods Refresh
 * lets in. Refresh builds the tabs, selects one and starts a watch on the purchases. A click on a
 * tab, a wanted tab and Refresh all lead to SetTypeSelect, which sets currentId and calls
 * ShowGoods; the watch calls ShowGoods directly.
 */
#include "data/tables/ShopCategoryTable.h"
#include "engine/After.h"
#include "engine/controls/ScrollView.h"
#include "engine/Layout.h"
#include "engine/Watch.h"
#include "net/AcUserInfo.h"
#include "net/IfOpen.h"
#include "shop/Goods.h"
#include "shop/ShopManager.h"
#include "shop/ShopSlot.h"
#include "shop/ShopToggle.h"
#include "ui/AppEvent.h"
#include "ui/open/OpenShop.h"
#include "ui/UIManager.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

namespace {
class ShopUI final : public UIWindow, public Opens<OpenShop> {
    void Awake() override
    {
        After<ShopTabWanted>().Add(this, [this](auto& wanted) {
            // A closed shop ignores the wish, and the tab already shown is not drawn again.
            if (Active() && wanted.tab != currentId)
                SelectTab(wanted.tab);
        });
    }

    void Take(const OpenShop& data) override { currentId = data.tab; }

    void Open() override
    {
        // The base class opens the window only once the answer is there, so useCoda is set before
        // it goes on.
        AskForWebStore(this, [this](bool isOpen) {
            useCoda = isOpen;
            UIWindow::Open();
            if (useCoda)
                ShopManager::Instance().OfferWebStore();
        });
    }

    void Refresh() override
    {
        shopBaseDataList = Table::ShopBaseTable::Instance().GetDataList();
        std::erase_if(shopBaseDataList, [this](auto goods) { return !IsOffered(*goods, useCoda); });
        auto categories = Table::ShopCategoryTable::Instance().GetDataList();
        // Runs after the goods were filtered, so a category whose goods are all left out gets no
        // tab.
        std::erase_if(categories, [this](auto category) {
            return std::ranges::none_of(shopBaseDataList, [&](auto goods) { return goods->ShopCategoryId == category->Id; });
        });
        _tabs.Show(*_shopToggle, categories, [&](ShopToggle& tab, auto category) {
            tab.SetToggle(*category, category == categories.back(), {this, [=, this] { SetTypeSelect(category->Id); }});
        });
        bool const hasTab = std::ranges::any_of(categories, [this](auto category) { return category->Id == currentId; });
        // Keeps the current tab if it still exists, or else takes the first. With no categories
        // currentId stays, since front() needs an element.
        SelectTab(hasTab || categories.empty() ? currentId : categories.front()->Id);
        WatchPurchases();
    }

    // What a purchase, a notice or a new day has changed. The first look only fills in what is there.
    void WatchPurchases()
    {
        // Refresh can run again while the window is open; without this a second watch would join
        // the first.
        _purchases.Clear();
        _purchases.WatchChanges(
            [] {
                // A copy of just what the cards depend on: id, count and end of sale. A difference
                // in one of them redraws the goods.
                std::vector<std::tuple<int, int, DateTime>> purchases;
                for (auto& goods : AcUserInfo::Instance().UserLimitProduckInfoList())
                    purchases.emplace_back(goods._shopDataId, goods._count, goods._enableBuyEndDateTime);
                return purchases;
            },
            [this](auto&) { ShowGoods(); });
    }

    // Nothing is redrawn while the window is hidden. The next Refresh starts the watch again.
    void Hide() override { _purchases.Clear(); }

    void SelectTab(int id)
    {
        // The toggles are set silently, so their listeners do not call SetTypeSelect in addition
        // to the call below.
        for (auto& tab : _tabs)
            tab->SetToggleOn(id);
        SetTypeSelect(id);
    }

    void SetTypeSelect(int id)
    {
        Announce(AppEvent{"Shop_Tap_Touch_" + std::to_string(id)});
        currentId = id;
        ShowGoods();
        // Returns to the start sideways and leaves the height as it is. The watch skips this step,
        // so a purchase does not move the list.
        _scrollRect->SetNormalisedPosition({0, _scrollRect->NormalisedPosition().y});
    }

    // A boot-up pack is there only once the servers have recommended it.
    void ShowGoods()
    {
        // Filters a copy, since the other tabs still need the whole list.
        auto goods = shopBaseDataList;
        std::erase_if(goods, [this](auto one) {
            return one->ShopCategoryId != currentId
                || (one->ShopType == eShopType::TYPE_BOOTUPPACKAGE && !PurchasesOf(*one));
        });
        // Goods with the same ShopSortOrder keep their order from the table.
        std::ranges::stable_sort(goods, {}, [](auto one) { return one->ShopSortOrder; });
        auto normal = goods, packages = goods;
        std::erase_if(normal, [](auto one) { return one->ShopGoodsType; });
        std::erase_if(packages, [](auto one) { return !one->ShopGoodsType; });
        std::map<int, SceneObject*> cards;
        auto const fill = [&](ShopSlot& card, auto one) {
            card.SetSlot(*one, {this, [one] { TellBought(*one); }});
            cards[one->Id] = &card.Object();
        };
        _normalSlots.Show(*_normalSlot, normal, fill);
        _packageSlots.Show(*_packageSlot, packages, fill);
        // The two lists make their cards separately, so the common order is restored here. Normal
        // goods with orders 1 and 3 and a pack with 2 are made as 1, 3, 2; moving each to the end
        // in sorted order gives 1, 2, 3.
        for (auto one : goods)
            cards[one->Id]->SetAsLastSibling();
    }

    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<ShopToggle> _shopToggle{this, "_shopToggle"};
    Field<ShopSlot> _normalSlot{this, "_normalSlot"}, _packageSlot{this, "_packageSlot"};
    CopyList<ShopToggle> _tabs;
    CopyList<ShopSlot> _normalSlots, _packageSlots;
    Table::ShopBaseTable::Rows shopBaseDataList; // what is offered
    int currentId = 0; // the tab
    bool useCoda = false;
    WatchGroup _purchases;
};
}
static Registered<ShopUI> const registerShopUI{"ShopUI"};

}
