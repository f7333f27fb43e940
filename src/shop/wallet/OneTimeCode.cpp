/*
 * Has a code sent to the typed phone number and counts down the time it holds. The form passes
 * each number in through SetPhoneNumber, and the two buttons send to the latest one. A successful
 * answer goes through Sent, which notes the number and restarts the countdown. IsSend and
 * OfferAgain decide whether the first button or the one for sending again shows.
 */
#include "shop/wallet/OneTimeCode.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/AcNetResultExecute.h"
#include "net/WalletRequests.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

static Registered<OneTimeCode> const registerOneTimeCode{"OneTimeCode"};

constexpr float secondsOfCode = 150;

void OneTimeCode::Start()
{
    _otpSendButton->OnClick(this, [this] {
        // Copies the number as it was sent, because the player may type another before the answer
        // comes.
        auto const answer = [this, number = _phoneNumber](eGameResult result) {
            Sent(result, number);
            if (result != eGameResult::RESULT_OK)
                return;
            IsSend = true;
            OfferAgain(true);
        };
        SendPacket_req_payTMOTPSend(_phoneNumber, UnderOverlay{this, answer});
    });
    _otpReSendButton->OnClick(this, [this] {
        auto const answer = [this, number = _phoneNumber](eGameResult result) { Sent(result, number); };
        SendPacket_req_payTMOTPResend(_phoneNumber, UnderOverlay{this, answer});
    });
}

void OneTimeCode::Clear()
{
    IsSend = false;
    _otpRemainTime->Object().SetActive(false);
}

void OneTimeCode::SetPhoneNumber(const std::string& number, bool canBeSent)
{
    _otpSendButton->SetInteractable(canBeSent);
    _otpReSendButton->SetInteractable(canBeSent);
    // The new number is stored in any case. IsSend is cleared only if the number differs, so just
    // the first change after a sending picks the button.
    if (std::exchange(_phoneNumber, number) != number && std::exchange(IsSend, false))
        OfferAgain(number == sendPhonNumber);
}

void OneTimeCode::OfferAgain(bool again)
{
    _otpSendButton->Object().SetActive(!again);
    _otpReSendButton->Object().SetActive(again);
}

void OneTimeCode::Sent(eGameResult result, const std::string& number)
{
    if (result != eGameResult::RESULT_OK)
        return TellRefusal(result, Wish::Send);
    sendPhonNumber = number;
    StartTime();
}

void OneTimeCode::StartTime()
{
    auto const show = [this](float left) {
        time = left;
        int const seconds = static_cast<int>(left);
        // 150 seconds show as 02:30, and 65.9 as 01:05.
        _otpRemainTime->SetText(Orvo::Format("{0:D2}:{1:D2}", seconds / 60, seconds % 60));
    };
    // Sets time to the full span before the tween reads it as its start.
    show(secondsOfCode);
    _otpRemainTime->Object().SetActive(true);
    // An earlier countdown has to end here, or two would write to time.
    _countdown.Kill();
    _countdown = Tween::To<float>(
        this, [this] { return time; }, show, 0, secondsOfCode)
                     .Ease(Easing::Linear)
                     .Then(this, [this] {
                         _otpRemainTime->Object().SetActive(false);
                         IsSend = false;
                         OfferAgain(false);
                     });
}

}
