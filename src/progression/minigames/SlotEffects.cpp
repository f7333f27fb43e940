/*
 * Two effects that start when their object is shown and leave it in a settled state when it is
 * hidden: one blinks, the other shrinks into place.
 */
#include "engine/Layout.h"
#include "engine/Routine.h"
#include "engine/Tween.h"

namespace Brenvik::Dalmora {
namespace {

// Blinks for as long as it is shown.
class AttendanceBonusSlotLightEffect final : public Component {
    Field<SceneObject> _on{this, "_on"};
    Setting<float> delayTime{this, "delay"}; // the first dark time

    void OnEnable() override { StartRoutine(OnEffect(delayTime)); }
    void OnDisable() override { _on->SetActive(false); }

    Routine OnEffect(float time)
    {
        // The set delay counts for the first round only. After that it is 0.2 seconds lit and 0.4
        // dark, so lights shown together with different delays stay apart by that difference.
        for (;; time = 0.4f) {
            co_await Seconds(time);
            _on->SetActive(true);
            co_await Seconds(0.2f);
            _on->SetActive(false);
        }
    }
};

// Drops into its place when it is shown.
class AttendanceSlotResultEffect final : public Component {
    void OnEnable() override
    {
        Object().scale = {3, 3, 3};
        _drop = Tween::Scale(&Object(), 1, 0.2f).Ease(Easing::InOutBack);
    }
    // Hidden halfway, it would otherwise be left larger than its place.
    void OnDisable() override { _drop.Complete(); }

    Tween _drop;
};

Registered<AttendanceBonusSlotLightEffect> const registerBonusSlotLight{"AttendanceBonusSlotLightEffect"};
Registered<AttendanceSlotResultEffect> const registerSlotResultEffect{"AttendanceSlotResultEffect"};

}
}
