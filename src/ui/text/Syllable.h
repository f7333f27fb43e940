#pragma once
#include "ui/text/MyFont.h"
#include <array>
#include <string>
#include <string_view>

namespace IndicFontConverter::font {

// Turns one syllable of Devanagari into glyphs: its letters, then its marks in the order in which they are drawn.
class Syllable {
public:
    explicit Syllable(const MyFont& font) : _font(font) { }

    // The length of the syllable at the start of a text; -1 for a sign that has no letter to stand on.
    static int parseSyllable_DV(std::u32string_view text);

    // Appends the glyph codes of the first syllable, or of as much of it as the font can join, and returns how many
    // characters it took. The text holds nothing but Devanagari.
    std::size_t Convert(std::u32string_view text, std::u32string& output);

private:
    std::size_t MapGlyphs(std::u32string_view syllable);
    bool Emit(const GlyphMap& entry, bool first, bool last);
    bool PlaceBase(Glyph glyph, int type, bool completes);
    bool PlaceMark(Glyph glyph, int markClass, bool completes);
    void BlockContainedMarks();
    int BaseTypeForLeftMarks() const;
    void AddMarks();
    void Write(std::u32string& output) const;

    static constexpr Glyph blocked = 1;

    const MyFont& _font;
    std::vector<Glyph> _glyphs;
    std::array<Glyph, 9> _diacritics{}; // by class, from 1
    int _base = 0; // the type of the last base
};

}
