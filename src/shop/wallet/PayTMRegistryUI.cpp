#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/WalletRequests.h"
#include "shop/wallet/OneTimeCode.h"
#include "shop/wallet/WalletRefusal.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

static bool IsLetterOrDigit(char letter)
{
    return (letter >= '0' && letter <= '9') || (letter >= 'a' && letter <= 'z') || (letter >= 'A' && letter <= 'Z');
}

// "name@place.land" somewhere in the text; what stands around it is the servers' to judge.
static bool IsValidEmail(std::string_view text)
{
    constexpr std::string_view signs = "!#$%&'*+/=?^_`{|}~-";
    for (auto at = text.find('@'); at != text.npos; at = text.find('@', at + 1)) {
        if (at == 0 || (!IsLetterOrDigit(text[at - 1]) && signs.find(text[at - 1]) == signs.npos))
            continue;
        auto const place = text.substr(at + 1);
        auto const dot = std::ranges::find_if_not(place, [](char c) { return IsLetterOrDigit(c) || c == '-'; }) - place.begin();
        if (dot > 0 && dot + 1 < std::ssize(place) && place[dot] == '.' && IsLetterOrDigit(place[0])
            && IsLetterOrDigit(place[dot - 1]) && IsLetterOrDigit(place[dot + 1]))
            return true;
    }
    return false;
}

namespace {
// Registers the wallet that exchanges are paid to.
class PayTMRegistryUI final : public UIWindow {
public:
    void Start() override
    {
        UIWindow::Start();
        for (auto password : {&_pw, &_confirmPw})
            (*password)->OnChange(this, [this](auto&) {
                _confirmPwError->SetActive(_pw->GetText() != _confirmPw->GetText());
                CheckRegistry();
            });
        _eMail->OnChange(this, [this](auto& text) {
            _eMailError->SetActive(!IsValidEmail(text));
            CheckRegistry();
        });
        _phoneNumber->OnChange(this, [this](auto& number) {
            _oneTimeCode->SetPhoneNumber(number, _phoneNumber->IsFull());
            CheckRegistry();
        });
        _oneTimeCode->OnChange(this, [this](auto&) { CheckRegistry(); });
        _registryButton->OnClick(this, [this] { Register(); });
    }

    void Show() override
    {
        _id->SetText(std::to_string(AcUserInfo::User()._uId));
        Empty();
        _oneTimeCode->OfferFirst();
        UIWindow::Show();
    }

private:
    void Hide() override { Empty(); } // passwords do not stay

    void Empty()
    {
        for (auto field : {&_pw, &_confirmPw, &_eMail, &_phoneNumber})
            (*field)->SetSilently("");
        _confirmPwError->SetActive(false);
        _eMailError->SetActive(false);
        _oneTimeCode->Clear();
        _oneTimeCode->SetPhoneNumber("", false);
        CheckRegistry();
    }

    void CheckRegistry()
    {
        auto const& password = _pw->GetText();
        _registryButton->SetInteractable(password.size() > 3 && password == _confirmPw->GetText()
            && IsValidEmail(_eMail->GetText()) && _phoneNumber->IsFull() && _oneTimeCode->IsComplete());
    }

    void Register()
    {
        auto const answer = [this](eGameResult result, const std::string&) {
            if (result != eGameResult::RESULT_OK)
                return TellWalletRefusal(result);
            UIManager::Instance().CloseUI(*this);
        };
        SendPacket_req_payTMRegister(_pw->GetText(), _eMail->GetText(), _phoneNumber->GetText(), _oneTimeCode->Code(),
            UnderOverlay{this, answer});
    }

    Field<Text> _id{this, "_id"};
    Field<InputField> _pw{this, "_pw"}, _confirmPw{this, "_confirmPw"}, _eMail{this, "_eMail"},
        _phoneNumber{this, "_phoneNumber"};
    Field<SceneObject> _confirmPwError{this, "_confirmPwError"}, _eMailError{this, "_eMailError"};
    Field<OneTimeCode> _oneTimeCode{this, "_oneTimeCode"};
    Field<Button> _registryButton{this, "_registryButton"};
};
}
static Registered<PayTMRegistryUI> const registerPayTMRegistryUI{"PayTMRegistryUI"};

}
