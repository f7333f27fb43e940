#pragma once
#include "ui/text/HindiDrawings.h"
#include <hb.h>
#include <memory>

// The 8-bit Hindi font, in which converted texts are written.
class HindiFont {
public:
    explicit HindiFont(hb_font_t* devanagari);

    static bool Draws(char32_t code) { return code >= 0x120 && code <= 0x1FE; }
    // In place of hb_shape, for a buffer that holds nothing but codes of this font.
    void Shape(hb_buffer_t* buffer) const;

private:
    struct Closer {
        void operator()(hb_font_t* font) const { hb_font_destroy(font); }
    };
    void ShapeSyllable(hb_buffer_t* syllable, hb_buffer_t* text) const;

    HindiDrawings _drawings;
    std::unique_ptr<hb_font_t, Closer> _font;
};
