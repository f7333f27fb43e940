/*
 * Hands out the main slot of a table window and keeps a few signs on that window in step with
 * values held elsewhere. The watches start in OnEnable and are cleared in OnDisable, so none are
 * left over when the window is shown again.
 */
#include "table_view/windows/InGameUI.h"
#include "data/PlayerPrefsManager.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "net/PlayerDataManager.h"
#include "ui/AppEvent.h"

namespace Brenvik::Dalmora {

static Registered<InGameUI> const registerInGameUI{"InGameUI"};

// The table itself stands in the middle of the scene, and does not move with the window.
BaseGameSlot* InGameUI::MainGameSlot()
{
    // The first call finds false and moves the slot into the scene; later calls find true and just
    // return it.
    if (!std::exchange(_isSlotFree, true)) {
        _mainGameSlot->Object().SetParent(Application::Current().Scene());
        _mainGameSlot->ShowWithTable(Object());
    }
    return &*_mainGameSlot;
}

void InGameUI::Start() { Announce(AppEvent{"game_first"}); }

void InGameUI::OnEnable()
{
    disposalbles.Watch(
        [this] { return _mainGameSlot->oder; }, [this](int order) { _chatButton->SetMultiOder(order); });
    disposalbles.Watch([] { return PlayerDataManager::Instance().isMissionComplete; },
        [this](bool isComplete) { _missionNew->SetActive(isComplete); });
    // A layout may lack this panel, and then nothing is watched for it.
    if (_multiPanel)
        disposalbles.Watch([] { return PlayerPrefsManager::Instance().isPlayMulti; },
            [this](bool isMulti) { _multiPanel->SetActive(isMulti); });
}

}
