/*
 * Turns a byte table into the lists of a MyFont and answers questions about single glyphs from
 * them. LoadFont passes one TableReader through all the Read functions, and each read takes its
 * bytes off the front, so the order of the calls is the format of the table. Counts come before
 * the entries they count. A glyph without an entry is no error: the queries answer it with -1, 0
 * or the glyph itself.
 */
#include "ui/text/MyFont.h"
#include <algorithm>
#include <stdexcept>

namespace IndicFontConverter::font {

namespace {
class TableReader {
public:
    explicit TableReader(std::span<const std::uint8_t> data) : _rest(data) { }

    int Byte()
    {
        if (_rest.empty())
            throw std::logic_error{"A font table ends too early"};
        int const byte = _rest.front();
        _rest = _rest.subspan(1);
        return byte;
    }

    // One byte, or 255 and two more.
    Glyph Code()
    {
        int const byte = Byte();
        if (byte < 255)
            return static_cast<Glyph>(byte);
        // The high byte is read in a statement of its own because C++ does not fix which side of |
        // is evaluated first. The bytes 255, 1, 44 give 1 * 256 + 44 = 300, and 255 itself takes
        // three bytes: 255, 0, 255.
        int const high = Byte();
        return static_cast<Glyph>(high << 8 | Byte());
    }

    template <class Read>
    auto List(int count, Read read)
    {
        std::vector<decltype(read())> list;
        while (count-- > 0)
            list.push_back(read());
        return list;
    }

    std::vector<Glyph> Codes(int count)
    {
        return List(count, [this] { return Code(); });
    }
    std::vector<int> Bytes(int count)
    {
        return List(count, [this] { return Byte(); });
    }

    bool AtEnd() const { return _rest.empty(); }

private:
    std::span<const std::uint8_t> _rest;
};

GlyphMap ReadGlyphMap(TableReader& table)
{
    GlyphMap entry;
    for (int const character : table.Bytes(table.Byte()))
        entry.LHS += char32_t{0x900} + character;
    entry.RHS = table.Codes(table.Byte());
    return entry;
}

DiacriticMap ReadDiacriticMap(TableReader& table)
{
    auto merged = table.Codes(table.Byte());
    return {std::move(merged), table.Code()};
}

PropertyGlyphs ReadProperty(TableReader& table)
{
    Glyph const glyph = table.Code();
    return {glyph, table.Byte()};
}

SubstitutionGlyphs ReadSubstitution(TableReader& table)
{
    Glyph const glyph = table.Code();
    int const length = table.Byte(), mask = table.Byte();
    return {glyph, mask, table.List(length, [&] {
                int const baseType = table.Byte();
                return std::pair{baseType, table.Code()};
            })};
}

CombinationGlyphs ReadCombination(TableReader& table)
{
    Glyph const glyph = table.Code();
    return {glyph, table.Bytes(table.Byte())};
}

kerning ReadKerning(TableReader& table)
{
    Glyph const glyph = table.Code();
    return {glyph, table.Code()};
}

template <class Entry>
const Entry* Find(const std::vector<Entry>& entries, Glyph glyph)
{
    auto const found = std::ranges::find(entries, glyph, &Entry::glyph);
    return found == entries.end() ? nullptr : &*found;
}
}

MyFont LoadFont(std::span<const std::uint8_t> data)
{
    TableReader table{data};
    MyFont font;
    int const glyphs = table.Code();
    // Both lists have the same length, because GetGlyphType uses a place in Id as the place in
    // type.
    font.Id = table.Codes(glyphs);
    font.type = table.Bytes(glyphs);
    font.glyphMap = table.List(table.Code(), [&] { return ReadGlyphMap(table); });
    font.diacriticMap = table.List(table.Byte(), [&] { return ReadDiacriticMap(table); });
    font.propertyGlyphs = table.List(table.Byte(), [&] { return ReadProperty(table); });
    font.substitutionGlyphs = table.List(table.Byte(), [&] { return ReadSubstitution(table); });
    font.combinationGlyphs = table.List(table.Byte(), [&] { return ReadCombination(table); });
    font.kerningGlyphs = table.List(table.Byte(), [&] { return ReadKerning(table); });
    // A wrong count shifts the reads after it, so the 0 and the empty rest check the table as a
    // whole.
    if (table.Byte() != 0 || !table.AtEnd())
        throw std::logic_error{"A font table does not end with a single 0"};
    return font;
}

int MyFont::GetGlyphType(Glyph glyph) const
{
    auto const found = std::ranges::lower_bound(Id, glyph);
    // For a missing glyph lower_bound gives the next higher code or the end, so both are ruled out
    // before the type is read.
    return found == Id.end() || *found != glyph ? -1 : type[found - Id.begin()];
}

int MyFont::Property(Glyph glyph) const
{
    auto const* entry = Find(propertyGlyphs, glyph);
    return entry ? entry->property : 0;
}

Glyph MyFont::Substitute(Glyph glyph, int baseType) const
{
    // Only the bits in the mask count: with mask 15, a base of type 27 is looked up as 11. If no
    // type fits, the glyph keeps its shape.
    if (auto const* entry = Find(substitutionGlyphs, glyph))
        for (auto const& [type, substitute] : entry->substitutes)
            if (type == (entry->mask & baseType))
                return substitute;
    return glyph;
}

Glyph MyFont::GetKernChar(Glyph glyph) const
{
    auto const* entry = Find(kerningGlyphs, glyph);
    return entry ? entry->kernglyph : Glyph{0};
}

}
