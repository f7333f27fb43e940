#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "shop/wallet/WalletForm.h"
#include "shop/wallet/WalletRefusal.h"
#include "ui/TellPlayer.h"

namespace Brenvik::Dalmora {

namespace {
// Sets a new password for the wallet. In place of the old one, a code to the registered phone proves the player.
class PayTMPWForgetUI final : public WalletForm {
    void FillIn() override { _phoneNumber->SetSilently(AcUserInfo::User()._payTMPhoneNumber); }

    bool Check() override
    {
        _oneTimeCode->SetPhoneNumber(_phoneNumber->GetText(), true);
        return IsPasswordRight();
    }

    void Send(WalletCallback answer) override
    {
        SendPacket_req_payTMPasswordChange(_pw->GetText(), _oneTimeCode->Code(), answer);
    }

    void Refused(eGameResult result, const std::string& words) const override
    {
        using enum eGameResult;
        if (result == RESULT_PAYTM_OTPVERIFYFAIL && !words.empty())
            return TellPlayer(words);
        TellWalletRefusal(result, Wish::Register,
            {{RESULT_PAYTM_ALREADYREGISTER, 370031}, {RESULT_PAYTM_ALREADYUSEPHONENUMBER, 110101},
                {RESULT_PAYTM_OTPVERIFYFAIL, 110102}});
    }

    Field<InputField> _phoneNumber{this, "_phoneNumber"};
};
}
static Registered<PayTMPWForgetUI> const registerPayTMPWForgetUI{"PayTMPWForgetUI"};

}
