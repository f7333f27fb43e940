#pragma once
#include "engine/text/TextLayout.h"
#include <string_view>
#include <vector>

// One glyph of a text that is not yet in lines, in the order in which the text is read. Lengths are in units.
struct ShapedGlyph {
    enum class Kind : std::uint8_t { Plain, Space, LineFeed };

    const Face* face;
    std::uint32_t index;
    std::uint32_t byte; // where its cluster starts in the text
    float size;
    float advance;
    Vec2 offset;
    Kind kind;
    bool runsToTheLeft = false; // the next one stands to its left, if that does so too
};

// Finds a face for every character and lets it choose and place the glyphs. All sizes are multiplied by `scale`.
std::vector<ShapedGlyph> Shape(std::string_view text, const TextStyle& style, float scale);
