#include "engine/Easing.h"
#include <cmath>
#include <numbers>

static float InBack(float t)
{
    constexpr float overshoot = 1.70158f;
    return t * t * ((overshoot + 1) * t - overshoot);
}

static float InOutBack(float t)
{
    constexpr float overshoot = 1.70158f * 1.525f;
    if (t < 0.5f)
        return 2 * t * t * ((overshoot + 1) * 2 * t - overshoot);
    float const back = 2 * t - 2;
    return (back * back * ((overshoot + 1) * back + overshoot) + 2) / 2;
}

static float OutBounce(float t)
{
    constexpr float strength = 7.5625f, width = 2.75f;
    struct {
        float until, centre, low;
    } const hops[] = {{1, 0, 0}, {2, 1.5f, 0.75f}, {2.5f, 2.25f, 0.9375f}, {width, 2.625f, 0.984375f}};
    for (auto [until, centre, low] : hops)
        if (t < until / width)
            return strength * (t - centre / width) * (t - centre / width) + low;
    return 1;
}

static float InExpo(float t) { return t <= 0 ? 0 : std::exp2(10 * (t - 1)); }
static float InCirc(float t) { return 1 - std::sqrt(1 - t * t); }
static float InSine(float t) { return 1 - std::cos(t * std::numbers::pi_v<float> / 2); }
static float InQuad(float t) { return t * t; }

template <class In>
static float Out(In in, float t)
{
    return 1 - in(1 - t);
}
template <class In>
static float InOut(In in, float t)
{
    return t < 0.5f ? in(2 * t) / 2 : 1 - in(2 - 2 * t) / 2;
}

float Ease(Easing easing, float t)
{
    switch (easing) {
    case Easing::Linear:
        return t;
    case Easing::InQuad:
        return InQuad(t);
    case Easing::OutQuad:
        return Out(InQuad, t);
    case Easing::InOutQuad:
        return InOut(InQuad, t);
    case Easing::InSine:
        return InSine(t);
    case Easing::OutSine:
        return Out(InSine, t);
    case Easing::InOutSine:
        return InOut(InSine, t);
    case Easing::InCirc:
        return InCirc(t);
    case Easing::OutCirc:
        return Out(InCirc, t);
    case Easing::InExpo:
        return InExpo(t);
    case Easing::OutExpo:
        return Out(InExpo, t);
    case Easing::InOutExpo:
        return InOut(InExpo, t);
    case Easing::InBack:
        return InBack(t);
    case Easing::OutBack:
        return Out(InBack, t);
    case Easing::InOutBack:
        return InOutBack(t);
    case Easing::OutBounce:
        return OutBounce(t);
    }
    return t;
}
