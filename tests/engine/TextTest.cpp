#include "engine/text/Face.h"
#include "engine/text/TextLayout.h"
#include <ctime>
#include <gtest/gtest.h>
#include <hb.h>

using Align = TextStyle::Align;
using Markup = TextStyle::Markup;

// No picture is opened here: texts are measured without one.
class TextLines : public testing::Test {
protected:
    TextLines() { OpenFonts(BUILD_FOLDER "/fonts"); }

    static std::vector<TextLayout::Glyph> Glyphs(const char* text, const TextStyle& style = {})
    {
        return TextLayout{text, style}.Glyphs();
    }
};

TEST_F(TextLines, BreaksLinesWhereTheyFit)
{
    float const width = Measure("one two", {}).x;
    struct {
        const char* text;
        float width;
        std::size_t lines;
    } const cases[] = {
        {"", 100, 1}, {"one two", width, 1}, // its own width is enough
        {"one two", width - 1, 2}, {"one two three", width, 2}, {"one\ntwo\n", TextLayout::Unlimited, 3},
        {"one\r\ntwo", TextLayout::Unlimited, 2}, {"wwwwwwwwwwwwwwww", width, 4}, // a word that is too long is cut
        {"ww", 1, 2}, // even where no letter fits
    };
    for (auto const& [text, room, lines] : cases) {
        TextLayout const layout{text, {}, room};
        EXPECT_EQ(layout.Lines().size(), lines) << text;
        EXPECT_FLOAT_EQ(layout.Size().y, float(lines) * Measure("", {}).y) << text;
        if (room >= 100) {
            EXPECT_LE(layout.Size().x, room + 0.1f) << text;
        }
    }
}

TEST_F(TextLines, AlignsWithinItsWidth)
{
    float const width = Measure("abc", {}).x;
    struct {
        Align align;
        float left;
    } const cases[] = {{Align::Left, 0}, {Align::Centre, (500 - width) / 2}, {Align::Right, 500 - width}};
    for (auto [align, left] : cases) {
        TextStyle style;
        style.align = align;
        TextLayout const layout{"abc", style, 500};
        EXPECT_FLOAT_EQ(layout.Lines()[0].left, left);
        EXPECT_FLOAT_EQ(layout.Size().x, width);
    }
}

TEST_F(TextLines, ReadsSizesOnlyWhereAsked)
{
    TextStyle own;
    own.markup = Markup::Sizes;
    EXPECT_FLOAT_EQ(
        Measure("a<size=64>b</size>c", own).x, Measure("a", {}).x + Measure("b", {}).x * 2 + Measure("c", {}).x);
    EXPECT_EQ(Measure("<size=64>b</size>", own).y, Measure("b", {}).y * 2);
    EXPECT_GT(Measure("<size=64>b</size>", {}).x, Measure("<size=64>", {}).x);
    for (const char* literal :
        {"<size=>b", "<size=x>b", "<size=-5>b", "<size=nan>b", "<size=64", "</size>b", "<b>b</b>"})
        EXPECT_EQ(Measure(literal, own), Measure(literal, {})) << literal;
}

TEST_F(TextLines, WritesEachLanguageAndShapesIt)
{
    for (const char* text : {"Chips ₹ 1,25,000", "नमस्ते ज्ञान।", "안녕하세요", "தமிழ்", "తెలుగు", "বাংলা", "ಕನ್ನಡ", "മലയാളം",
             "ગુજરાતી", "ਪੰਜਾਬੀ", "ଓଡ଼ିଆ", "اردو بادشاہ ہے", "🎉😀♥"})
        for (auto const font : {Font::Regular, Font::Bold}) {
            EXPECT_GE(Glyphs(text, {font}).size(), 3u) << text;
            for (auto const& glyph : Glyphs(text, {font}))
                EXPECT_NE(glyph.index, 0u) << text;
        }
    // The vowel sign is written before the letter that it follows, and two letters join into one shape.
    auto const letters = Glyphs("क");
    auto const sign = Glyphs("कि");
    ASSERT_EQ(sign.size(), 2u);
    EXPECT_EQ(sign[1].index, letters[0].index);
    EXPECT_EQ((Glyphs("क्ष").size()), 1u);
}

TEST_F(TextLines, ShowsBrokenBytesAsSigns)
{
    auto const sign = Glyphs("\uFFFD").at(0).index;
    auto const glyphs = Glyphs("a\xFF\xC3");
    ASSERT_EQ(glyphs.size(), 3u);
    EXPECT_EQ(glyphs[1].index, sign);
    EXPECT_EQ(glyphs[2].index, sign);
}

TEST_F(TextLines, LeavesOutWhatNoFontWrites) { EXPECT_EQ(Glyphs("a\u1200\U0001F3FDb\uFE0F").size(), 2u); }

