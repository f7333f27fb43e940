#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <utility>
#include <vector>

// What the conversion to an 8-bit Hindi font knows of that font: its glyphs, and how they stand together.
namespace IndicFontConverter::font {

using Glyph = std::uint16_t;

// The class of a glyph is the low half of its type. The classes from 2 to 9 are marks, those above are bases.
constexpr int COMPLETEMASK = 15;
constexpr int REPH = 7; // an RA without vowel, drawn above the letters that follow it
constexpr int D1 = 9;
constexpr int B1 = 10; // a base that is whole
constexpr int D2 = 11; // a base that lacks its stem
constexpr int RIGHTBASEINCOMPLETE = 12; // a base joined to the whole one before it

constexpr Glyph COMPLETIONGLYPH = 201; // the stem

// Characters and the glyphs that draw them.
struct GlyphMap {
    std::u32string LHS;
    std::vector<Glyph> RHS;
};

// Marks that merge into one.
struct DiacriticMap {
    std::vector<Glyph> LHS;
    Glyph RHS;
};

struct PropertyGlyphs {
    static constexpr int LEFT = 1; // drawn left of its consonants

    Glyph glyph;
    int property;
};

// A mark whose shape depends on the type of its base.
struct SubstitutionGlyphs {
    Glyph glyph;
    int mask;
    std::vector<std::pair<int, Glyph>> substitutes; // by masked base type
};

// A base that already contains marks of some classes.
struct CombinationGlyphs {
    Glyph glyph;
    std::vector<int> diacritic;
};

// A base that is followed by its own piece of space.
struct kerning {
    Glyph glyph, kernglyph;
};

struct MyFont {
    std::vector<Glyph> Id; // ascending
    std::vector<int> type; // of each glyph in Id
    std::vector<GlyphMap> glyphMap; // the first that fits is the longest
    std::vector<DiacriticMap> diacriticMap;
    std::vector<PropertyGlyphs> propertyGlyphs;
    std::vector<SubstitutionGlyphs> substitutionGlyphs;
    std::vector<CombinationGlyphs> combinationGlyphs;
    std::vector<kerning> kerningGlyphs;

    int GetGlyphType(Glyph glyph) const; // -1 for a code without a glyph
    int Property(Glyph glyph) const;
    Glyph Substitute(Glyph glyph, int baseType) const;
    Glyph GetKernChar(Glyph glyph) const; // 0 for none
};

// Reads the table of a font. Throws if it does not end where it should.
MyFont LoadFont(std::span<const std::uint8_t> data);

}
