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

static Ref<Graphic> GraphicOf(const OptionalField<Graphic>& given, const Component& effect)
{
    return given ? Ref<Graphic>{given} : effect.Object().Get<Graphic>();
}

static Tween FadeTo(Ref<Graphic> graphic, float alpha, float seconds)
{
    return Tween::To<float>(
        graphic, [graphic] { return graphic->colour->a; }, [graphic](float now) { graphic->SetAlpha(now); }, alpha,
        seconds);
}

void BlinkEffect::OnEnable()
{
    auto const graphic = GraphicOf(_graphic, *this);
    graphic->colour = Colour{};
    _blinking = FadeTo(graphic, 0, durationTime).Ease(EaseType).Loop(Endless, Loops::BackAndForth);
}

void DirectBlinkEffect::OnEnable()
{
    GraphicOf(_graphic, *this)->SetAlpha(0);
    Flash(_delayTime, 1);
    _blinking.Then(this, [this] { Flash(_totalDelayTime, Endless); });
}

void DirectBlinkEffect::Flash(float pause, int times)
{
    auto const graphic = GraphicOf(_graphic, *this);
    _blinking = Tween::Sequence()
                    .Wait(pause)
                    .Append(FadeTo(graphic, 1, 0.1f))
                    .Wait(0.2f)
                    .Append(FadeTo(graphic, 0, 0.1f))
                    .Loop(times);
}

void OnImageEffect::OnEnable()
{
    sequence = Tween::Sequence()
                   .Wait(_delayTime)
                   .Append(Tween::Scale(&Object(), 1.5f, 1))
                   .Join(FadeTo(_graphic, 0, 1))
                   .Loop(Endless);
}

void OnImageEffect::OnDisable()
{
    sequence.Rewind();
    sequence.Kill();
}

}
