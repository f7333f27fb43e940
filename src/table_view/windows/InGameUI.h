#pragma once
#include "account_view/ChatButton.h"
#include "engine/Watch.h"
#include "table/BaseGameSlot.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

// The window around a Teen Patti table. It is never on the window stack: its main slot shows it with a table, and hides
// it.
class InGameUI final : public UIWindow, public TableWindow {
public:
    BaseGameSlot* MainGameSlot() override;

    void Start() override; // nothing closes it
    void OnEnable() override;
    void OnDisable() override { disposalbles.Clear(); }

private:
    Field<BaseGameSlot> _mainGameSlot{this, "_mainGameSlot"};
    Field<ChatButton> _chatButton{this, "_chatButton"};
    Field<SceneObject> _missionNew{this, "_missionNew"}; // a mission's reward waits
    OptionalField<SceneObject> _multiPanel{this, "_multiPanel"}; // while several tables are played
    bool _isSlotFree = false;
    WatchGroup disposalbles;
};

}
