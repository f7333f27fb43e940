#pragma once
#include "foundation_ext/random/IRandom.h"

namespace Orvo {

class IRange {
public:
    virtual ~IRange() = default;
    virtual float Begin() const = 0;
    virtual float End() const = 0;
    virtual float Length() const = 0;
};

// From a begin to an end that never lies below it.
class Range : public IRange {
public:
    Range() = default;
    Range(float begin, float end) { Set(begin, end); }

    void Set(float begin, float end);
    float Begin() const override { return _begin; }
    float End() const override { return _end; }
    float Length() const override { return End() - Begin(); }

private:
    float _begin = 0, _end = 0;
};

// How an editor shows a range: as a slider between two bounds, in whole steps if wanted.
class RangeSliderAttribute {
public:
    RangeSliderAttribute(float min, float max, bool wholeNumbers = false);
    float Min() const { return _min; }
    float Max() const { return _max; }
    bool WholeNumbers() const { return _wholeNumbers; }

private:
    float _min, _max;
    bool _wholeNumbers;
};

namespace IRangeExtensionMethods {

bool Contains(const IRange& range, float value); // both ends included
float Lerp(const IRange& range, float t); // t counts from 0 to 1
float LerpUnclamped(const IRange& range, float t);
float LerpAngle(const IRange& range, float t); // in degrees, along the shorter way
float GetRandomValue(const IRange& range, IRandom* random = nullptr); // by itself from the chance that the game shares

}

}
