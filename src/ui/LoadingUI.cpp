#include "ui/LoadingUI.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<LoadingUI> const registerLoadingUI{"LoadingUI"};

void LoadingUI::OnLoadingImmediately()
{
    Object().SetActive(true);
    _panel->SetActive(true);
}

Routine LoadingUI::ShowLater()
{
    if (_delayTime > 0)
        co_await Seconds{_delayTime};
    _panel->SetActive(true);
}

}
