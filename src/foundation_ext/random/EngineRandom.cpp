/*
 * Serves random draws from the engine's Chance through one shared instance, fitting its results to
 * the bounds that IRandom promises.
 */
#include "foundation_ext/random/EngineRandom.h"
#include "engine/Chance.h"

namespace Orvo {

EngineRandom& EngineRandom::Instance()
{
    static EngineRandom instance;
    return instance;
}

int EngineRandom::Next(int minInclusive, int maxExclusive)
{
    if (minInclusive >= maxExclusive) // there is nothing between them
        return minInclusive;
    // The excluded bound is lowered by one: Next(0, 6) asks for 0 to 5.
    return Chance::Whole(minInclusive, maxExclusive - 1);
}

float EngineRandom::NextSingle(float minInclusive, float maxInclusive)
{
    return Chance::Between(minInclusive, maxInclusive);
}

// Even a draw of 1 comes out as 1 - 2^-32, still below 1.
double EngineRandom::NextDouble() { return Chance::Part() * (4294967295. / 4294967296.); }

double EngineRandom::NextDouble(double minInclusive, double maxInclusive)
{
    return (maxInclusive - minInclusive) * Chance::Part() + minInclusive;
}

}
