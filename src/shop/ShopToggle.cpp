/*
 * Sets up one tab from its category row: the listener, the labels, and either the picture or the
 * dividing line.
 */
#include "shop/ShopToggle.h"
#include "data/ResourcesManager.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<ShopToggle> const registerShopToggle{"ShopToggle"};

void ShopToggle::SetToggle(const Table::ShopCategoryTableData& data, bool last, Callback<> chosen)
{
    _id = data.Id;
    // A tab can be set up again, and listeners left from before would run as well.
    _toggle->RemoveAll();
    _toggle->OnChange(this, [chosen = std::move(chosen)](bool on) {
        // Switching off is also a change, and must not choose this tab.
        if (on)
            chosen();
    });
    for (auto& label : _labels)
        label->SetIndex(data.ShopCategoryNameId);
    bool const hasPicture = data.ShopTabImage != "None";
    _line->SetActive(!hasPicture && !last);
    for (auto& back : _backs) {
        back->Object().SetActive(hasPicture);
        if (hasPicture)
            back->sprite = ResourcesManager::Instance().GetSprite(data.ShopTabImage);
    }
}

}
