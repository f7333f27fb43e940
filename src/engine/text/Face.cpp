#include "engine/text/Face.h"
#include <algorithm>
#include <cmath>
#include <ft2build.h>
#include <hb-ot.h>
#include <hb.h>
#include <stdexcept>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

void Face::Closer::operator()(hb_blob_t* blob) const { hb_blob_destroy(blob); }
void Face::Closer::operator()(hb_font_t* font) const { hb_font_destroy(font); }
void Face::Closer::operator()(FT_FaceRec_* face) const { FT_Done_Face(face); }

Face::Face(const std::filesystem::path& file, float thicker)
    : _file(hb_blob_create_from_file_or_fail(file.c_str()))
    , _thicker(thicker)
{
    if (!_file)
        throw std::runtime_error{"Font file missing: " + file.string()};
    hb_face_t* const face = hb_face_create(_file.get(), 0);
    _shaper.reset(hb_font_create(face));
    _unitsPerSize = static_cast<float>(hb_face_get_upem(face));
    hb_face_destroy(face);
    hb_font_extents_t extents{};
    if (!hb_font_get_h_extents(_shaper.get(), &extents))
        throw std::runtime_error{"Not a font: " + file.string()};
    // Some fonts ask for room for signs upon signs, and a name in them would have to be small to fit its place.
    constexpr float highest = 1.1f, deepest = 0.4f;
    _ascent = std::min(static_cast<float>(extents.ascender) / _unitsPerSize, highest);
    _descent = std::min(static_cast<float>(-extents.descender) / _unitsPerSize, deepest);
}

bool Face::Writes(char32_t code) const
{
    hb_codepoint_t glyph;
    return hb_font_get_nominal_glyph(_shaper.get(), code, &glyph);
}

FT_FaceRec_* Face::Outlines() const
{
    static FT_Library const library = [] {
        FT_Library made = nullptr;
        if (FT_Init_FreeType(&made))
            throw std::runtime_error{"FreeType does not start"};
        return made;
    }();
    if (!_outlines) {
        unsigned length = 0;
        auto const* bytes = reinterpret_cast<const FT_Byte*>(hb_blob_get_data(_file.get(), &length));
        FT_Face face = nullptr;
        if (FT_New_Memory_Face(library, bytes, length, 0, &face))
            throw std::runtime_error{"A font file has no outlines"};
        _outlines.reset(face);
    }
    return _outlines.get();
}

Face::Drawn Face::Draw(std::uint32_t glyph, float pixels, float shift) const
{
    FT_Face const face = Outlines();
    FT_Set_Char_Size(face, 0, std::lround(pixels * 64), 72, 72);
    // Light hinting sharpens the horizontal strokes and leaves the widths as they were measured.
    if (FT_Load_Glyph(face, glyph, FT_LOAD_TARGET_LIGHT))
        return {};
    if (_thicker > 0)
        FT_Outline_Embolden(&face->glyph->outline, std::lround(pixels * _thicker * 64));
    FT_Outline_Translate(&face->glyph->outline, std::lround(shift * 64), 0);
    if (FT_Render_Glyph(face->glyph, FT_RENDER_MODE_LIGHT))
        return {};
    auto const& bitmap = face->glyph->bitmap;
    Drawn drawn{face->glyph->bitmap_left, face->glyph->bitmap_top, int(bitmap.width), int(bitmap.rows), {}};
    drawn.coverage.resize(std::size_t(drawn.width) * drawn.height);
    for (int row = 0; row < drawn.height; ++row)
        std::copy_n(bitmap.buffer + row * bitmap.pitch, drawn.width, &drawn.coverage[std::size_t(row) * drawn.width]);
    return drawn;
}