TEST_F(TextLines, WritesWordsToTheLeftFromTheRight)
{
    constexpr std::string_view text = "سلام اردو", first = "سلام ";
    auto const glyphs = TextLayout{text, {}}.Glyphs();
    for (std::size_t i = 1; i < glyphs.size(); ++i)
        EXPECT_LE(glyphs[i].byte, glyphs[i - 1].byte);

    TextLayout const narrow{text, {}, Measure(text, {}).x - 5};
    ASSERT_EQ(narrow.Lines().size(), 2u);
    EXPECT_EQ(narrow.Lines()[1].firstByte, first.size()) << "the first word stands in the first line";
    for (auto const& glyph : narrow.Glyphs())
        EXPECT_EQ(-glyph.position.y > narrow.Lines()[1].top, glyph.byte >= first.size());
}

TEST_F(TextLines, EndsWhatIsTooLongWithASign)
{
    auto const wide = Measure("WWWWWWWWWWWWWWWW", {Font::Regular, 24}), line = Measure("W", {Font::Regular, 24});
    struct {
        const char *text, *shown;
        Vec2 box;
    } const cases[] = {
        {"WWWWWWWWWWWWWWWW", "WWWWWWWWWWWWWWWW", wide},
        {"WWWWWWWWWWWWWWWW", "WWW…", {Measure("WWW…", {Font::Regular, 24}).x, line.y}},
        {"one two three", "one two…", {Measure("one two…", {Font::Regular, 24}).x + 2, line.y}},
        {"one two three", "one two…", {Measure("one two…", {Font::Regular, 24}).x + 2, line.y / 2}},
    };
    for (auto const& [text, shown, box] : cases) {
        auto const layout = TextLayout::Fitted(text, {}, box);
        auto const expected = Glyphs(shown, {Font::Regular, 24});
        EXPECT_EQ(layout.Lines().size(), 1u) << text;
        ASSERT_EQ(layout.Glyphs().size(), expected.size()) << shown;
        EXPECT_EQ(layout.Glyphs().back().index, expected.back().index) << shown;
    }
}

TEST_F(TextLines, TakeTimeInStepWithTheirLength)
{
    std::string marks = "a";
    for (int i = 0; i < 10'000; ++i)
        marks += "\u0301";
    auto const secondsFor = [&](const std::string& text) {
        auto const start = std::clock();
        EXPECT_GT(TextLayout(text, {}, 100).Size().y, 0);
        return double(std::clock() - start) / CLOCKS_PER_SEC;
    };
    secondsFor(marks);
    double const once = secondsFor(marks);
    EXPECT_LT(secondsFor(marks + marks + marks + marks + marks + marks + marks + marks), 24 * once);
}

TEST_F(TextLines, ShrinksToItsBoxButStaysReadable)
{
    TextStyle style;
    style.size = 60;
    auto const sizeIn = [&](const char* text, Vec2 box) {
        return TextLayout::Fitted(text, style, box).Glyphs().at(0).size;
    };
    EXPECT_EQ(sizeIn("Wallet", {1000, 100}), 60);
    EXPECT_EQ(sizeIn("Wallet", {1000, Measure("W", {Font::Regular, 40}).y}), 40);
    EXPECT_EQ(sizeIn("Wallet", {10, 10}), 24);
    // A word is made smaller before it is cut in two.
    Vec2 const narrow{Measure("Wallet", {Font::Regular, 30}).x, 500};
    EXPECT_EQ(sizeIn("Wallet", narrow), 30);
}

TEST_F(TextLines, PutsTheCursorBetweenClusters)
{
    constexpr std::string_view text = "fig कि\nend";
    TextLayout const layout{text, {}};
    for (std::size_t byte : {0, 1, 2, 3, 4, 10, 11, 13, 14})
        EXPECT_EQ(layout.ByteAt(layout.Caret(byte)), byte);
    EXPECT_EQ(layout.Caret(7), layout.Caret(10)) << "within a cluster is behind it";
    EXPECT_EQ(layout.ByteAt({-50, 50}), 0u);
    EXPECT_EQ(layout.ByteAt({5000, -5000}), text.size());
}

// Draws one code as the blank of the Devanagari face.
struct BlankForCode final : CodeShaper {
    bool Draws(char32_t code) const override { return code == U'\u01CA'; }
    void Shape(hb_buffer_t* codes) const override
    {
        hb_buffer_clear_contents(codes);
        hb_buffer_add(codes, ' ', 1);
        hb_buffer_set_content_type(codes, HB_BUFFER_CONTENT_TYPE_UNICODE);
        hb_buffer_guess_segment_properties(codes);
        hb_shape(DevanagariShaper(), codes, nullptr, 0);
    }
};

TEST_F(TextLines, LeavesCodesToTheirShaper)
{
    DrawCodesWith(std::make_unique<BlankForCode>());
    auto const glyphs = Glyphs("a\u01CA", {Font::Codes});
    ASSERT_EQ(glyphs.size(), 2u);
    EXPECT_EQ(glyphs[0].face, Glyphs("a").at(0).face);
    EXPECT_EQ(glyphs[1].face, Glyphs("क").at(0).face);
    EXPECT_NE(Glyphs("\u01CA").at(0).face, glyphs[1].face) << "other fonts keep the letter";
    DrawCodesWith(nullptr);
}
