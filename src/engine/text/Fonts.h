#pragma once
#include <cstdint>
#include <filesystem>
#include <string_view>

// Each font is a line of faces: what the first one cannot write, the next one does.
enum class Font : std::uint8_t {
    Regular, // Latin, Devanagari, Korean
    Bold,
    Codes, // Regular, but for the codes given to MapCode
};

// Call once at start, with the folder that holds the font files. Throws, naming a file that is missing. Texts can be
// measured from then on, with or without a picture. Further calls do nothing.
void OpenFonts(const std::filesystem::path& folder);

// From now on Font::Codes writes `code` as one glyph of the Devanagari face: the one that stands at `pick` once the
// face has shaped `piece`. Texts in an 8-bit Hindi encoding are written this way.
void MapCode(char32_t code, std::string_view piece, int pick = 0);
