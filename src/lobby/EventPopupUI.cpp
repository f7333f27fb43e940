/*
 * Shows an event popup whose button leads to the shop, and hides that button where no shop window
 * exists.
 */
#include "engine/Layout.h"
#include "net/IfOpen.h"
#include "ui/open/OpenShop.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

namespace {
// Tells of an event whose goods are in the shop.
class EventPopupUI final : public UIWindow {
    void Start() override
    {
        UIWindow::Start();
        _goEventButton->Object().SetActive(UIManager::HasWindow<OpenShop>());
        _goEventButton->OnClick(this, [this] {
            UIManager::Instance().CloseUI(true);
            // Asked after the popup has closed: a shop that is already active is not opened again,
            // and otherwise IfOpen stands between the press and the opening.
            if (!UIManager::Instance().IsActiveSelf(eGameUI::Shop_UI))
                IfOpen(eContentMainLockType::TYPE_SHOP, this, [] { UIManager::Instance().OpenUI(OpenShop{}); });
        });
    }

    Field<Button> _goEventButton{this, "_goEventButton"};
};
}
static Registered<EventPopupUI> const registerEventPopupUI{"EventPopupUI"};

}
