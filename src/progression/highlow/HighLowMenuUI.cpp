#include "engine/Layout.h"
#include "net/IfOpen.h"
#include "ui/open/OpenShop.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {
namespace {

// Slides out beside the high-low game, and leads on from there.
class HighLowMenuUI final : public UIWindow {
    void Start() override
    {
        UIWindow::Start();
        _exitButton->OnClick(this, [this] {
            hideAction = [] { UIManager::Instance().CloseUI(true); };
            UIManager::Instance().CloseUI(true);
        });
        _switchRoomButton->OnClick(this, [] { UIManager::Instance().CloseUI(true); });
        _settingButton->OnClick(this, [] {
            UIManager::Instance().CloseUI(true);
            UIManager::Instance().OpenUI(eGameUI::Option_UI);
        });
        _shopButton->OnClick(this, [this] {
            UIManager::Instance().CloseUI(true);
            IfOpen(eContentMainLockType::TYPE_SHOP, this, [] { UIManager::Instance().OpenUI(OpenShop{}); });
        });
    }

    void Show() override
    {
        FinishHiding();
        hideAction = {};
        if (_back)
            _back->colour = {0, 0, 0, 0};
        Object().SetActive(true);
        Move(Way::In, Tween::PositionX(_panel, 600, 0.2f).Ease(Easing::InExpo));
    }

    void HideWindow() override
    {
        if (_backButton)
            _backButton->SetInteractable(false);
        Move(Way::Out, Tween::PositionX(_panel, 0, 0.2f).Ease(Easing::InExpo));
    }

    void Hide() override
    {
        if (auto const action = std::exchange(hideAction, {}))
            action();
    }

    Field<Button> _exitButton{this, "_exitButton"}, _switchRoomButton{this, "_switchRoomButton"},
        _shopButton{this, "_shopButton"}, _settingButton{this, "_settingButton"};
    std::function<void()> hideAction; // once the menu has slid back
};

Registered<HighLowMenuUI> const registerHighLowMenuUI{"HighLowMenuUI"};

}
}
