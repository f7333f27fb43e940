/*
 * Supplies the steps that WalletForm leaves to its forms: filling in the present number, checking
 * the input and sending the change. The password, the code and the answer's callback come from the
 * base class.
 */
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "shop/wallet/WalletForm.h"

namespace Brenvik::Dalmora {

namespace {
// Moves the wallet to another phone number, which a code to that number proves.
class PayTMChangeUI final : public WalletForm {
    void FillIn() override { _phoneNumber->SetSilently(AcUserInfo::User()._payTMPhoneNumber); }

    bool Check() override
    {
        auto const& number = _changePhoneNumber->GetText();
        bool const isNew = _changePhoneNumber->IsFull() && number != _phoneNumber->GetText();
        // Passed on even when it is not valid, so that the send buttons are disabled again.
        _oneTimeCode->SetPhoneNumber(number, isNew);
        return isNew && IsPasswordRight();
    }

    void Send(WalletCallback answer) override
    {
        SendPacket_req_payTMPhoneNumberChange(
            _pw->GetText(), _changePhoneNumber->GetText(), _oneTimeCode->Code(), answer);
    }

    Field<InputField> _phoneNumber{this, "_phoneNumber"}, _changePhoneNumber{this, "_changePhoneNumber"};
};
}
static Registered<PayTMChangeUI> const registerPayTMChangeUI{"PayTMChangeUI"};

}
