#pragma once
#include <cstdint>

namespace Brenvik::Dalmora {

// A bet of the user's own has earned points by a buff.
struct BoostedPoints {
    std::int64_t points;
};

}
