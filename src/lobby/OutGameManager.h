#pragma once
#include "engine/Routine.h"
#include "foundation/SceneSingleton.h"
#include "lobby/QuitEventInfo.h"
#include "ui/eGameUI.h"
#include <deque>

namespace Brenvik::Dalmora {

// For the mascot: the lobby has shown all its pop-ups, so a gift that waits can come.
struct PopUpsDone { };

// The lobby's manager. What the lobby has to show by itself waits in a queue: one window opens, and the next when that
// is closed. A window that this client does not have is left out.
class OutGameManager final : public Orvo::SceneSingleton<OutGameManager> {
public:
    bool IsGlobal() const override { return false; }

    void AddEvent(); // the lobby is idle: fills the queue anew and opens its first window
    void CheckEvent(); // opens the next window
    void CheckLeagueReward(); // a result has come while the lobby is idle
    void OpenWhenFree(std::function<void()> open); // a window that comes late, and must not lie over anything else
    int eventCount() const { return static_cast<int>(uIWindows.size()); }

    // The next of the banners that have arrived, in turn; none before the first one has.
    const QuitEventInfo* GetQuitEventInfo();

    void Awake() override;
    void OnEnable() override;
    void OnDisable() override;
    void Start() override;

    // While one lives, a return to the lobby opens no pop-ups, for the player is only passing through.
    class PassingThrough {
    public:
        PassingThrough() { Instance()._isPassedThrough = true; }
        ~PassingThrough() { Instance()._isPassedThrough = false; }
        PassingThrough(const PassingThrough&) = delete;
    };

private:
    bool _isPassedThrough = true; // until the lobby stands
    struct PopUp {
        eGameUI window;
        std::function<void()> open;
    };

    void AddEvents();
    void AddTutorialGift();
    void Enqueue(eGameUI window);
    template <class Data>
    void Enqueue(const Data& data);
    bool IsQueued(eGameUI window) const;
    Routine DownloadBanners();

    bool boardListCheck = false; // the notice board has had its turn in this scene
    std::deque<PopUp> uIWindows;
    std::deque<std::function<void()>> _late; // stays when the queue is filled anew
    std::size_t currentIndex = 0;
    std::vector<QuitEventInfo> quiteEventInfoList;
};

}
