/*
 * Puts the engine's chance behind RandomBase, which derives the remaining draws from these
 * overrides.
 */
#pragma once
#include "foundation_ext/random/IRandom.h"

namespace Orvo {

// The chance that the whole game shares.
class EngineRandom : public RandomBase {
public:
    static EngineRandom& Instance();

    using RandomBase::Next;
    using RandomBase::NextDouble;
    using RandomBase::NextSingle;
    // Overrides hide the base's other overloads of the same name, hence the using lines above.
    int Next(int minInclusive, int maxExclusive) override;
    float NextSingle(float minInclusive, float maxInclusive) override;
    double NextDouble() override;
    double NextDouble(double minInclusive, double maxInclusive) override;
};

}
