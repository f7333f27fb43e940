/*
 * Fills the view of a package from one row of goods: its name and icon, a slot for each item in
 * it, and the button that buys it.
 */
#include "shop/PackageContent.h"
#include "data/ResourcesManager.h"
#include "data/tables/ItemRandomItemBoxTable.h"
#include "engine/Layout.h"
#include "shop/Goods.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<PackageContent> const registerPackageContent{"PackageContent"};

void PackageContent::SetPackage(const Table::ShopBaseTableData& data, Ref<UIWindow> window, Callback<> bought)
{
    auto const& items = Table::ItemBaseTable::Instance();
    if (auto const package = items.GetData(data.RewardItemId)) {
        _name->SetIndex(package->ItemNameId);
        _icon->sprite = ResourcesManager::Instance().GetSprite(package->ItemIcon());
    }
    auto content = Table::ItemRandomItemBoxTable::Instance().GetDataList(data.RewardItemId);
    // Items without a row are dropped here, because the slots below dereference the lookup.
    std::erase_if(content, [&](auto one) { return !items.GetData(one->RewardItemBaseId); });
    _slots.Show(*_slot, content, [&](InvenSlot& slot, auto one) {
        slot.SetSlot(*items.GetData(one->RewardItemBaseId), one->RandomMinValue);
    });
    _buyButton->Object().SetActive(!IsSoldOut(data));
    // This runs after SetPackage has returned, so `bought` is copied and the goods are held by
    // address; their row must outlive the button's use.
    _buyButton->SetButton(data, {window, [=, goods = &data] {
        UIManager::Instance().CloseUI(*window);
        bought ? bought() : TellBought(*goods);
    }});
}

}
