#pragma once
#include <cstddef>
#include <string>
#include <string_view>

// The little that the library needs to know of characters. Texts are UTF-8 everywhere.
namespace Orvo {

// Reads the character at a position and moves behind it. A broken one reads as U+FFFD, one byte long.
char32_t Decode(std::string_view text, std::size_t& position);

void Encode(char32_t character, std::string& text); // at its end; what is no character becomes U+FFFD

bool IsSpaceSeparator(char32_t character); // blanks that part words on a line: no tab, no line end
bool IsWhiteSpace(char32_t character);
std::string_view Trim(std::string_view text);

// An order of texts; two texts are equal when neither comes first.
using TextOrder = bool (*)(std::string_view, std::string_view);
bool Ordinal(std::string_view a, std::string_view b);
bool OrdinalIgnoreCase(std::string_view a, std::string_view b);

}
