#pragma once
#include <cstdint>
#include <span>

namespace Orvo {

// A source of chance. Whole numbers stay below their upper bound, the others may reach it; NextSingle() and
// NextDouble() lie between 0 and 1.
class IRandom {
public:
    virtual ~IRandom() = default;
    virtual int Next() = 0;
    virtual int Next(int maxExclusive) = 0;
    virtual int Next(int minInclusive, int maxExclusive) = 0;
    virtual float NextSingle() = 0;
    virtual float NextSingle(float maxInclusive) = 0;
    virtual float NextSingle(float minInclusive, float maxInclusive) = 0;
    virtual double NextDouble() = 0;
    virtual double NextDouble(double maxInclusive) = 0;
    virtual double NextDouble(double minInclusive, double maxInclusive) = 0;
    virtual void NextBytes(std::span<std::uint8_t> bytes) = 0;
};

// Makes every draw from the two that a source has to give: NextDouble(), always below 1, and the one between bounds.
class RandomBase : public IRandom {
public:
    int Next() override;
    int Next(int maxExclusive) override;
    int Next(int minInclusive, int maxExclusive) override;
    float NextSingle() override;
    float NextSingle(float maxInclusive) override;
    float NextSingle(float minInclusive, float maxInclusive) override;
    double NextDouble() override = 0;
    double NextDouble(double maxInclusive) override;
    double NextDouble(double minInclusive, double maxInclusive) override = 0;
    void NextBytes(std::span<std::uint8_t> bytes) final;
};

}
