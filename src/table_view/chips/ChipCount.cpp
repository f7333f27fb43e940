/*
 * Picks one chip value from a sorted row and counts how often it fits into the amount.
 */
#include "table_view/chips/ChipCount.h"
#include "data/GameDefine.h"
#include <algorithm>

namespace Brenvik::Dalmora {

ChipCount ChipCount::Of(std::int64_t amount, std::int64_t key, int steps)
{
    auto const& values = GameDefine::chipValue;
    auto const above = std::ranges::upper_bound(values, key) - values.begin();
    if (above == 0 || above == std::ssize(values))
        return {};
    // In a row of 1, 5, 10, 50, key 10 gives above = 3, and 2 steps down lead to 5.
    auto const value = values[std::size_t(std::max<std::ptrdiff_t>(above - steps, 0))];
    auto const count = amount / value;
    return {value, count > highest ? highest - 1 : int(std::max<std::int64_t>(count, 0))};
}

}
