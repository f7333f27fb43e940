#pragma once
#include "engine/text/Fonts.h"
#include "ui/text/HindiDrawings.h"

// The 8-bit Hindi font, in which converted texts are written.
class HindiFont final : public CodeShaper {
public:
    // From now on Font::Codes is this font. Call once, after OpenFonts.
    static void Open();

    explicit HindiFont(hb_font_t* devanagari);
    bool Draws(char32_t code) const override { return code >= 0x120 && code <= 0x1FE; }
    void Shape(hb_buffer_t* codes) const override;

private:
    struct Closer {
        void operator()(hb_font_t* font) const { hb_font_destroy(font); }
    };
    // Appends the glyphs, placed, to the text.
    void ShapeSyllable(const HindiDrawings::Glyphs& glyphs, unsigned cluster, hb_buffer_t* text) const;

    HindiDrawings _drawings;
    std::unique_ptr<hb_font_t, Closer> _font;
};
