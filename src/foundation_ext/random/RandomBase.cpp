/*
 * Derives the other draws from the two NextDouble overloads that a source has to supply. Shorter
 * overloads fill in a bound and call the fuller ones, so a source that overrides a draw between
 * bounds changes the shorter forms as well.
 */
#include "foundation_ext/random/IRandom.h"
#include <limits>

namespace Orvo {

int RandomBase::Next() { return Next(std::numeric_limits<int>::max()); }
int RandomBase::Next(int maxExclusive) { return Next(0, maxExclusive); }

// The product is cut before the minimum is added, so that negative numbers are as likely as others.
int RandomBase::Next(int minInclusive, int maxExclusive)
{
    // Needs 64 bits: from the lowest to the highest int the span is 4294967295, too much for an
    // int.
    auto const span = std::int64_t{maxExclusive} - minInclusive;
    return static_cast<int>(minInclusive + static_cast<std::int64_t>(NextDouble() * static_cast<double>(span)));
}

float RandomBase::NextSingle() { return static_cast<float>(NextDouble()); }
float RandomBase::NextSingle(float maxInclusive) { return NextSingle(0, maxInclusive); }
float RandomBase::NextSingle(float minInclusive, float maxInclusive)
{
    return static_cast<float>(NextDouble(double{minInclusive}, double{maxInclusive}));
}

double RandomBase::NextDouble(double maxInclusive) { return NextDouble(0, maxInclusive); }

void RandomBase::NextBytes(std::span<std::uint8_t> bytes)
{
    while (!bytes.empty()) {
        bool const isWhole = bytes.size() >= 4;
        // Six bytes take two draws, one for four bytes and one for the last two. Next() is never
        // negative and so has only 31 random bits, enough for a rest of at most three bytes.
        auto draw = static_cast<std::uint32_t>(
            isWhole ? Next(std::numeric_limits<int>::min(), std::numeric_limits<int>::max()) : Next());
        auto const group = bytes.first(isWhole ? 4 : bytes.size());
        for (auto& byte : group) {
            // Takes the lowest byte first; the shift then brings down the next one.
            byte = static_cast<std::uint8_t>(draw);
            draw >>= 8;
        }
        bytes = bytes.subspan(group.size());
    }
}

}
