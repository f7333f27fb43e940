#include "lobby/LeaveUI.h"
#include "engine/device/Device.h"
#include "lobby/OutGameManager.h"

namespace Brenvik::Dalmora {

void LeaveUI::Start()
{
    UIWindow::Start();
    _yesButton->OnClick(this, [this] {
        _yesButton->SetInteractable(false); // one press is enough
        Leave();
    });
}

void LeaveUI::Show()
{
    ShowBanner();
    _yesButton->SetInteractable(true);
    UIWindow::Show();
}

void LeaveUI::ShowBanner()
{
    _eventButton->RemoveAll();
    auto const banner = OutGameManager::HasInstance() ? OutGameManager::Instance().GetQuitEventInfo() : nullptr;
    _eventButton->Object().SetActive(banner != nullptr);
    if (!banner)
        return;
    _eventImage->sprite = banner->sprite;
    if (!banner->url.empty())
        _eventButton->OnClick(this, [url = banner->url] { Device::Instance().OpenAddress(url); });
}

}
