#include "net/ReconnectCheck.h"
#include "engine/Application.h"
#include "engine/Layout.h"
#include "net/LongWait.h"
#include "net/ReconnectManager.h"
#include "ui/TellPlayer.h"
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
    TellPlayer(110032, this, [] {
        Brenvik::Dalmora::UIManager::Instance().CloseUI(true);
        ReconnectManager::Instance().DisconnectionLogOut();
    });
}
