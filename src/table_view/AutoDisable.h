#pragma once
#include "engine/Field.h"
#include "engine/Routine.h"

namespace Brenvik::Dalmora {

// An effect that ends by itself. Its particles start anew whenever it is shown, as all do.
class AutoDisable final : public Component {
public:
    void OnEnable() override;
    void OnDisable() override;

private:
    Routine End();
    void Hide();

    OptionalField<SceneObject> _parent{this, "_parent"}; // goes with it
    Setting<float> _fTotalTime{this, "totalTime", -1}; // -1: until somebody hides it
};

}
