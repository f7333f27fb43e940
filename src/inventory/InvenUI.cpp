/*
 * Lists the player's items under three tabs. RefreshSlot filters and sorts the inventory into
 * _items and resets the scroll position, while ShowItems redraws _items as it stands. A changed
 * item takes the second way, so a sale or a use leaves the order and the scroll position alone;
 * only a newly listed item or another tab brings a rebuild.
 */
#include "account_view/InvenSlot.h"
#include "engine/After.h"
#include "engine/controls/ScrollView.h"
#include "engine/controls/Toggle.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/EquipPlace.h"
#include "net/SessionEvents.h"
#include "ui/UIManager.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

namespace {
using OwnItem = std::shared_ptr<AcNetData_ItemInfo>;
using Table::ItemBaseTable;

// What the player owns: what is new first, then what is worn.
class InvenUI final : public UIWindow {
public:
    void Start() override
    {
        UIWindow::Start();
        Selects(*_allToggle, eItemType::TYPE_NONE);
        Selects(*_clothesToggle, eItemType::TYPE_COSTUME);
        Selects(*_normalToggle, eItemType::TYPE_SAFE);
        _expieringButton->OnClick(this, [] { UIManager::Instance().OpenUI(eGameUI::ExpiringItem_UI); });
        After<ItemChanged>().Add(this, [this](const ItemChanged& changed) {
            if (Active())
                Follow(changed);
        });
        After<BelongingsChanged>().Add(this, [this](auto&) {
            if (Active())
                Follow();
        });
    }

    void Show() override
    {
        UIWindow::Show();
        // The tabs are set silently below, so their handlers do not set the type or refill the
        // list; both are done here.
        currentType = eItemType::TYPE_NONE;
        for (auto tab : {&_allToggle, &_clothesToggle, &_normalToggle})
            (*tab)->SetSilently(tab == &_allToggle);
        RefreshSlot();
    }

    void HideWindow() override
    {
        // Cleared on hiding and not on showing, because RefreshSlot sorts by these marks as long
        // as the window is up.
        PlayerDataManager::Instance().RemoveAllNewInvenList();
        UIWindow::HideWindow();
    }

private:
    void Selects(Toggle& tab, eItemType type)
    {
        tab.OnChange(this, [this, type](bool on) {
            // The tab being left reports off and must not touch the type, so that is tested first.
            // The exchange then stores the new type and returns the old one; if they are equal,
            // the list is not rebuilt.
            if (!on || std::exchange(currentType, type) == type)
                return;
            RefreshSlot();
        });
    }

    bool IsListed(const AcNetData_ItemInfo& item) const
    {
        auto const row = ItemBaseTable::Instance().GetData(item._itemDataId);
        // Items without a row are not listed. On the clothes tab both comparisons must be true, on
        // the third both false, so that tab takes every type but costumes and not just TYPE_SAFE.
        return row
            && (currentType == eItemType::TYPE_NONE
                || (row->ItemType == eItemType::TYPE_COSTUME) == (currentType == eItemType::TYPE_COSTUME));
    }

    void RefreshSlot()
    {
        _items = AcUserInfo::Instance().ItemInfoList();
        std::erase_if(_items, [this](auto& item) { return !IsListed(*item); });
        // False sorts before true, hence the negations: new and worn, new, worn, then the rest.
        // Being stable, the sort keeps the inventory's order within each group.
        std::ranges::stable_sort(_items, {}, [](auto& item) {
            return std::pair{!PlayerDataManager::Instance().IsNewInvenList(item->_uId), !IsWorn(item->_uId)};
        });
        ShowItems();
        _scrollRect->SetNormalisedPosition({0, 1});
    }

    void ShowItems()
    {
        _slots.Show(*_slot, _items, [](InvenSlot& slot, const OwnItem& item) { slot.SetSlot(item); });
        // Looks at the whole inventory, so the button does not depend on the chosen tab.
        auto const items = AcUserInfo::Instance().ItemInfoList();
        _expieringButton->Object().SetActive(std::ranges::any_of(items, [](auto& item) {
            auto const row = ItemBaseTable::Instance().GetData(item->_itemDataId);
            return row && row->UsePeriodLimitType;
        }));
    }

    // What was bought over it comes first, as at an opening.
    void Follow()
    {
        auto const held = AcUserInfo::Instance().ItemInfoList();
        // Only an item that fits the current tab and is not yet in _items asks for a rebuild; one
        // that belongs under another tab does not.
        bool const hasMore = std::ranges::any_of(
            held, [this](auto& item) { return IsListed(*item) && std::ranges::count(_items, item) == 0; });
        std::erase_if(_items, [](auto& item) { return item->_count == 0; });
        if (hasMore)
            RefreshSlot();
        else
            ShowItems();
    }

    void Follow(const ItemChanged& changed)
    {
        // A record that is not gone needs no change to _items, which shares it with the inventory;
        // drawing it again is enough.
        if (changed.isGone)
            std::erase(_items, changed.item);
        ShowItems();
    }

    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<InvenSlot> _slot{this, "_slot"};
    Field<Toggle> _allToggle{this, "_allToggle"}, _clothesToggle{this, "_clothesToggle"},
        _normalToggle{this, "_normalToggle"};
    Field<Button> _expieringButton{this, "_expieringButton"};
    CopyList<InvenSlot> _slots;
    std::vector<OwnItem> _items; // that are listed
    eItemType currentType{}; // TYPE_NONE: all, TYPE_COSTUME: clothes, TYPE_SAFE: everything else
};
}
static Registered<InvenUI> const registerInvenUI{"InvenUI"};

}
