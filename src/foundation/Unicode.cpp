#include "foundation/Unicode.h"
#include <algorithm>
#include <cwctype>
#include <locale.h>

namespace Orvo {

static constexpr char32_t broken = 0xFFFD;

// The bytes of a character, by the first of them; 0 if none begins with it.
static int Length(unsigned char first)
{
    if (first < 0x80)
        return 1;
    return first >= 0xC2 && first < 0xE0 ? 2
        : first >= 0xE0 && first < 0xF0  ? 3
        : first >= 0xF0 && first < 0xF5  ? 4
                                         : 0;
}

char32_t Decode(std::string_view text, std::size_t& position)
{
    auto const first = static_cast<unsigned char>(text[position++]);
    int const length = Length(first);
    if (length == 1)
        return first;
    if (length == 0 || position + length - 1 > text.size())
        return broken;
    char32_t character = first & (0x7F >> length);
    for (int i = 0; i < length - 1; ++i) {
        auto const next = static_cast<unsigned char>(text[position + i]);
        if ((next & 0xC0) != 0x80)
            return broken;
        character = character << 6 | (next & 0x3F);
    }
    position += length - 1;
    return character;
}

void Encode(char32_t character, std::string& text)
{
    if ((character >= 0xD800 && character < 0xE000) || character > 0x10FFFF)
        character = broken;
    int const more = character < 0x80 ? 0 : character < 0x800 ? 1 : character < 0x10000 ? 2 : 3;
    constexpr int firstBytes[] = {0, 0xC0, 0xE0, 0xF0};
    text += static_cast<char>(firstBytes[more] | character >> 6 * more);
    for (int left = more - 1; left >= 0; --left)
        text += static_cast<char>(0x80 | (character >> 6 * left & 0x3F));
}

bool IsSpaceSeparator(char32_t c)
{
    return c == ' ' || c == 0xA0 || c == 0x1680 || (c >= 0x2000 && c <= 0x200A) || c == 0x202F || c == 0x205F
        || c == 0x3000;
}

bool IsWhiteSpace(char32_t c)
{
    return IsSpaceSeparator(c) || (c >= '\t' && c <= '\r') || c == 0x85 || c == 0x2028 || c == 0x2029;
}

std::string_view Trim(std::string_view text)
{
    std::size_t begin = text.size(), end = text.size();
    for (std::size_t next = 0; next < text.size();) {
        auto const start = next;
        if (IsWhiteSpace(Decode(text, next)))
            continue;
        begin = std::min(begin, start);
        end = next;
    }
    return text.substr(begin, end - begin);
}

bool Ordinal(std::string_view a, std::string_view b) { return a < b; }

static char32_t Upper(char32_t character)
{
    // This locale comes with the C library; the user's own would compare differently on each machine.
    static locale_t const plain = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
    if (character < 0x80 || !plain)
        return character >= 'a' && character <= 'z' ? character - 32 : character;
    return towupper_l(static_cast<wint_t>(character), plain);
}

bool OrdinalIgnoreCase(std::string_view a, std::string_view b)
{
    for (std::size_t i = 0, j = 0; j < b.size();) {
        if (i == a.size())
            return true;
        auto const left = Upper(Decode(a, i)), right = Upper(Decode(b, j));
        if (left != right)
            return left < right;
    }
    return false;
}

}
