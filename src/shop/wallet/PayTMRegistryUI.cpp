#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "shop/wallet/WalletForm.h"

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
        auto const dot =
            std::ranges::find_if_not(place, [](char c) { return IsLetterOrDigit(c) || c == '-'; }) - place.begin();
        if (dot > 0 && dot + 1 < std::ssize(place) && place[dot] == '.' && IsLetterOrDigit(place[0])
            && IsLetterOrDigit(place[dot - 1]) && IsLetterOrDigit(place[dot + 1]))
            return true;
    }
    return false;
}

namespace {
// Registers the wallet that exchanges are paid to.
class PayTMRegistryUI final : public WalletForm {
public:
    void Start() override
    {
        WalletForm::Start();
        _eMail->OnChange(this, [this](auto& text) { _eMailError->SetActive(!IsValidEmail(text)); });
    }

private:
    void FillIn() override
    {
        _id->SetText(std::to_string(AcUserInfo::User()._uId));
        _eMailError->SetActive(false);
        _oneTimeCode->OfferFirst();
    }

    bool Check() override
    {
        _oneTimeCode->SetPhoneNumber(_phoneNumber->GetText(), _phoneNumber->IsFull());
        return IsPasswordRight() && IsValidEmail(_eMail->GetText()) && _phoneNumber->IsFull();
    }

    void Send(WalletCallback answer) override
    {
        SendPacket_req_payTMRegister(
            _pw->GetText(), _eMail->GetText(), _phoneNumber->GetText(), _oneTimeCode->Code(), answer);
    }

    Field<Text> _id{this, "_id"};
    Field<InputField> _eMail{this, "_eMail"}, _phoneNumber{this, "_phoneNumber"};
    Field<SceneObject> _eMailError{this, "_eMailError"};
};
}
static Registered<PayTMRegistryUI> const registerPayTMRegistryUI{"PayTMRegistryUI"};

}
