/*
 * Adds up the time during which tables play without the player looking on, and opens the
 * screensaver once it reaches the configured wait.
 */
#include "data/PlayerPrefsManager.h"
#include "data/tables/GameConfigTable.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

namespace {
// Opens the screensaver when tables have played on their own for a while. A touch does not begin the time anew.
class ScreenSaverTouch final : public Component {
    // Compared with a sum of frame times, so the value is in seconds.
    void Start() override { _wait = Table::GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_SCREENSAVERTIME); }

    static bool Counts()
    {
        auto const& windows = UIManager::Instance();
        auto const& device = PlayerPrefsManager::Instance();
        return device.isPlayMulti && device.onScreenSaver() && !AcUserInfo::Instance()._enterRoomDic.empty()
            && !windows.IsActiveSelf(eGameUI::ScreenSaver_UI) && !windows.IsInGamePlaying();
    }

    void Update() override
    {
        // Time outside these conditions is left out but does not reset the sum: with a wait of 60,
        // 40 seconds, a break and 20 more are enough.
        if (!Counts())
            return;
        totalTime += static_cast<float>(Application::Current().FrameSeconds());
        if (totalTime < _wait)
            return;
        // The next wait has to begin from nothing once the screensaver has gone.
        totalTime = 0;
        UIManager::Instance().AllCloseUI();
        UIManager::Instance().OpenUI(eGameUI::ScreenSaver_UI);
    }

    float totalTime = 0, _wait = 0;
};
}
static Registered<ScreenSaverTouch> const registerScreenSaverTouch{"ScreenSaverTouch"};

}
