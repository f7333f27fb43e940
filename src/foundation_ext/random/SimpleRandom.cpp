/*
 * A xorshift generator with four 32-bit words of state; each sample moves them along by one and
 * mixes the oldest with the newest.
 */
#include "foundation_ext/random/SimpleRandom.h"
#include <random>

namespace Orvo {

SimpleRandom::SimpleRandom() : SimpleRandom(static_cast<int>(std::random_device{}())) { }

void SimpleRandom::InitWithSeed(int seed)
{
    // Only this word depends on the seed. The others start above 0, since xorshift never leaves an
    // all-zero state.
    _x = static_cast<std::uint32_t>(seed) * 3575866506u;
    _y = 362436069;
    _z = 521288629;
    _w = 88675123;
}

std::uint32_t SimpleRandom::Sample()
{
    std::uint32_t const t = _x ^ _x << 11;
    _x = _y;
    _y = _z;
    _z = _w;
    return _w = _w ^ _w >> 19 ^ t ^ t >> 8;
}

double SimpleRandom::NextDouble() { return Sample() * (1 / 4294967296.); }

double SimpleRandom::NextDouble(double minInclusive, double maxInclusive)
{
    // Dividing by 2^32 - 1 lets the largest sample give exactly 1, so the maximum can be reached,
    // unlike in NextDouble() above.
    return (maxInclusive - minInclusive) * (Sample() * (1 / 4294967295.)) + minInclusive;
}

}
