#pragma once
#include "engine/controls/Button.h"
#include "engine/controls/InputField.h"
#include "engine/Tween.h"
#include "protocol/eGameResult.h"

namespace Brenvik::Dalmora {

// The part of a form that proves a phone number: it has a code sent there and takes it (style="oneTimeCode"). A code
// holds for 150 seconds, which run on when the window closes.
class OneTimeCode final : public Component {
public:
    void Start() override;

    void Clear(); // for a new form
    void OfferFirst() { OfferAgain(false); } // as if none had been sent
    void SetPhoneNumber(const std::string& number, bool canBeSent);

    bool IsComplete() const { return _verification->IsFull(); }
    const std::string& Code() const { return _verification->GetText(); }
    void OnChange(Ref<const Living> owner, InputField::Listener run) { _verification->OnChange(owner, std::move(run)); }

private:
    void OfferAgain(bool again);
    void Sent(eGameResult result, const std::string& number);
    void StartTime();

    Field<InputField> _verification{this, "_verification"};
    Field<Button> _otpSendButton{this, "_otpSendButton"}, _otpReSendButton{this, "_otpReSendButton"};
    Field<Text> _otpRemainTime{this, "_otpRemainTime"};
    std::string _phoneNumber, sendPhonNumber; // that is typed in, and that the last code went to
    bool IsSend = false; // the next change of the number tells which button is right
    float time = 0;
    Tween _countdown;
};

}
