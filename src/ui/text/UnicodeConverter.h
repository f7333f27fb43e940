#pragma once
#include "ui/text/MyFont.h"
#include <string>
#include <string_view>

namespace IndicFontConverter {

// Writes Devanagari in the codes of the 8-bit Hindi font, U+0120 to U+01FE. Everything else stays as it is, and so does
// a text that was converted before.
class UnicodeConverter {
public:
    UnicodeConverter();
    std::string Convert(std::string_view given) const;

private:
    font::MyFont _font;
};

}
