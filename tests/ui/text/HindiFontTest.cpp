/*
 * Checks the way Hindi is drawn from font codes. One test lays out each text twice, once from
 * Unicode and once converted to codes, and expects the same glyphs in the same places. The other
 * goes through the codes themselves, also in orders that no converted text has.
 */
#include "ui/text/HindiFont.h"
#include "engine/text/TextLayout.h"
#include "ui/text/UnicodeConverter.h"
#include <gtest/gtest.h>

struct HindiFontTest : testing::Test {
    HindiFontTest()
    {
        OpenFonts(BUILD_FOLDER "/fonts");
        HindiFont::Open();
    }
    // The drawing of codes is set for the whole program, so it is taken back for the tests that
    // follow.
    ~HindiFontTest() override { DrawCodesWith(nullptr); }
};

TEST_F(HindiFontTest, DrawsConvertedTextLikeUnicode)
{
    const char* const texts[] = {
        "आपने {0} से साइड शो माँगा है। जवाब का इंतज़ार है।",
        "इस टेबल पर इतने चिप्स नहीं आ सकते। कम चिप्स डालें।",
        "पत्ते देख लिए? अपने से पहले वाले खिलाड़ी से साइड शो माँगें।",
        "शेयर करने के लिए शुक्रिया! आपका एक्स्ट्रा इनाम मिल गया।",
        "सेवा की शर्तें, सिर्फ़ ब्रॉन्ज़ लीग, कॉस्ट्यूम, पॉइंट्स, गड्डी, फ़्रूट",
        "निर्णय विद्यार्थी राष्ट्रीय स्वास्थ्य कार्यक्रम उज्ज्वल संस्कृति ज्ञान क्षत्रिय श्रीमती",
        "धर्मेंद्र हृदय दृष्टि रुपये अर्जुन पद्मा अफ्रीका गङ्गा ॐ १२३",
        "ऩा",
    };
    IndicFontConverter::UnicodeConverter const converter;
    for (const char* text : texts) {
        TextLayout const shaped{text, {}}, converted{converter.Convert(text), {Font::Codes}};
        auto const &expected = shaped.Glyphs(), &drawn = converted.Glyphs();
        EXPECT_NEAR(converted.Size().x, shaped.Size().x, 0.1f) << text;
        // Stops here on a difference, since the loop uses one index for both lists.
        ASSERT_EQ(drawn.size(), expected.size()) << text;
        for (std::size_t i = 0; i < drawn.size(); ++i) {
            EXPECT_EQ(drawn[i].index, expected[i].index) << text << ", glyph " << i;
            EXPECT_NEAR(drawn[i].position.x, expected[i].position.x, 0.1f) << text << ", glyph " << i;
            EXPECT_NEAR(drawn[i].position.y, expected[i].position.y, 0.1f) << text << ", glyph " << i;
        }
    }
}

TEST_F(HindiFontTest, HasAGlyphForEachCode)
{
    std::string all;
    for (int code = 0x120; code < 0x1F0; ++code) {
        // The codes lie in two ranges, 0x120 to 0x17E and 0x1A0 to 0x1EF; what is between is not
        // used.
        if (code > 0x17E && code < 0x1A0)
            continue;
        // Writes the code as two bytes of UTF-8, enough up to 0x7FF: 0x120 becomes C4 A0.
        std::string const text{char(0xC0 | code >> 6), char(0x80 | (code & 0x3F))};
        auto const glyphs = TextLayout{text, {Font::Codes}}.Glyphs();
        EXPECT_FALSE(glyphs.empty()) << std::hex << code;
        // Glyph 0 is what a font gives for a character it lacks.
        for (auto const& glyph : glyphs)
            EXPECT_NE(glyph.index, 0u) << std::hex << code;
        // Added at both ends, so every two neighbours meet in both orders.
        all = text + all + text;
    }
    EXPECT_GT(Measure(all, {Font::Codes}).x, 0) << "in an order that no conversion makes";
}
