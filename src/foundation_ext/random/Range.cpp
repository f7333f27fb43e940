/*
 * Keeps the bounds of ranges in order and offers free functions that test, interpolate and draw
 * within them. The functions need only the IRange interface, so they work for other ranges too.
 */
#include "foundation_ext/random/Range.h"
#include "foundation/Utils.h"
#include "foundation_ext/random/EngineRandom.h"
#include <algorithm>
#include <cmath>

namespace Orvo {

void Range::Set(float begin, float end)
{
    if (begin > end)
        throw ArgumentOutOfRangeError("begin은 end보다 작거나 같아야 합니다.", "begin", begin);
    _begin = begin;
    _end = end;
}

RangeSliderAttribute::RangeSliderAttribute(float min, float max, bool wholeNumbers)
    : _min(min)
    , _max(max)
    , _wholeNumbers(wholeNumbers)
{
    // Finiteness comes first, since a NaN would pass the comparison of min with max below.
    if (!std::isfinite(min))
        throw ArgumentError("유효한 값이 아닙니다.", "min");
    if (!std::isfinite(max))
        throw ArgumentError("유효한 값이 아닙니다.", "max");
    if (min > max)
        throw ArgumentOutOfRangeError("min은 end보다 작거나 같아야 합니다.", "min", min);
}

namespace IRangeExtensionMethods {

bool Contains(const IRange& range, float value) { return range.Begin() <= value && value <= range.End(); }
float Lerp(const IRange& range, float t) { return LerpUnclamped(range, std::clamp(t, 0.f, 1.f)); }
// From 2 to 6, a t of 1.5 gives 8, where Lerp stops at 6.
float LerpUnclamped(const IRange& range, float t) { return range.Begin() + (range.End() - range.Begin()) * t; }

float LerpAngle(const IRange& range, float t)
{
    // The result can leave the range: from 10 to 350 the shorter way is -20, so half of it leads
    // to 0.
    return range.Begin() + Utils::NormalizeAngle(range.End() - range.Begin()) * std::clamp(t, 0.f, 1.f);
}

float GetRandomValue(const IRange& range, IRandom* random)
{
    // Makes no draw, so the source of chance does not move on.
    if (range.Length() == 0)
        return range.Begin();
    return (random ? *random : EngineRandom::Instance()).NextSingle(range.Begin(), range.End());
}

}

}
