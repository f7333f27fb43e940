/*
 * Draws numbers from one generator that all calls share, seeded at its first use.
 */
#include "engine/Random.h"
#include <algorithm>
#include <cstdint>

std::mt19937& Random::Source()
{
    static std::mt19937 source{std::random_device{}()};
    return source;
}

int Random::Between(int low, int end)
{
    if (low == end)
        return low;
    // The last value that can come, on either side: Between(5, 2) has 3 here and gives 3, 4 or 5.
    std::int64_t const last = std::int64_t{end} + (low < end ? -1 : 1);
    std::uniform_int_distribution<std::int64_t> any{
        std::min<std::int64_t>(low, last), std::max<std::int64_t>(low, last)};
    return static_cast<int>(any(Source()));
}

double Random::Part() { return static_cast<double>(Source()()) / static_cast<double>(std::mt19937::max()); }
