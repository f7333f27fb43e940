#include "ui/effects/BlinkEffect.h"
#include "engine/Layout.h"

void ReadValue(std::string_view text, Easing& value)
{
    ReadWord(text,
        {{"linear", Easing::Linear}, {"default", Easing::Default}, {"sine", Easing::InOutSine},
            {"back", Easing::OutBack}},
        value);
}

namespace Brenvik::Dalmora {

static Registered<BlinkEffect> const registerBlinkEffect{"BlinkEffect"};
static Registered<DirectBlinkEffect> const registerDirectBlinkEffect{"DirectBlinkEffect"};
static Registered<OnImageEffect> const registerOnImageEffect{"OnImageEffect"};

void BlinkEffect::OnEnable()
{
    _graphic->colour = Colour{};
    _blinking = _graphic->FadeTo(0, durationTime).Ease(EaseType).Loop(Endless, Loops::BackAndForth);
}

// Each change of the picture costs a whole frame.
void BlinkEffect::Update()
{
    if (Object().isCovered)
        _blinking.Pause();
    else
        _blinking.Play();
}

void DirectBlinkEffect::OnEnable()
{
    _graphic->SetAlpha(0);
    Flash(_delayTime, 1);
    _blinking.Then(this, [this] { Flash(_totalDelayTime, Endless); });
}

void DirectBlinkEffect::Flash(float pause, int times)
{
    _blinking = Tween::Sequence()
                    .Wait(pause)
                    .Append(_graphic->FadeTo(1, 0.1f))
                    .Wait(0.2f)
                    .Append(_graphic->FadeTo(0, 0.1f))
                    .Loop(times);
}

void OnImageEffect::OnEnable()
{
    sequence = Tween::Sequence()
                   .Wait(_delayTime)
                   .Append(Tween::Scale(&Object(), 1.5f, 1))
                   .Join(_graphic->FadeTo(0, 1))
                   .Loop(Endless);
}

void OnImageEffect::OnDisable()
{
    sequence.Rewind();
    sequence.Kill();
}

}
