/*
 * Turns the part of time that has passed into the part of a movement that is done. Only the
 * slow-beginning curves are written out; Ease picks one from its table, mirrors it for Out, and
 * joins two half-sized copies for InOut. Nothing is kept between calls.
 */
#include "engine/Easing.h"
#include <cmath>
#include <numbers>

static constexpr float pi = std::numbers::pi_v<float>;

static float InSine(float t) { return 1 - std::cos(t * pi / 2); }
static float InQuad(float t) { return t * t; }
static float InCubic(float t) { return t * t * t; }
static float InQuart(float t) { return t * t * t * t; }
static float InQuint(float t) { return t * t * t * t * t; }
// The formula alone would start at 2^-10, about 0.001, so the start is set to exactly 0.
static float InExpo(float t) { return t <= 0 ? 0 : std::exp2(10 * (t - 1)); }
static float InCirc(float t) { return 1 - std::sqrt(1 - t * t); }

template <int Thousandth> // of the usual overshoot
static float InBack(float t)
{
    constexpr float overshoot = 1.70158f * Thousandth / 1000;
    return t * t * ((overshoot + 1) * t - overshoot);
}

template <int Percent> // of the time that one swing takes
static float InElastic(float t)
{
    constexpr float swing = Percent / 100.f;
    // At t = 1 the sine's argument is -pi/2 whatever the swing, so the curve ends at exactly 1.
    return -InExpo(t) * std::sin((t - 1 - swing / 4) * 2 * pi / swing);
}

static float InBounce(float t)
{
    constexpr float strength = 7.5625f, width = 2.75f;
    struct {
        float until, centre, low;
    } const hops[] = {{1, 0, 0}, {2, 1.5f, 0.75f}, {2.5f, 2.25f, 0.9375f}, {width, 2.625f, 0.984375f}};
    float const left = 1 - t;
    for (auto [until, centre, low] : hops)
        if (left < until / width)
            return 1 - low - strength * (left - centre / width) * (left - centre / width);
    // Reached at t = 0, where left is 1 and not below the last limit.
    return 0;
}

float Ease(Easing easing, float t)
{
    using Curve = float (*)(float);
    // The rows must keep the order of the enumeration, three easings to a row: OutQuad has index
    // 4, so row 1 and remainder 1, which is InQuad mirrored.
    struct {
        Curve alone, halved; // the second where it fills half of the time, one way and then the other
    } static constexpr curves[] = {{InSine, InSine}, {InQuad, InQuad}, {InCubic, InCubic}, {InQuart, InQuart},
        {InQuint, InQuint}, {InExpo, InExpo}, {InCirc, InCirc}, {InBack<1000>, InBack<1525>},
        {InElastic<30>, InElastic<45>}, {InBounce, InBounce}};
    if (easing == Easing::Linear)
        return t;
    int const index = static_cast<int>(easing) - static_cast<int>(Easing::InSine);
    auto const [alone, halved] = curves[index / 3];
    switch (index % 3) {
    case 0:
        return alone(t);
    case 1:
        return 1 - alone(1 - t);
    default:
        // InOutQuad at t = 0.75 takes 1 - 0.5 * 0.5 / 2 = 0.875.
        return t < 0.5f ? halved(2 * t) / 2 : 1 - halved(2 - 2 * t) / 2;
    }
}
