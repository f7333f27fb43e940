/*
 * Checks how amounts and durations are written. Chip numbers need no settings, while QP and SQP
 * numbers depend on three counts of decimals, which the fixture loads as table rows and a test can
 * replace midway with SetDecimals. The cases lie close to the borders where grouping, unit,
 * rounding or sign changes the result.
 */
#include "ui/text/ConvertNumber.h"
#include "data/tables/GameConfigTable.h"
#include "foundation/Format.h"
#include "support/EngineTest.h"
#include "ui/text/ConvertTime.h"
#include <limits>

using enum eGamePlayGoodsType;

// Five stored QP decimals of which two are shown, and three SQP decimals.
struct PointNumber : EngineTest {
    PointNumber() { SetDecimals(2, 5, 3); }

    static void SetDecimals(int shown, int stored, int storedSilver)
    {
        auto const settings =
            Orvo::Format("id,configType,configValue\n1,39,{0}\n2,40,{1}\n3,45,{2}\n", shown, stored, storedSilver);
        Brenvik::Dalmora::Table::GameConfigTable::Instance().Load([&](auto&) { return settings; });
    }
};

TEST(ChipNumber, IsGroupedThenInUnits)
{
    // Below ten lakh the digits are grouped, the last three and then in pairs. From there two
    // decimals follow in lakh (100,000), crore (10,000,000) or lakh crore. The unit is picked
    // before rounding, so 9,999,999 stays in lakh as 100.00L. 1,234,500 is 12.345 lakh and rounds
    // up to 12.35L. Negative amounts get no unit and groups of three; the smallest one has no
    // positive counterpart in 64 bits.
    struct {
        std::int64_t chips;
        const char* text;
    } const cases[] = {
        {0, "0"},
        {999, "999"},
        {1'000, "1,000"},
        {99'999, "99,999"},
        {100'000, "1,00,000"},
        {999'999, "9,99,999"},
        {1'000'000, "10.00L"},
        {1'234'499, "12.34L"},
        {1'234'500, "12.35L"},
        {9'999'999, "100.00L"},
        {10'000'000, "1.00Cr"},
        {999'999'999, "100.00Cr"},
        {1'239'960'000, "124.00Cr"},
        {12'345'678'901, "1,234.57Cr"},
        {999'999'999'999, "1,00,000.00Cr"},
        {1'000'000'000'000, "1.00LCr"},
        {1'500'000'000'000, "1.50LCr"},
        {std::numeric_limits<std::int64_t>::max(), "92,23,372.04LCr"},
        {-999, "-999"},
        {-1'234'567, "-1,234,567"},
        {std::numeric_limits<std::int64_t>::min(), "-9,223,372,036,854,775,808"},
    };
    for (auto const& [chips, text] : cases)
        EXPECT_EQ(ConvertNumber::GetChipNumber(chips), text) << chips;
}

TEST_F(PointNumber, ShowsDecimalsSmallBelowTenLakh)
{
    // Five digits are decimals, so 1,234,567 is 12.34567. Below ten lakh the decimals are cut and
    // not rounded: 199,999 gives 1.99. With a unit they are rounded, and both forms are the same.
    // Negative amounts keep their digits at any size. The small size is four fifths of the one
    // passed in: 32 for 40.
    struct {
        std::int64_t stored;
        const char *whole, *withFraction;
    } const cases[] = {
        {0, "0", "0<size=32>.00</size>"},
        {100'000, "1", "1<size=32>.00</size>"},
        {1'234'567, "12", "12<size=32>.34</size>"},
        {215'000, "2", "2<size=32>.15</size>"}, // a double holds 2.15 as a little less
        {199'999, "1", "1<size=32>.99</size>"},
        {5'000, "0", "0<size=32>.05</size>"},
        {-150'000, "-1", "-1<size=32>.50</size>"},
        {-12'345'600'000, "-1,23,456", "-1,23,456<size=32>.00</size>"},
        {-1'000'000'000'000, "-1,00,00,000", "-1,00,00,000<size=32>.00</size>"},
        {99'999'999'999, "9,99,999", "9,99,999<size=32>.99</size>"},
        {100'000'000'000, "10.00L", "10.00L"},
        {1'000'000'000'000, "1.00Cr", "1.00Cr"},
        {1'234'567'890'100'000, "1,234.57Cr", "1,234.57Cr"},
        {150'000'000'000'000'000, "1.50LCr", "1.50LCr"},
    };
    for (auto const& [stored, whole, withFraction] : cases) {
        EXPECT_EQ(ConvertNumber::GetQPNumber(stored, 40, false), whole) << stored;
        EXPECT_EQ(ConvertNumber::GetQPNumber(stored, 40, true), withFraction) << stored;
    }
}

TEST_F(PointNumber, FillsDecimalsThatAreNotStored)
{
    EXPECT_EQ(ConvertNumber::GetQPNumberSQP(1'234'567, 30), "12<size=24>.34</size>");
    SetDecimals(4, 5, 1);
    // With one stored decimal 125 is 12.5, and zeros fill it up to the four that are shown.
    EXPECT_EQ(ConvertNumber::GetSQPNumber(125, 30, true), "12<size=24>.5000</size>");
    EXPECT_EQ(ConvertNumber::GetQPNumberSQP(1'234'567, 30), "12<size=24>.3456</size>");
    // Counts out of range must do no harm: below zero they act as none, which leaves the bare
    // point, and with 99 stored decimals the amount is too small to show and gives 0.
    SetDecimals(-1, 99, -1);
    EXPECT_EQ(ConvertNumber::GetSQPNumber(125, 30, true), "125<size=24>.</size>");
    EXPECT_EQ(ConvertNumber::GetQPNumber(125, 30, false), "0");
}

TEST_F(PointNumber, FollowsTheKindOfGoods)
{
    struct {
        eGamePlayGoodsType type;
        const char* text;
        // The amount with its decimals set to zero, still in stored form: 1,234,567 becomes
        // 1,200,000 with five decimals and 1,234,000 with three. Chips have none, and an unknown
        // kind is passed through.
        std::int64_t whole;
    } const cases[] = {
        {TYPE_CHIP, "12.35L", 1'234'567},
        {TYPE_QP, "12", 1'200'000},
        {TYPE_SQP, "1,234", 1'234'000},
        {eGamePlayGoodsType{3}, "-", 1'234'567},
    };
    for (auto const& [type, text, whole] : cases) {
        EXPECT_EQ(ConvertNumber::GetBalanceNumber(type, 1'234'567, 40, false), text);
        EXPECT_EQ(ConvertNumber::GetBalaceIntiger(type, 1'234'567), whole);
    }
    // Cut towards zero, so -12.34567 gives -12 and not -13. GetRevertQP goes back to stored form,
    // without the lost decimals.
    EXPECT_EQ(ConvertNumber::GetQPViewIntiger(-1'234'567), -12);
    EXPECT_EQ(ConvertNumber::GetRevertQP(-12), -1'200'000);
}

TEST(Duration, ShowsItsLargestUnit)
{
    // Only the largest unit is written and the rest is dropped: 200,000 seconds are 2.3 days and
    // give 2D. Zero and less give a dash.
    struct {
        int seconds;
        const char* text;
    } const cases[] = {
        {-5, "-"},
        {0, "-"},
        {1, "1S"},
        {59, "59S"},
        {60, "1M"},
        {3'599, "59M"},
        {3'600, "1H"},
        {86'399, "23H"},
        {86'400, "1D"},
        {200'000, "2D"},
    };
    for (auto const& [seconds, text] : cases)
        EXPECT_EQ(ConvertTime::GetTime(seconds), text) << seconds;
}
