#pragma once
#include "engine/text/Fonts.h"
#include <cstdint>
#include <filesystem>
#include <memory>
#include <optional>
#include <vector>

struct FT_FaceRec_;
struct hb_blob_t;
struct hb_font_t;

// One font file. What is measured counts in parts of the font's size.
class Face {
public:
    // How a glyph covers its pixels, top row first; left and top lead from its place on the baseline to the first one.
    struct Drawn {
        int left = 0, top = 0, width = 0, height = 0;
        std::vector<std::uint8_t> coverage;
    };

    // A font that has no bold file gets thicker strokes, by a part of its size.
    explicit Face(const std::filesystem::path& file, float thicker = 0);

    bool Writes(char32_t code) const;
    float Ascent() const { return _ascent; }
    float Descent() const { return _descent; }
    float UnitsPerSize() const { return _unitsPerSize; }
    hb_font_t* Shaper() const { return _shaper.get(); }
    // `shift` moves the glyph to the right by a part of a pixel.
    Drawn Draw(std::uint32_t glyph, float pixels, float shift) const;

private:
    struct Closer {
        void operator()(hb_blob_t* blob) const;
        void operator()(hb_font_t* font) const;
        void operator()(FT_FaceRec_* face) const;
    };
    FT_FaceRec_* Outlines() const;

    std::unique_ptr<hb_blob_t, Closer> _file;
    std::unique_ptr<hb_font_t, Closer> _shaper;
    mutable std::unique_ptr<FT_FaceRec_, Closer> _outlines; // opened when something is drawn
    float _ascent = 0, _descent = 0, _unitsPerSize = 0, _thicker;
};

const Face& FirstFace(Font font);
const Face* FaceThatWrites(char32_t code, Font font); // or none

// Who draws a code of this font with the glyphs of the Devanagari face; none for what a face writes itself.
const CodeShaper* CodeShaperFor(Font font, char32_t code);
const Face& DevanagariFace(Font font);
