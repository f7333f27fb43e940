#include "ui/text/UnicodeConverter.h"
#include <gtest/gtest.h>

using IndicFontConverter::UnicodeConverter;

TEST(UnicodeConverter, WritesGlyphsInDrawingOrder)
{
    struct {
        const char *what, *text, *codes;
    } const cases[] = {
        {"vowel sign I goes first", "कि", "\u01CA\u0145\u01F2"},
        {"a letter without stem gets one", "गि", "\u01CA\u014D\u01C9"},
        {"two letters widen the I", "स्थि", "\u01CE\u01BA\u016C\u01C9"},
        {"a word", "हिन्दी", "\u01CA\u01BD\u0178\u016E\u01F9\u01D2"},
        {"RA without vowel goes last", "र्क", "\u0145\u01F2\u01C7"},
        {"RA and anusvara merge", "र्कं", "\u0145\u01F2\u01C8"},
        {"a half form at the end stays whole", "क्", "\u0145\u01C2\u01F2"},
        {"stem and vowel sign AA", "मा", "\u01A8\u01C9\u01C9"},
        {"joined RA and U merge", "ट्रु", "\u015D\u01D8\u01F5"},
        {"U hangs lower under a conjunct", "ट्टु", "\u015E\u01D9\u01F5"},
        {"what no glyph joins starts anew", "ट्कि", "\u015D\u01C2\u01F5\u01CA\u0145\u01F2"},
        {"OM and danda", "ॐ।", "\u0124\u012A"},
        {"signs without glyph", "॥\u0900\u094F", "???"},
        {"a sign without letter", "\u093F", "\u01CA\u0123"},
        {"the joiner is dropped", "क\u200Dि", "\u01CA\u0145\u01F2"},
        {"the non-joiner parts", "क\u200Cि", "\u0145\u01F2\u01CA\u0123"},
        {"everything else stays", "QP 25% ₹😀\xE0\xA4", "QP 25% ₹😀\xE0\xA4"},
        {"among other text", "2 के, 3", "2 \u0145\u01E4\u01F2, 3"},
    };
    UnicodeConverter const converter;
    for (auto const& [what, text, codes] : cases) {
        EXPECT_EQ(converter.Convert(text), codes) << what;
        EXPECT_EQ(converter.Convert(codes), codes) << what << ", converted again";
    }
}
