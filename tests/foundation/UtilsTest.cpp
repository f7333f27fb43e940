#include "foundation/Utils.h"
#include <gtest/gtest.h>
#include <sstream>

using namespace Orvo;

TEST(Utils, TurnsAnglesIntoHalfCircles)
{
    float const cases[][2] = {{190, -170}, {-190, 170}, {360, 0}, {180, 180}, {540, 180}, {-180, 180}};
    for (auto [degrees, normal] : cases)
        EXPECT_EQ(Utils::NormalizeAngle(degrees), normal) << degrees;
}

TEST(Utils, FindsPowersOfTwo)
{
    int const cases[][3] = {{4, 4, 4}, {5, 4, 8}, {65535, 32768, 65536}, {-1, 0, 1}};
    for (auto [value, floor, ceiling] : cases) {
        EXPECT_EQ(Utils::FloorClosestPowerOfTwo(value), floor);
        EXPECT_EQ(Utils::CeilClosestPowerOfTwo(value), ceiling);
    }
}

TEST(Utils, JoinsPaths)
{
    EXPECT_EQ(Utils::CombinePath("Tables/", "", "GameRoom"), "Tables/GameRoom");
    EXPECT_EQ(Utils::CombinePath("a\\b", "c", "d"), "a/b/c/d");
    EXPECT_EQ(Utils::CombinePath("a", "/b", ""), "/b");
    EXPECT_EQ(Utils::CombinePath({}), "");
    EXPECT_THROW(Utils::CombinePath("a", std::string_view("b\0", 2)), ArgumentError);
}

TEST(Utils, LogsOnlyWhatFailed)
{
    std::string log;
    auto const failed =
        Utils::Failed([&](const std::string& message, int context) { log += message + char('0' + context); }, 7);
    EXPECT_FALSE(failed(true, "fine"));
    EXPECT_TRUE(failed(false, "bad"));
    EXPECT_EQ(log, "bad7");
}

TEST(Hex, ReadsBackWhatItWrote)
{
    std::vector<std::uint8_t> const bytes{0x0F, 0xA0, 0xFF};
    EXPECT_EQ(Hex::ToString(bytes), "0FA0FF");
    EXPECT_EQ(Hex::FromString("0fA0ff7"), bytes);
    for (auto text : {"0g", "@0", " 1", "0/", "0:"})
        EXPECT_THROW(Hex::FromString(text), ArgumentError) << text;
}

TEST(ReadAllBytes, ReadsPastABlock)
{
    std::istringstream stream{std::string(5000, 'x')};
    EXPECT_EQ(ReadAllBytes(stream).size(), 5000u);
}
