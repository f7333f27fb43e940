/*
 * Counts the time for which the loading overlay has been shown and, after 30 seconds, tells the
 * player and logs out. The count begins with each enabling and stands still during a long wait or
 * a reconnection.
 */
#include "net/ReconnectCheck.h"
#include "engine/Application.h"
#include "engine/Layout.h"
#include "net/LongWait.h"
#include "net/ReconnectManager.h"
#include "ui/Overlay.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"

using Brenvik::Dalmora::UIManager;

static Registered<ReconnectCheck> const registerReconnectCheck{"ReconnectCheck"};

static constexpr double secondsToGiveUp = 30;

// Each request has its own time, so a new one begins it anew.
Routine ReconnectCheck::GiveUpAfterAWhile()
{
    int newest = 0;
    for (double waited = 0; waited < secondsToGiveUp;) {
        co_await NextFrame{};
        int const last = UIManager::Instance().LastWait();
        // Stores the latest number and compares the one before it: going from 4 to 5 sets the time
        // back to zero.
        if (std::exchange(newest, last) != last)
            waited = 0;
        if (!LongWait::Any() && !ReconnectManager::IsReconnecting())
            waited += Application::Current().FrameSeconds();
    }
    GiveUp();
}

void ReconnectCheck::GiveUp()
{
    LiftOverlays();
    TellPlayer(110032, this, [] {
        UIManager::Instance().CloseUI(true);
        ReconnectManager::Instance().DisconnectionLogOut();
    });
}
