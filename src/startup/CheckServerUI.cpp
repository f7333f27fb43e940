/*
 * Shows a server notice with an optional link button and counts how often it is closed. Init fills
 * and opens the window, ClickCloseButton either has TitleManager check the network again or quits.
 */
#include "startup/CheckServerUI.h"
#include "engine/device/Device.h"
#include "engine/Layout.h"
#include "startup/NoticeMarkup.h"
#include "startup/TitleManager.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<CheckServerUI> const registerCheckServerUI{"CheckServerUI"};

static constexpr int maxRetry = 3;

void CheckServerUI::Init(const std::string& msg)
{
    _message->SetText(TextOfTag(msg, "msg").value_or(msg));
    auto const link = LinkOf(msg);
    _goObject->SetActive(link.has_value());
    _goButton->RemoveAll();
    if (link)
        _goButton->OnClick(this, [link] { Device::Instance().OpenAddress(*link); });
    UIManager::Instance().OpenUI(*this);
}

void CheckServerUI::ClickCloseButton()
{
    // The count is raised before the test, so closes 1 and 2 check again and close 3 quits. Init
    // does not reset it.
    if (++retry >= maxRetry)
        return Application::Current().Quit();
    UIManager::Instance().AllCloseUI();
    TitleManager::Instance().CheckNetwork();
}

}
