#include "data/tables/LocalizationProhibitedWordTable.h"
#include "foundation/Unicode.h"
#include <cwctype>
#include <locale.h>

namespace Brenvik::Dalmora::Table {

static std::u32string Letters(std::string_view text)
{
    std::u32string letters;
    for (std::size_t at = 0; at < text.size();)
        letters += Orvo::Decode(text, at);
    return letters;
}

static std::u32string SmallLetters(std::string_view text)
{
    // This locale comes with the C library, so every machine agrees.
    static locale_t const plain = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
    auto letters = Letters(text);
    for (auto& letter : letters)
        letter = static_cast<char32_t>(towlower_l(static_cast<wint_t>(letter), plain));
    return letters;
}

// An empty word, or one of asterisks alone, would stand in every line and never be masked away.
static std::size_t Find(const std::u32string& line, const std::u32string& word)
{
    bool const isWord = word.find_first_not_of(U'*') != word.npos;
    return isWord ? line.find(word) : word.npos;
}

bool LocalizationProhibitedWordTable::ContainString(const std::string& str) const
{
    auto const line = SmallLetters(str);
    return First([&](auto& row) { return Find(line, Letters(row.Word)) != line.npos; });
}

// Characters outside the first plane count as two, as they do in the length of a text.
static std::string Mask(std::string_view text, const std::vector<bool>& hidden)
{
    std::string masked;
    for (std::size_t at = 0, letter = 0; at < text.size(); ++letter) {
        auto const begin = at;
        auto const character = Orvo::Decode(text, at);
        if (hidden[letter])
            masked.append(character > 0xFFFF ? 2 : 1, '*');
        else
            masked.append(text.substr(begin, at - begin));
    }
    return masked;
}

// Each pass hides the first place of every word, until none is left.
std::string LocalizationProhibitedWordTable::GetString(const std::string& str) const
{
    auto const line = SmallLetters(str);
    std::vector<bool> hidden(line.size());
    bool found = false;
    for (auto& row : FileOrder()) {
        auto const word = Letters(row.Word);
        auto const at = Find(line, word);
        if (at == line.npos)
            continue;
        std::fill_n(hidden.begin() + static_cast<std::ptrdiff_t>(at), word.size(), true);
        found = true;
    }
    return found ? GetString(Mask(str, hidden)) : str;
}

}
