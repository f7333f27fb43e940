#pragma once
#include "engine/Component.h"
#include "engine/Field.h"
#include "engine/Routine.h"

namespace Brenvik::Dalmora {

// The overlay over a request. It keeps presses away at once, but is seen only after a moment, so that quick answers do
// not flash it.
class LoadingUI final : public Component {
public:
    void OnLoadingImmediately();

    void OnEnable() override { StartRoutine(ShowLater()); }
    void OnDisable() override { _panel->SetActive(false); }
    void Update() override;

private:
    Routine ShowLater();

    Field<SceneObject> _panel{this, "_panel"}, _spinner{this, "_spinner"};
    Setting<float> _delayTime{this, "delayTime", 0.5f};
};

}
