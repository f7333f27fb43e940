#include "devtools/TestInvitation.h"
#include "engine/controls/Button.h"
#include "engine/device/Device.h"
#include "engine/device/Sharing.h"
#include "engine/Layout.h"
#include "engine/Routine.h"

namespace {
// Shares an invitation by the device's chooser.
class NativeTextShare final : public Component {
    void Start() override
    {
        shareButton->OnClick(this, [this] { ShareText(); });
    }

    void ShareText()
    {
        if (!_sharing.Running())
            _sharing = StartRoutine(ShareTextInAnroid());
    }

    // It lasts until the player is back from the chooser.
    Routine ShareTextInAnroid()
    {
        Sharing::Instance().Choose(
            AppLinks::LongLink(TestInvitation("Friend%20Invite", "Invite%20Plz%20GOGOGOGOGOGO")));
        do
            co_await NextFrame{};
        while (!Device::Instance().hasFocus);
    }

    Field<Button> shareButton{this, "shareButton"};
    RoutineHandle _sharing;
};
Registered<NativeTextShare> const registerNativeTextShare{"NativeTextShare"};
}
