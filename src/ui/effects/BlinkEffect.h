#pragma once
#include "engine/controls/Graphic.h"
#include "engine/Tween.h"
#include "ui/NearField.h"

void ReadValue(std::string_view text, Easing& value); // linear, default, sine, back

namespace Brenvik::Dalmora {

// Fades between white and nothing for as long as it is shown: the graphic given, or the one beside it.
class BlinkEffect final : public Component {
public:
    void OnEnable() override;
    void Update() override;
    void OnDisable() override { _blinking.Kill(); }

private:
    NearField<Graphic> _graphic{this, "_graphic"};
    Setting<float> durationTime{this, "seconds", 0.5f};
    Setting<Easing> EaseType{this, "easing", Easing::Default};
    Tween _blinking;
};

// Flashes after a while, and then again and again.
class DirectBlinkEffect final : public Component {
public:
    void OnEnable() override;
    void OnDisable() override { _blinking.Kill(); }

private:
    void Flash(float pause, int times);

    NearField<Graphic> _graphic{this, "_graphic"};
    Setting<float> _delayTime{this, "delay"}, _totalDelayTime{this, "pause", 1};
    Tween _blinking;
};

// Grows and fades away, again and again.
class OnImageEffect final : public Component {
public:
    void OnEnable() override;
    void OnDisable() override;

private:
    NearField<Graphic> _graphic{this, "_graphic"};
    Setting<float> _delayTime{this, "delay", 1};
    Tween sequence;
};

}
