/*
 * Hands the received items to a CopyList, which shows them as copies of the _slot pattern, and has
 * each copy filled by SetSlot when new OpenShopGetAll data is taken.
 */
#include "account_view/InvenSlot.h"
#include "engine/Layout.h"
#include "ui/open/OpenGoods.h"
#include "ui/UIManager.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

namespace {
// Lists what the player has received.
class ShopGetAllUI final : public UIWindow, public Opens<OpenShopGetAll> {
    void Take(const OpenShopGetAll& data) override
    {
        _slots.Show(*_slot, data.items, [](InvenSlot& slot, auto& item) { slot.SetSlot(item); });
    }

    Field<InvenSlot> _slot{this, "_slot"};
    CopyList<InvenSlot> _slots;
};
}
static Registered<ShopGetAllUI> const registerShopGetAllUI{"ShopGetAllUI"};

}
