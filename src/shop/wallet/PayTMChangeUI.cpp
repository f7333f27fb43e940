#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/WalletRequests.h"
#include "shop/wallet/OneTimeCode.h"
#include "shop/wallet/WalletRefusal.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

namespace {
// Moves the wallet to another phone number, which a code to that number proves.
class PayTMChangeUI final : public UIWindow {
public:
    void Start() override
    {
        UIWindow::Start();
        _pw->OnChange(this, [this](auto&) { CheckRegistry(); });
        _changePhoneNumber->OnChange(this, [this](auto& number) {
            _oneTimeCode->SetPhoneNumber(number, IsNewNumber());
            CheckRegistry();
        });
        _oneTimeCode->OnChange(this, [this](auto&) { CheckRegistry(); });
        _registryButton->OnClick(this, [this] { Change(); });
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
        _phoneNumber->SetSilently(AcUserInfo::User()._payTMPhoneNumber);
        for (auto field : {&_pw, &_changePhoneNumber})
            (*field)->SetSilently("");
        _oneTimeCode->Clear();
        _oneTimeCode->SetPhoneNumber("", false);
        CheckRegistry();
    }

    bool IsNewNumber() const
    {
        return _changePhoneNumber->IsFull() && _changePhoneNumber->GetText() != _phoneNumber->GetText();
    }

    void CheckRegistry()
    {
        _registryButton->SetInteractable(_pw->GetText().size() > 3 && IsNewNumber() && _oneTimeCode->IsComplete());
    }

    void Change()
    {
        auto const answer = [this](eGameResult result, const std::string&) {
            if (result != eGameResult::RESULT_OK)
                return TellWalletRefusal(result);
            UIManager::Instance().CloseUI(*this);
        };
        SendPacket_req_payTMPhoneNumberChange(
            _pw->GetText(), _changePhoneNumber->GetText(), _oneTimeCode->Code(), UnderOverlay{this, answer});
    }

    Field<InputField> _pw{this, "_pw"}, _phoneNumber{this, "_phoneNumber"},
        _changePhoneNumber{this, "_changePhoneNumber"};
    Field<OneTimeCode> _oneTimeCode{this, "_oneTimeCode"};
    Field<Button> _registryButton{this, "_registryButton"};
};
}
static Registered<PayTMChangeUI> const registerPayTMChangeUI{"PayTMChangeUI"};

}
