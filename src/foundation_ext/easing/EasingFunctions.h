/*
 * Offers the engine's easings as plain functions of time, start, change and duration. Eased does
 * the work for one curve fixed at compile time; the constants give its instances names, and
 * GetFunction picks one at run time from an EasingFunctionType. Since that choice goes by number,
 * the enum and the engine's Easing have to keep the same order.
 */
#pragma once
#include "engine/Easing.h"

namespace Orvo {

// In the order of the engine's easings.
enum class EasingFunctionType {
    // Has to stay the first, at 0, because the lookup table starts counting there.
    Linear,
    SineIn,
    SineOut,
    SineInOut,
    QuadIn,
    QuadOut,
    QuadInOut,
    CubicIn,
    CubicOut,
    CubicInOut,
    QuartIn,
    QuartOut,
    QuartInOut,
    QuintIn,
    QuintOut,
    QuintInOut,
    ExpoIn,
    ExpoOut,
    ExpoInOut,
    CircIn,
    CircOut,
    CircInOut,
    BackIn,
    BackOut,
    BackInOut,
    ElasticIn,
    ElasticOut,
    ElasticInOut,
    BounceIn,
    BounceOut,
    // Has to stay the last: its number sets the size of the lookup table, and an entry after it
    // would be refused as invalid.
    BounceInOut,
};

// The value at the time t of a movement from b to b + c that takes the time d.
using EasingFunctionDelegate = float (*)(float t, float b, float c, float d);

namespace EasingFunctions {

// The curve is a template argument so that each instance fits the plain function pointer, which
// can carry no state. With the linear curve, t = 1, b = 10, c = 20 and d = 4 give 10 + 20 * 0.25 =
// 15.
template <Easing Curve>
float Eased(float t, float b, float c, float d)
{
    // Before the start the value stays at b; this also answers t = 0 when d is 0.
    if (t <= 0)
        return b;
    // The end is returned as exactly b + c, without asking the curve. Testing t >= d first also
    // keeps a d of 0 from ever being divided by.
    return t >= d ? b + c : b + c * Ease(Curve, t / d);
}

// The words are the other way round from the engine's: SineIn here is InSine there. Each constant
// has to be paired by hand.
constexpr EasingFunctionDelegate Linear = Eased<Easing::Linear>;
constexpr EasingFunctionDelegate SineIn = Eased<Easing::InSine>;
constexpr EasingFunctionDelegate SineOut = Eased<Easing::OutSine>;
constexpr EasingFunctionDelegate SineInOut = Eased<Easing::InOutSine>;
constexpr EasingFunctionDelegate QuadIn = Eased<Easing::InQuad>;
constexpr EasingFunctionDelegate QuadOut = Eased<Easing::OutQuad>;
constexpr EasingFunctionDelegate QuadInOut = Eased<Easing::InOutQuad>;
constexpr EasingFunctionDelegate CubicIn = Eased<Easing::InCubic>;
constexpr EasingFunctionDelegate CubicOut = Eased<Easing::OutCubic>;
constexpr EasingFunctionDelegate CubicInOut = Eased<Easing::InOutCubic>;
constexpr EasingFunctionDelegate QuartIn = Eased<Easing::InQuart>;
constexpr EasingFunctionDelegate QuartOut = Eased<Easing::OutQuart>;
constexpr EasingFunctionDelegate QuartInOut = Eased<Easing::InOutQuart>;
constexpr EasingFunctionDelegate QuintIn = Eased<Easing::InQuint>;
constexpr EasingFunctionDelegate QuintOut = Eased<Easing::OutQuint>;
constexpr EasingFunctionDelegate QuintInOut = Eased<Easing::InOutQuint>;
constexpr EasingFunctionDelegate ExpoIn = Eased<Easing::InExpo>;
constexpr EasingFunctionDelegate ExpoOut = Eased<Easing::OutExpo>;
constexpr EasingFunctionDelegate ExpoInOut = Eased<Easing::InOutExpo>;
constexpr EasingFunctionDelegate CircIn = Eased<Easing::InCirc>;
constexpr EasingFunctionDelegate CircOut = Eased<Easing::OutCirc>;
constexpr EasingFunctionDelegate CircInOut = Eased<Easing::InOutCirc>;
constexpr EasingFunctionDelegate BackIn = Eased<Easing::InBack>;
constexpr EasingFunctionDelegate BackOut = Eased<Easing::OutBack>;
constexpr EasingFunctionDelegate BackInOut = Eased<Easing::InOutBack>;
constexpr EasingFunctionDelegate ElasticIn = Eased<Easing::InElastic>;
constexpr EasingFunctionDelegate ElasticOut = Eased<Easing::OutElastic>;
constexpr EasingFunctionDelegate ElasticInOut = Eased<Easing::InOutElastic>;
constexpr EasingFunctionDelegate BounceIn = Eased<Easing::InBounce>;
constexpr EasingFunctionDelegate BounceOut = Eased<Easing::OutBounce>;
constexpr EasingFunctionDelegate BounceInOut = Eased<Easing::InOutBounce>;

}

namespace EasingFunctionsExtentions {

// Throws ArgumentError for a number outside the enum.
EasingFunctionDelegate GetFunction(EasingFunctionType type);

}

}
