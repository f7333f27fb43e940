/*
 * Offers free functions over the game's shared chance. Whole numbers go through the overload with
 * two bounds, which checks them before EngineRandom draws.
 */
#include "foundation_ext/random/Randomizer.h"
#include "foundation/Errors.h"
#include "foundation_ext/random/EngineRandom.h"
#include <limits>

namespace G::Util {

int Randomizer::Next() { return Next(std::numeric_limits<int>::max()); }

int Randomizer::Next(int max)
{
    // Checked here so that the error names max; the call below would blame min.
    if (max < 0)
        throw Orvo::ArgumentOutOfRangeError("the bound lies below 0", "max", max);
    return Next(0, max);
}

int Randomizer::Next(int min, int max)
{
    // EngineRandom would quietly return min for reversed bounds. Equal bounds pass and give min.
    if (min > max)
        throw Orvo::ArgumentOutOfRangeError("the lower bound lies above the upper one", "min", min);
    return Orvo::EngineRandom::Instance().Next(min, max);
}

double Randomizer::NextDouble() { return Orvo::EngineRandom::Instance().NextDouble(); }

void Randomizer::NextBytes(std::span<std::uint8_t> buffer)
{
    for (auto& byte : buffer)
        byte = static_cast<std::uint8_t>(Chance::Below(256));
}

}
