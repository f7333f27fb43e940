#pragma once
#include "engine/controls/Text.h"
#include "engine/Watch.h"
#include "foundation/SceneSingleton.h"

namespace Brenvik::Dalmora {

// A short notice over everything else. A new one takes the place of the one before.
class ToastManager final : public Orvo::SceneSingleton<ToastManager> {
public:
    bool IsGlobal() const override { return true; }

    void ShowToast(const std::string& message, float duration); // seconds
    void CancelToast();

private:
    Field<SceneObject> _toast{this, "_toast"};
    Field<Text> _message{this, "_message"};
    WatchGroup _end;
};

}
