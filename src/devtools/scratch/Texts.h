#pragma once
#include <string>

namespace Scratch {

// Puts each Devanagari vowel sign I before the letter that it follows, as it is written.
std::string changeHindiGlyph(const std::string& originalText);

// The fraction of a number in digits, always with five places: ".09800".
std::string FiveDecimals(const std::string& number);

}
