#include "foundation/Errors.h"
#include "foundation_ext/easing/EasingFunctions.h"
#include <cmath>
#include <gtest/gtest.h>
#include <string>

using namespace Orvo;
using namespace Orvo::EasingFunctions;
using EasingFunctionsExtentions::GetFunction;

// Written as the classic equations write them, to hold against the engine's own way.
static double Classic(const std::string& name, double x)
{
    constexpr double pi = 3.14159265358979, two = 2 * pi;
    double const v = x - 1, u = 2 * x, w = u - 1;
    if (name == "SineInOut")
        return -0.5 * (std::cos(pi * x) - 1);
    if (name == "QuartOut")
        return 1 - std::pow(v, 4);
    if (name == "QuintInOut")
        return u < 1 ? 0.5 * std::pow(u, 5) : 0.5 * (std::pow(u - 2, 5) + 2);
    if (name == "ExpoInOut")
        return u < 1 ? 0.5 * std::exp2(10 * w) : 0.5 * (2 - std::exp2(-10 * w));
    if (name == "CircInOut")
        return u < 1 ? -0.5 * (std::sqrt(1 - u * u) - 1) : 0.5 * (std::sqrt(1 - (u - 2) * (u - 2)) + 1);
    if (name == "BackInOut")
        return u < 1 ? 0.5 * u * u * (3.5949094 * u - 2.5949094)
                     : 0.5 * ((u - 2) * (u - 2) * (3.5949094 * (u - 2) + 2.5949094) + 2);
    if (name == "ElasticIn")
        return -std::exp2(10 * v) * std::sin((v - 0.075) * two / 0.3);
    if (name == "ElasticOut")
        return std::exp2(-10 * x) * std::sin((x - 0.075) * two / 0.3) + 1;
    if (name == "ElasticInOut")
        return (u < 1 ? -0.5 * std::exp2(10 * w) : 0.5 * std::exp2(-10 * w)) * std::sin((w - 0.1125) * two / 0.45)
            + (u < 1 ? 0 : 1);
    return NAN;
}

TEST(EasingFunctions, FollowTheClassicEquations)
{
    struct {
        const char* name;
        EasingFunctionDelegate curve;
        EasingFunctionType type;
    } const cases[] = {{"SineInOut", SineInOut, EasingFunctionType::SineInOut},
        {"QuartOut", QuartOut, EasingFunctionType::QuartOut},
        {"QuintInOut", QuintInOut, EasingFunctionType::QuintInOut},
        {"ExpoInOut", ExpoInOut, EasingFunctionType::ExpoInOut},
        {"CircInOut", CircInOut, EasingFunctionType::CircInOut},
        {"BackInOut", BackInOut, EasingFunctionType::BackInOut},
        {"ElasticIn", ElasticIn, EasingFunctionType::ElasticIn},
        {"ElasticOut", ElasticOut, EasingFunctionType::ElasticOut},
        {"ElasticInOut", ElasticInOut, EasingFunctionType::ElasticInOut}};
    for (auto const& [name, curve, type] : cases) {
        EXPECT_EQ(GetFunction(type), curve) << name;
        for (float t = 0.25; t < 4; t += 0.25)
            EXPECT_NEAR(curve(t, 10, 20, 4), 10 + 20 * Classic(name, t / 4), 1e-4) << name << " at " << t;
    }
}

TEST(EasingFunctions, PassThroughKnownPoints)
{
    struct {
        EasingFunctionDelegate curve;
        float t, value; // from 0 to 1 in the time 1
    } const cases[] = {{Linear, 0.25, 0.25}, {QuadIn, 0.5, 0.25}, {QuadOut, 0.5, 0.75}, {CubicIn, 0.5, 0.125},
        {BackIn, 0.5, -0.0876975f}, {BounceOut, 0.5, 0.765625}, {BounceIn, 0.5, 0.234375},
        {BounceInOut, 0.75, 0.8828125}, {SineIn, 0.5, 0.2928932f}, {ExpoIn, 1e-6f, 1 / 1024.f},
        {ExpoOut, 0.999999f, 1 - 1 / 1024.f}};
    for (auto const& [curve, t, value] : cases)
        EXPECT_NEAR(curve(t, 0, 1, 1), value, 1e-5) << t << " " << value;
}

TEST(EasingFunctions, BeginAndEndExactly)
{
    for (int type = 0; type <= 30; ++type) {
        auto const curve = GetFunction(EasingFunctionType(type));
        EXPECT_EQ(curve(0, 3, 4, 2), 3) << type;
        EXPECT_EQ(curve(-1, 3, 4, 2), 3) << type;
        EXPECT_EQ(curve(2, 3, 4, 2), 7) << type;
        EXPECT_EQ(curve(0.1f, 3, 4, 0), 7) << type;
        if (type > 0 && type % 3 == 0) {
            EXPECT_NEAR(curve(1, 3, 4, 2), 5, 1e-5) << type;
        }
    }
    EXPECT_THROW(GetFunction(EasingFunctionType(31)), ArgumentError);
    EXPECT_THROW(GetFunction(EasingFunctionType(-1)), ArgumentError);
}
