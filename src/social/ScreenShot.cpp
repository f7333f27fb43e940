/*
 * Takes a picture in LateUpdate when grab is set, posts it through SocialNetwork and logs the
 * answer.
 */
#include "social/ScreenShot.h"
#include "engine/device/SocialNetwork.h"
#include "engine/draw/ScreenPicture.h"
#include "engine/Layout.h"
#include "foundation/logging/Debug.h"

namespace Brenvik::Dalmora {

static Registered<ScreenShot> const registerScreenShot{"ScreenShot"};

void ScreenShot::LateUpdate()
{
    // Reading the request also clears it, so setting grab several times before this point still
    // gives one picture.
    if (!std::exchange(grab, false))
        return;
    SocialNetwork::Instance().PostPhoto(TakeScreenPicture(), "itsadisaster.png", this,
        [](SocialNetwork::Result, const std::string& text) { Debug::Log("The photo: " + text); });
}

}
