/*
 * Makes a lamp pulse in an endless loop after a first delay, at a speed that can change while it
 * runs.
 */
#include "progression/minigames/AttendanceSlotLight.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<AttendanceSlotLight> const registerAttendanceSlotLight{"AttendanceSlotLight"};

void AttendanceSlotLight::OnEnable()
{
    _movement = Tween::Delay(this, delayTime).Then(this, [this] { Pulse(); });
    SetSpeed(1);
}

void AttendanceSlotLight::OnDisable()
{
    _movement.Kill();
    _on->scale = {1, 1, 1};
}

void AttendanceSlotLight::Pulse()
{
    _movement = Tween::Sequence()
                    .Wait(totalDelayTime)
                    .Append(Tween::Scale(_on, 1.5f, 0.2f).Ease(Easing::Linear))
                    .Append(Tween::Scale(_on, 1, 0.2f).Ease(Easing::Linear))
                    .Loop(Endless);
    // The new tween has its own time scale, so a speed set during the first delay has to be
    // carried over.
    SetSpeed(_speed);
}

void AttendanceSlotLight::SetSpeed(float speed)
{
    _speed = speed;
    _movement.SetTimeScale(speed);
}

}
