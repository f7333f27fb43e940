#pragma once
#include "engine/controls/Button.h"
#include "engine/Routine.h"

namespace Brenvik::Dalmora {

// A button that does one thing at a press, and another when it is held down for a while.
class HoldButton final : public Component {
public:
    void OnHeld(Ref<const Living> owner, std::function<void()> run) { _held.Add(owner, std::move(run)); }

    void Start() override;

private:
    Routine Wait();

    Setting<float> _seconds{this, "holdSeconds", 2};
    Handlers<> _held;
    RoutineHandle _waiting;
};

}
