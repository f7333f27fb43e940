#include "shop/wallet/WalletForm.h"
#include "shop/wallet/WalletRefusal.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

void WalletForm::Start()
{
    UIWindow::Start();
    for (auto& input : Inputs())
        input->OnChange(this, [this](auto&) { CheckRegistry(); });
    _registryButton->OnClick(this, [this] { Register(); });
}

void WalletForm::Show()
{
    Empty();
    UIWindow::Show();
}

void WalletForm::Empty()
{
    for (auto& input : Inputs())
        input->SetSilently("");
    _oneTimeCode->Clear();
    FillIn();
    CheckRegistry();
}

void WalletForm::CheckRegistry()
{
    if (_confirmPwError)
        _confirmPwError->SetActive(_pw->GetText() != _confirmPw->GetText());
    _registryButton->SetInteractable(Check() && _oneTimeCode->IsComplete());
}

bool WalletForm::IsPasswordRight() const
{
    return _pw->Length() > 3 && (!_confirmPw || _confirmPw->GetText() == _pw->GetText());
}

void WalletForm::Register()
{
    auto const answer = [this](eGameResult result, const std::string& words) {
        if (result == eGameResult::RESULT_OK)
            UIManager::Instance().CloseUI(*this);
        else
            Refused(result, words);
    };
    Send(UnderOverlay{this, answer});
}

void WalletForm::Refused(eGameResult result, const std::string&) const
{
    using enum eGameResult;
    TellWalletRefusal(result, Wish::Register,
        {{RESULT_PAYTM_ALREADYREGISTER, 110101}, {RESULT_PAYTM_ALREADYUSEPHONENUMBER, 110101},
            {RESULT_PAYTM_WRONGPASSWORD, 370031}, {RESULT_PAYTM_OTPVERIFYFAIL, 110102}});
}

}
