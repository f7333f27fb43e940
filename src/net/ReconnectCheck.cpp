#include "net/ReconnectCheck.h"
#include "data/PlayerPrefsManager.h"
#include "engine/Application.h"
#include "engine/Layout.h"
#include "engine/Scenes.h"
#include "net/LongWait.h"
#include "net/Notice.h"
#include "net/ReconnectManager.h"
#include "ui/UIManager.h"

static Registered<ReconnectCheck> const registerReconnectCheck{"ReconnectCheck"};

static constexpr double secondsToGiveUp = 30;

Routine ReconnectCheck::GiveUpAfterAWhile()
{
    for (double waited = 0; waited < secondsToGiveUp;) {
        co_await NextFrame{};
        if (!LongWait::Any() && !ReconnectManager::IsReconnecting())
            waited += Application::Current().FrameSeconds();
    }
    GiveUp();
}

void ReconnectCheck::GiveUp()
{
    CloseOverlay();
    ShowNotice(110032, this, [] {
        PlayerPrefsManager::Instance().logOut = true;
        Brenvik::Dalmora::UIManager::Instance().CloseUI(true);
        Scenes::Load("01.Title");
    });
}
