#include "foundation_ext/random/EngineRandom.h"
#include "engine/Random.h"

namespace Orvo {

EngineRandom& EngineRandom::Instance()
{
    static EngineRandom instance;
    return instance;
}

int EngineRandom::Next(int minInclusive, int maxExclusive) { return Random::Between(minInclusive, maxExclusive); }

float EngineRandom::NextSingle(float minInclusive, float maxInclusive)
{
    return Random::Within(minInclusive, maxInclusive);
}

double EngineRandom::NextDouble() { return Random::Part() * (4294967295. / 4294967296.); }

double EngineRandom::NextDouble(double minInclusive, double maxInclusive)
{
    return (maxInclusive - minInclusive) * Random::Part() + minInclusive;
}

}
