#pragma once
#include <cstdint>
#include <span>

namespace IndicFontConverter::font {

// The table of the Hindi font, in the form that LoadFont reads.
extern const std::span<const std::uint8_t> HindiFontData;

}
