#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/WalletRequests.h"
#include "shop/wallet/OneTimeCode.h"
#include "shop/wallet/WalletRefusal.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

namespace {
// Sets a new password for the wallet. In place of the old one, a code to the registered phone proves the player.
class PayTMPWForgetUI final : public UIWindow {
public:
    void Start() override
    {
        UIWindow::Start();
        for (auto password : {&_pw, &_confirmPw})
            (*password)->OnChange(this, [this](auto&) {
                _confirmPwError->SetActive(_pw->GetText() != _confirmPw->GetText());
                CheckRegistry();
            });
        _oneTimeCode->OnChange(this, [this](auto&) { CheckRegistry(); });
        _registryButton->OnClick(this, [this] { Reset(); });
    }

    void Show() override
    {
        Empty();
        UIWindow::Show();
    }

private:
    void Hide() override { Empty(); }

    void Empty()
    {
        auto const& phoneNumber = AcUserInfo::User()._payTMPhoneNumber;
        _phoneNumber->SetSilently(phoneNumber);
        for (auto field : {&_pw, &_confirmPw})
            (*field)->SetSilently("");
        _confirmPwError->SetActive(false);
        _oneTimeCode->Clear();
        _oneTimeCode->SetPhoneNumber(phoneNumber, true);
        CheckRegistry();
    }

    void CheckRegistry()
    {
        auto const& password = _pw->GetText();
        _registryButton->SetInteractable(
            password.size() > 3 && password == _confirmPw->GetText() && _oneTimeCode->IsComplete());
    }

    void Reset()
    {
        auto const answer = [this](eGameResult result, const std::string& words) {
            if (result == eGameResult::RESULT_OK)
                return UIManager::Instance().CloseUI(*this);
            if (result == eGameResult::RESULT_PAYTM_OTPVERIFYFAIL && !words.empty())
                return TellPlayer(words);
            if (result == eGameResult::RESULT_PAYTM_ALREADYREGISTER)
                return TellPlayer(370031);
            TellWalletRefusal(result);
        };
        SendPacket_req_payTMPasswordChange(_pw->GetText(), _oneTimeCode->Code(), UnderOverlay{this, answer});
    }

    Field<InputField> _pw{this, "_pw"}, _confirmPw{this, "_confirmPw"}, _phoneNumber{this, "_phoneNumber"};
    Field<SceneObject> _confirmPwError{this, "_confirmPwError"};
    Field<OneTimeCode> _oneTimeCode{this, "_oneTimeCode"};
    Field<Button> _registryButton{this, "_registryButton"};
};
}
static Registered<PayTMPWForgetUI> const registerPayTMPWForgetUI{"PayTMPWForgetUI"};

}
