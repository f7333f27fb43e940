#pragma once
#include <cstdint>

namespace Brenvik::Dalmora {

// How far the raise dial turns from the amount it was set to: some steps down and some up.
struct DialRange {
    struct Amounts {
        std::int64_t balance, current, least, boot;
    };
    static DialRange For(const Amounts& amounts, std::int64_t whole); // `whole`: one point

    int down = 0, up = 0;
    std::int64_t step = 0;

    int Bricks() const { return down + up + 1; }
};

}
