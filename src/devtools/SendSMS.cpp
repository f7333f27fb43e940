#include "engine/controls/Button.h"
#include "engine/device/Sharing.h"
#include "engine/Layout.h"
#include "foundation/logging/Debug.h"
#include "ui/ToastManager.h"

namespace {
// Sends a text message to the number that the environment names. The log never does.
class SendSMS final : public Component {
    void Start() override
    {
        _sendButton->OnClick(this, [] { Send(); });
    }

    static void Send()
    {
        auto const number = std::getenv("CLIENT_TEST_PHONE");
        if (!number)
            Debug::Log("CLIENT_TEST_PHONE names no number.");
        bool const isSent = number
            && Sharing::Instance().SendMessage(number, "Hello World. This SMS is sent using Android SMS Manager.");
        Brenvik::Dalmora::ToastManager::Instance().ShowToast(
            isSent ? "Message sent successfully." : "Error has been Occurred. Fail to send message.", 2);
    }

    Field<Button> _sendButton{this, "_sendButton"};
};
Registered<SendSMS> const registerSendSMS{"SendSMS"};
}
