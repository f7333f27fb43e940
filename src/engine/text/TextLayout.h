#pragma once
#include "engine/Math.h"
#include "engine/text/Fonts.h"
#include <cstddef>
#include <cstdint>
#include <limits>
#include <string_view>
#include <vector>

class Face;

struct TextStyle {
    enum class Align : std::uint8_t { Left, Centre, Right };
    // Sizes reads "<size=40>" and "</size>". Only for texts of our own, never for what a player or server wrote.
    enum class Markup : std::uint8_t { None, Sizes };

    Font font = Font::Regular;
    float size = 32;
    Align align = Align::Left;
    Markup markup = Markup::None;
    friend bool operator==(const TextStyle&, const TextStyle&) = default;
};

// A text set in lines, ready to be measured and drawn. It needs no picture. Broken UTF-8 shows as replacement signs.
class TextLayout {
public:
    static constexpr float Unlimited = std::numeric_limits<float>::infinity();

    struct Glyph {
        const Face* face;
        std::uint32_t index;
        float size; // of the font, in units
        Vec2 position; // on the baseline, from the top left corner of the text; y runs up, so it is negative
        std::uint32_t byte; // where its cluster starts in the text
    };
    struct Line {
        float top, height, left, width;
        std::uint32_t firstByte, endByte;
        std::size_t firstGlyph, endGlyph;
    };

    TextLayout() = default;
    // Lines break at line feeds, and between words where one would be wider than `width`. They are aligned within
    // `width`, or within the widest line if that is unlimited.
    TextLayout(std::string_view text, const TextStyle& style, float width = Unlimited);
    // The same in the largest size, up to that of the style, that fits into the box without cutting a word. Never below
    // `smallest`: what is too long for that ends with "…".
    static TextLayout Fitted(std::string_view text, const TextStyle& style, Vec2 box, float smallest = 24);

    // Of the text as it is set: widest line and all lines together.
    Vec2 Size() const { return _size; }
    const std::vector<Glyph>& Glyphs() const { return _glyphs; }
    const std::vector<Line>& Lines() const { return _lines; }

    // For a cursor: the top of the caret before the byte, and the byte whose caret is nearest to a point. Both count
    // from the text's top left corner.
    Vec2 Caret(std::size_t byte) const;
    std::size_t ByteAt(Vec2 point) const;

private:
    TextLayout(std::string_view text, const TextStyle& style, float width, float scale);
    static TextLayout Ended(
        std::string_view text, const TextStyle& style, Vec2 box, float scale, const TextLayout& whole);
    bool Fits(Vec2 box) const;

    std::vector<Glyph> _glyphs;
    std::vector<Line> _lines;
    Vec2 _size;
    bool _cutWord = false; // a word was too wide for a line
};

// The size a text takes by itself.
inline Vec2 Measure(std::string_view text, const TextStyle& style, float width = TextLayout::Unlimited)
{
    return TextLayout{text, style, width}.Size();
}
