/*
 * Turns the spinner and shows the panel either after the delay or, on demand, at once.
 */
#include "ui/LoadingUI.h"
#include "engine/Application.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<LoadingUI> const registerLoadingUI{"LoadingUI"};

void LoadingUI::OnLoadingImmediately()
{
    Object().SetActive(true);
    _panel->SetActive(true);
}

// Scaled by the frame's time, so the speed is 270 a second at any frame rate.
void LoadingUI::Update() { _spinner->rotation.z -= 270 * static_cast<float>(Application::Current().FrameSeconds()); }

Routine LoadingUI::ShowLater()
{
    if (_delayTime > 0)
        co_await Seconds{_delayTime};
    _panel->SetActive(true);
}

}
