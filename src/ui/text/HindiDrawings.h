#pragma once
#include "ui/text/MyFont.h"
#include <hb.h>
#include <map>
#include <string>
#include <utility>
#include <vector>

// The glyphs of a Devanagari font that draw the codes of the 8-bit Hindi font. What the codes stand for follows from
// the table of the conversion, and the glyphs for that are found once, by shaping it.
class HindiDrawings {
public:
    using Glyphs = std::vector<hb_codepoint_t>;
    struct Drawing {
        Glyphs glyphs;
        Glyphs last; // drawn at the end of the syllable: what stands on a sign whose own place is the start
        bool starts = false; // a syllable, unless the code before it is open
        bool open = false; // a letter must follow
    };

    explicit HindiDrawings(hb_font_t* devanagari);

    // Of the most codes at the start of a text that together stand for one letter or sign, and how many these are.
    std::pair<const Drawing*, std::size_t> Longest(std::u32string_view codes) const;

private:
    void DrawBase(IndicFontConverter::font::Glyph glyph, std::u32string piece);
    void DrawMark(IndicFontConverter::font::Glyph glyph, std::u32string piece);
    void DrawSequence(const IndicFontConverter::font::GlyphMap& entry);
    int ClassOf(IndicFontConverter::font::Glyph glyph) const;
    bool HasHalfForm(const std::u32string& letter) const;
    Glyphs GlyphsOf(std::u32string_view text) const;
    Glyphs MarksOf(std::u32string piece) const;

    hb_font_t* _font;
    IndicFontConverter::font::MyFont _table;
    std::map<std::u32string, Drawing, std::less<>> _drawings;
};
