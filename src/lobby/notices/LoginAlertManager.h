#pragma once
#include "engine/controls/Text.h"
#include "engine/Routine.h"
#include "foundation/SceneSingleton.h"
#include <deque>

namespace Brenvik::Dalmora {

// Tells which friend has just logged in, one at a time, beside the friend button of the screen in front.
class LoginAlertManager final : public Orvo::SceneSingleton<LoginAlertManager> {
public:
    bool IsGlobal() const override { return false; }
    void Awake() override;

    void AddLogin(std::int64_t friendUserUId);
    void SetTransform(Ref<SceneObject> anchor) { parentTransform = anchor; } // the last screen that was shown

private:
    Routine ShowToasts();

    Field<SceneObject> _messageBox{this, "_messageBox"};
    Field<Text> _friendName{this, "_friendName"};
    Ref<SceneObject> parentTransform;
    std::deque<std::int64_t> loginFriend;
    RoutineHandle _toasts;
};

}
