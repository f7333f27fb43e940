/*
 * Shows the wallet's terms, either for a decision or just for reading. Show picks the buttons by
 * whether the user record says they are accepted; Agree sends the acceptance and closes the window
 * when the servers confirm it.
 */
#include "data/AssetBundleManager.h"
#include "engine/After.h"
#include "engine/device/Device.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/WalletRequests.h"
#include "ui/AppEvent.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

namespace {
// The terms of the wallet, to be accepted once.
class PayTMAgreementUI final : public UIWindow {
public:
    void Start() override
    {
        UIWindow::Start();
        _noButton->OnClick(this, [this] { ClickCloseButton(); });
        _yesButton->OnClick(this, [this] { Agree(); });
        _moreButton->OnClick(this, [] {
            Device::Instance().OpenAddress(AssetBundleManager::Instance().patchAddress + "pages/wallet_terms.html");
        });
    }

    void Show() override
    {
        bool const isAccepted = AcUserInfo::User()._payTMUseAgreement;
        // Either the two answers or the plain close button shows, and they are chosen before the
        // base class shows the window.
        _buttons->SetActive(!isAccepted);
        _closeButton->Object().SetActive(isAccepted);
        UIWindow::Show();
    }

private:
    void Agree()
    {
        Announce(AppEvent{"_PayTmtermsButtonPush"});
        auto const answer = [this](eGameResult result) {
            // On any other result the window stays open, so the player can try again.
            if (result == eGameResult::RESULT_OK)
                UIManager::Instance().CloseUI(*this);
        };
        SendPacket_req_payTMUseAgreement(UnderOverlay{this, answer});
    }

    Field<SceneObject> _buttons{this, "_buttons"};
    Field<Button> _yesButton{this, "_yesButton"}, _noButton{this, "_noButton"}, _moreButton{this, "_moreButton"};
};
}
static Registered<PayTMAgreementUI> const registerPayTMAgreementUI{"PayTMAgreementUI"};

}
