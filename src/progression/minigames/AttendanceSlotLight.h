#pragma once
#include "engine/Field.h"
#include "engine/Tween.h"

namespace Brenvik::Dalmora {

// A lamp on a machine's frame. It pulses, after a start of its own so that the light runs along its neighbours.
class AttendanceSlotLight final : public Component {
public:
    void BasicEffect() { SetSpeed(1); }
    void SlowEffect() { SetSpeed(2); }
    void SpeedEffect() { SetSpeed(4); }

    void OnEnable() override;
    void OnDisable() override;

private:
    void SetSpeed(float speed);
    void Pulse();

    Field<SceneObject> _on{this, "_on"};
    Setting<float> delayTime{this, "delay", 0.4f}, totalDelayTime{this, "pause", 0.8f};
    Tween _movement;
    float _speed = 1;
};

}
