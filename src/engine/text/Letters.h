#pragma once
#include <algorithm>
#include <string>

// Texts are UTF-8: a letter has one byte or several.
inline bool ContinuesLetter(char byte) { return (byte & 0xC0) == 0x80; }

// As much of a text as fits into so many bytes, without a part of a letter.
inline std::string Shortened(const std::string& text, std::size_t bytes)
{
    auto end = std::min(text.size(), bytes);
    while (end > 0 && end < text.size() && ContinuesLetter(text[end]))
        --end;
    return text.substr(0, end);
}
