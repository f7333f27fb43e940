#pragma once
#include <cstdint>

namespace Brenvik::Dalmora {

// A pile of equal chips.
struct ChipCount {
    std::int64_t value = 0; // of each
    int count = 0;

    static constexpr int highest = 13;

    // How an amount is shown by chips of one value, which `key` decides: the chip so many steps of the row of chips
    // above it, counted down. Nothing where there is no such chip.
    static ChipCount Of(std::int64_t amount, std::int64_t key, int steps);
};

}
