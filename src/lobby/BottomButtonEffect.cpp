#include "engine/Component.h"
#include "engine/input/Input.h"
#include "engine/Layout.h"
#include "engine/Tween.h"

namespace Brenvik::Dalmora {

namespace {
// Draws attention to a button now and then: what stands on it comes up for a moment.
class BottomButtonEffect final : public Component {
    void Awake() override
    {
        auto const to = [this](float y) { return Tween::PositionY(&Object(), y, 0.3f).Ease(Easing::OutExpo); };
        sequence = Tween::Sequence().Wait(10).Append(to(-27)).Wait(3).Append(to(-85)).Loop(Endless);
    }
    void Update() override { Input::Current().IsLeftAlone() ? sequence.Pause() : sequence.Play(); }
    void OnDisable() override { sequence.Pause(); }

    Tween sequence;
};
}
static Registered<BottomButtonEffect> const registerBottomButtonEffect{"BottomButtonEffect"};

}
