#pragma once
#include "account_view/BuyButton.h"
#include "account_view/InvenSlot.h"
#include "ui/UIWindow.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

// What is in a package, and the way to buy it: for the windows about one.
class PackageContent final : public Component {
public:
    // The window closes once it is bought; then `bought` tells it, if there is one.
    void SetPackage(const Table::ShopBaseTableData& data, Ref<UIWindow> window, Callback<> bought = {});

private:
    Field<Image> _icon{this, "_icon"};
    Field<LocalizationText> _name{this, "_name"};
    Field<InvenSlot> _slot{this, "_slot"};
    Field<BuyButton> _buyButton{this, "_buyButton"};
    CopyList<InvenSlot> _slots;
};

}
