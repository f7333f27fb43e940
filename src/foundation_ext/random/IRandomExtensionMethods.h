/*
 * Picks an element from a list or shuffles the list in place, with whatever IRandom the caller
 * passes.
 */
#pragma once
#include "foundation/Errors.h"
#include "foundation_ext/random/IRandom.h"
#include <iterator>
#include <utility>

namespace Orvo::IRandomExtensionMethods {

template <class List>
auto Choice(IRandom& random, const List& list)
{
    auto const count = std::distance(list.begin(), list.end());
    if (count == 0)
        throw InvalidOperationError("시퀀스가 비어있습니다.");
    /* Returns a copy, not a reference into the list. */
    return *std::next(list.begin(), random.Next(static_cast<int>(count)));
}

template <class List>
void Shuffle(IRandom& random, List& list)
{
    /* The partner is drawn from 0 to i, i included, so an element may stay where it is. Four
       elements take draws below 4, 3 and 2. */
    for (int i = static_cast<int>(std::size(list)) - 1; i >= 1; --i)
        std::swap(list[static_cast<std::size_t>(i)], list[static_cast<std::size_t>(random.Next(i + 1))]);
}

}
