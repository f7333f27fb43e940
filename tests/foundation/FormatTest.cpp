/*
 * Checks text formatting with numbered placeholders and the conversion of whole numbers, real
 * numbers and dates by format strings. Most tests walk a table of value, format and expected text.
 * Faulty formats must throw FormatError, and a deferred message does so only when its text is
 * asked for.
 */
#include "foundation/Format.h"
#include <gtest/gtest.h>

using namespace Orvo;

TEST(Format, FillsPlaceholders)
{
    EXPECT_EQ(Format("{1} {{{0}}} {1}", "a", std::string("b")), "b {a} b");
    // Width counts characters, not bytes: the two Korean letters get two spaces to reach 4. A
    // negative width pads on the right, and one that is too small cuts nothing.
    EXPECT_EQ(Format("[{0,4}|{0,-4}|{0, 1}]", "한글"), "[  한글|한글  |한글]");
    // A null writes nothing, and an 8-bit integer is written as a number, not as a character.
    EXPECT_EQ(Format("{0}{1}{2}{3}", true, nullptr, 'c', std::uint8_t{7}), "Truec7");
    EXPECT_EQ(Format("plain"), "plain");
}

TEST(Format, RefusesFaultyTexts)
{
    for (auto text :
        {"{", "}", "a}b", "{}", "{x}", "{-1}", "{1}", "{0", "{0,}", "{0,a}", "{0,99999}", "{0:Q}", "{0:D2"})
        EXPECT_THROW(Format(text, 0.5), FormatError) << text;
    // D is for whole numbers only.
    EXPECT_THROW(Format("{0:D}", 0.5), FormatError);
}

TEST(Format, WritesWholeNumbers)
{
    // The smallest 64-bit value has no positive counterpart, so its digits cannot be had by simply
    // negating it. For zero, "#" writes nothing while "0" always writes a digit.
    struct {
        std::int64_t value;
        const char *format, *text;
    } const cases[] = {
        {0, "", "0"},
        {INT64_MIN, "", "-9223372036854775808"},
        {-7, "D3", "-007"},
        {1234567, "N0", "1,234,567"},
        {-1234, "N", "-1,234.00"},
        {255, "X", "FF"},
        {255, "x4", "00ff"},
        {1234, "#,0", "1,234"},
        {0, "#,0", "0"},
        {0, "#", ""},
        {5, "000", "005"},
        {3, "0 'pts'", "3 pts"},
        {1234567, "G3", "1.23E+06"},
        {12, "F1", "12.0"},
    };
    for (auto [value, format, text] : cases)
        EXPECT_EQ(ToText(value, format), text) << value << ' ' << format;
    // Negative numbers in hexadecimal use the width of their own type, here two digits and not
    // sixteen.
    EXPECT_EQ(ToText(std::int8_t{-1}, "X"), "FF");
    EXPECT_EQ(ToText(UINT64_MAX), "18446744073709551615");
}

TEST(Format, WritesRealNumbers)
{
    // Halves round away from zero by the decimal digits: 0.145 is stored slightly below its
    // written value and must still give 15%. A negative number that rounds to zero loses its sign,
    // and the last product overflows to infinity.
    struct {
        double value;
        const char *format, *text;
    } const cases[] = {
        {0.1, "", "0.1"},
        {1e20, "", "1E+20"},
        {1e-5, "", "1E-05"},
        {-0.0001, "", "-0.0001"},
        {1e14, "", "100000000000000"},
        {0, "", "0"},
        {0.125, "0%", "13%"},
        {0.145, "0%", "15%"},
        {0.99994, "0.00%", "99.99%"},
        {0.99996, "0.00%", "100.00%"},
        {3.7, "0.###", "3.7"},
        {3.9996, "0.### GB", "4 GB"},
        {-0.004, "0.00", "0.00"},
        {0.5, "P1", "50.0 %"},
        {1234.565, "N2", "1,234.57"},
        {0.05, ".00", ".05"},
        {0.004, "0%", "0%"},
        {0.006, "0%", "1%"},
        {1e300 * 1e10, "N0", "Infinity"},
    };
    for (auto [value, format, text] : cases)
        EXPECT_EQ(ToText(value, format), text) << value << ' ' << format;
    // Widening the float to double first would show digits such as 0.10000000149.
    EXPECT_EQ(ToText(0.1f), "0.1");
    EXPECT_EQ(ToText(0.145f, "0%"), "15%");
}

TEST(Format, WritesDates)
{
    // The last number is milliseconds, so fff pads 42 to 042. In the 12-hour forms 21 becomes 09
    // and midnight becomes 12.
    DateTime const evening{{2026, 3, 8, 21, 5, 9, 42}}, midnight{{2026, 12, 25}};
    struct {
        DateTime date;
        const char *format, *text;
    } const cases[] = {
        {evening, "yyyy-MM-dd hh:mm:ss", "2026-03-08 09:05:09"},
        {evening, "H:m:s.fff tt", "21:5:9.042 PM"},
        {midnight, "ddd, d MMMM yy h tt", "Fri, 25 December 26 12 AM"},
        {evening, "'day' d \\d", "day 8 d"},
        {evening, "", "2026-03-08 21:05:09"},
    };
    for (auto [date, format, text] : cases)
        EXPECT_EQ(ToText(date, format), text);
    // Only the first colon separates the width from the format. The time has 8 characters, so a
    // width of 9 adds one space.
    EXPECT_EQ(Format("{0,9:HH:mm:ss}", evening), " 21:05:09");
    // An unknown letter, an unclosed quote and a backslash with nothing behind it.
    for (auto format : {"q", "HH 'h", "HH\\"})
        EXPECT_THROW(ToText(evening, format), FormatError) << format;
}

TEST(Format, WaitsUntilTheTextIsWanted)
{
    std::string name = "rooms";
    // Keeps its own copy of the arguments, so changing the name afterwards has no effect on the
    // message.
    auto const message = FormatWith("{0}: {1}", name, 3);
    name = "modes";
    EXPECT_EQ(message.ToString(), "rooms: 3");
    EXPECT_EQ(Format("<{0}>", message), "<rooms: 3>");
    auto const faulty = FormatWith("{1}", 3);
    EXPECT_THROW(faulty.ToString(), FormatError);
}
