#pragma once
#include <cstdint>
#include <filesystem>
#include <memory>

struct hb_buffer_t;
struct hb_font_t;

// Each font is a line of faces: what the first one cannot write, the next one does.
enum class Font : std::uint8_t {
    Regular,
    Bold,
    Codes, // Regular, but for the codes that a CodeShaper draws
    BoldCodes,
};

// Call once at start, with the folder that holds the font files. Throws, naming a file that is missing. Texts can be
// measured from then on, with or without a picture. Further calls do nothing.
void OpenFonts(const std::filesystem::path& folder);

// Draws the codes of an 8-bit encoding with the glyphs of the Devanagari face.
class CodeShaper {
public:
    virtual ~CodeShaper() = default;
    virtual bool Draws(char32_t code) const = 0;
    virtual void Shape(hb_buffer_t* codes) const = 0; // in place of hb_shape
};

hb_font_t* DevanagariShaper();
// From now on Font::Codes and Font::BoldCodes leave the codes that it draws to this one.
void DrawCodesWith(std::unique_ptr<CodeShaper> shaper);
