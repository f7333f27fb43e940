#include "ui/text/UnicodeConverter.h"
#include "ui/text/HindiFontData.h"
#include "ui/text/Syllable.h"

namespace IndicFontConverter {

namespace {
constexpr std::string_view zeroWidthJoiner = "\u200D", zeroWidthNonJoiner = "\u200C";
constexpr std::size_t devanagariBytes = 3;

std::string Without(std::string_view part, std::string_view text)
{
    std::string rest{text};
    for (std::size_t at = 0; (at = rest.find(part, at)) != std::string::npos;)
        rest.erase(at, part.size());
    return rest;
}

// The character at the start of a UTF-8 text if it is Devanagari, else 0.
char32_t Devanagari(std::string_view text)
{
    auto const byte = [&](std::size_t i) { return static_cast<unsigned char>(text[i]); };
    bool const found =
        text.size() >= devanagariBytes && byte(0) == 0xE0 && (byte(1) & 0xFE) == 0xA4 && (byte(2) & 0xC0) == 0x80;
    return found ? 0x900 | (byte(1) & 1) << 6 | (byte(2) & 0x3F) : 0;
}

std::u32string TakeDevanagari(std::string_view& text)
{
    std::u32string run;
    while (char32_t const character = Devanagari(text)) {
        run += character;
        text.remove_prefix(devanagariBytes);
    }
    return run;
}

// Glyph codes take two bytes each, the question mark one.
void AppendCodes(std::u32string_view codes, std::string& output)
{
    for (char32_t const code : codes) {
        if (code >= 0x80)
            output += static_cast<char>(0xC0 | code >> 6);
        output += static_cast<char>(code < 0x80 ? code : 0x80 | (code & 0x3F));
    }
}
}

UnicodeConverter::UnicodeConverter() : _font(font::LoadFont(font::HindiFontData)) { }

std::string UnicodeConverter::Convert(std::string_view given) const
{
    std::string const text = Without(zeroWidthJoiner, given);
    std::string output;
    font::Syllable syllable{_font};
    for (std::string_view rest = text; !rest.empty();) {
        std::u32string const run = TakeDevanagari(rest);
        std::u32string codes;
        for (std::size_t at = 0; at < run.size();)
            at += syllable.Convert(std::u32string_view{run}.substr(at), codes);
        AppendCodes(codes, output);
        if (rest.starts_with(zeroWidthNonJoiner))
            rest.remove_prefix(zeroWidthNonJoiner.size());
        else if (!rest.empty()) {
            output += rest.front();
            rest.remove_prefix(1);
        }
    }
    return output;
}

}
