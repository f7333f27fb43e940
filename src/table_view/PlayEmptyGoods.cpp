#include "engine/controls/Button.h"
#include "engine/Layout.h"
#include "net/IfOpen.h"
#include "ui/open/OpenShop.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

namespace {
// Leads to the shop from a table where the own chips run out.
class PlayEmptyGoods final : public Component {
    void Start() override
    {
        constexpr int tableTab = 4;
        _shopButton->OnClick(this, [this] {
            IfOpen(eContentMainLockType::TYPE_SHOP, this, [] { UIManager::Instance().OpenUI(OpenShop{tableTab}); });
        });
    }

    Field<Button> _shopButton{this, "_shopButton"};
};
}
static Registered<PlayEmptyGoods> const registerPlayEmptyGoods{"PlayEmptyGoods"};

}
