#pragma once
#include "foundation_ext/random/IRandom.h"

namespace Orvo {

// A small and fast generator: the same seed gives the same draws.
class SimpleRandom : public RandomBase {
public:
    SimpleRandom(); // seeded by the system
    explicit SimpleRandom(int seed) { InitWithSeed(seed); }

    void InitWithSeed(int seed);
    int Seed() const { return static_cast<int>(_x); } // changes with every draw
    void SetSeed(int seed) { InitWithSeed(seed); }

    std::uint32_t Sample();
    using RandomBase::NextDouble;
    double NextDouble() override;
    double NextDouble(double minInclusive, double maxInclusive) override;

private:
    std::uint32_t _x, _y, _z, _w;
};

}
