/*
 * Takes a syllable off the front of a text and writes it as codes of the 8-bit font. Convert
 * measures the syllable, MapGlyphs finds entries for its characters, and Emit sorts their glyphs:
 * bases go into _glyphs in order, marks into _diacritics by class. AddMarks then merges the marks
 * and sets them around the bases, and Write puts out the codes. Convert resets these fields and
 * _base at its start, so one object can serve one syllable after another. The caller goes on
 * behind the returned count, which is at least 1.
 */
#include "ui/text/Syllable.h"
#include <algorithm>

namespace IndicFontConverter::font {

namespace {
constexpr char32_t virama = 0x94D, om = 0x950, danda = 0x964;
constexpr Glyph placeholder = 35, omGlyph = 36, dandaGlyph = 42;
constexpr char32_t fontStart = 0x100; // the font has its glyphs at their codes from here on

// What a character is to a syllable. Each group is a bit, so that several fit into one number.
enum Group : unsigned {
    None = 0,
    Modifier = 1, // candrabindu, anusvara, visarga
    Vowel = 2,
    Consonant = 4,
    NuktaConsonant = 8,
    Sign = 16,
    VowelSign = 32,
    Virama = 64,
    Nukta = 128,
};

Group GroupOf(char32_t character)
{
    static constexpr struct {
        char32_t first, last;
        Group group;
    } groups[] = {
        {0x901, 0x903, Modifier},
        {0x905, 0x914, Vowel},
        {0x915, 0x939, Consonant},
        {0x93C, 0x93C, Nukta},
        {0x93E, 0x94C, VowelSign},
        {virama, virama, Virama},
        {0x94F, 0x94F, VowelSign},
        {0x956, 0x957, VowelSign},
        {0x958, 0x95F, NuktaConsonant},
        {0x970, 0x971, Sign},
        {0x972, 0x977, Vowel},
    };
    for (auto const& [first, last, group] : groups)
        if (character >= first && character <= last)
            return group;
    return None;
}

// The groups that may stand right before a character of this group within a syllable.
unsigned GroupsBefore(Group group)
{
    constexpr unsigned letters = Consonant | NuktaConsonant | Sign;
    // A consonant goes on only after a virama: 0x915 0x94D 0x937 is one syllable, 0x915 0x937 is
    // two. A vowel gets None, so it can only start a syllable.
    switch (group) {
    case Modifier:
        return Vowel | letters | VowelSign | Nukta;
    case Consonant:
    case NuktaConsonant:
    case Sign:
        return Virama;
    case VowelSign:
    case Virama:
        return letters | Nukta;
    case Nukta:
        return Consonant | Sign;
    default:
        return None;
    }
}

// Vowels that are written as another vowel and a sign.
bool StartsWithVowelPair(std::u32string_view text)
{
    return text.starts_with(U"\u0905\u0945") || text.starts_with(U"\u0906\u0945") || text.starts_with(U"\u0905\u0949");
}
}

int Syllable::parseSyllable_DV(std::u32string_view text)
{
    // Comes first because the groups let no vowel sign follow a vowel: the sign would be cut off,
    // and the next call would return -1 for it.
    if (StartsWithVowelPair(text))
        return 2;
    Group before = GroupOf(text.front());
    if (before == None)
        return 1;
    if (before & (Modifier | VowelSign | Virama | Nukta))
        return -1;
    std::size_t length = 1;
    for (; length < text.size(); ++length) {
        Group const group = GroupOf(text[length]);
        if (!(GroupsBefore(group) & before))
            break;
        before = group;
    }
    return static_cast<int>(length);
}

std::size_t Syllable::Convert(std::u32string_view text, std::u32string& output)
{
    _glyphs.clear();
    _diacritics.fill(0);
    _base = 0;

    if (text.front() == danda || text.front() == om) {
        output += fontStart + (text.front() == om ? omGlyph : dandaGlyph);
        return 1;
    }
    int length = parseSyllable_DV(text);
    // A sign alone gets the placeholder as a whole base, because PlaceMark refuses a last mark
    // without one. Only this one character is taken.
    if (length < 0) {
        _glyphs.push_back(placeholder);
        _base = B1;
        length = 1;
    }
    std::size_t const taken = MapGlyphs(text.substr(0, length));
    // One character is taken even so, or the caller would stay at the same place.
    if (taken == 0) {
        output += U'?';
        return 1;
    }
    AddMarks();
    Write(output);
    return taken;
}

// Goes as far as the entries lead. An entry that stops half-way leaves its first glyphs behind.
std::size_t Syllable::MapGlyphs(std::u32string_view syllable)
{
    std::size_t position = 0;
    while (position < syllable.size()) {
        auto const rest = syllable.substr(position);
        // Emit works inside the search: when it refuses an entry that fits, the search goes on to
        // a later one. The order of glyphMap therefore decides.
        auto const entry = std::ranges::find_if(_font.glyphMap, [&](const GlyphMap& candidate) {
            return rest.starts_with(candidate.LHS)
                && Emit(candidate, position == 0, candidate.LHS.size() == rest.size());
        });
        if (entry == _font.glyphMap.end())
            break;
        position += entry->LHS.size();
    }
    return position;
}

bool Syllable::Emit(const GlyphMap& entry, bool first, bool last)
{
    // A half form needs a letter to lean on, so at the end the whole letter shows its virama instead.
    bool const halfAtEnd = last && entry.LHS.back() == virama;
    for (Glyph const& glyph : entry.RHS) {
        int const type = _font.GetGlyphType(glyph), glyphClass = type & COMPLETEMASK;
        // Compares addresses, not values, so that a glyph standing twice in an entry is not taken
        // for the last one. The loop variable has to stay a reference for this.
        bool const completes = last && &glyph == &entry.RHS.back();
        if (glyphClass == REPH && !first)
            return false;
        if (glyphClass == 1)
            _glyphs.push_back(glyph);
        else if (glyphClass > D1) {
            if ((glyphClass == D2 && halfAtEnd) || !PlaceBase(glyph, type, completes))
                return false;
        } else if (!PlaceMark(glyph, glyphClass, completes))
            return false;
    }
    return true;
}

bool Syllable::PlaceBase(Glyph glyph, int type, bool completes)
{
    int const glyphClass = type & COMPLETEMASK;
    // Behind a whole base only a joined one may follow. Another base is refused, and the syllable
    // ends here unless a later entry fits.
    if ((_base & COMPLETEMASK) == B1 && glyphClass != RIGHTBASEINCOMPLETE)
        return false;
    _glyphs.push_back(glyph);
    // The full type is kept, not only its class, because Substitute may mask its upper bits too.
    _base = glyphClass == RIGHTBASEINCOMPLETE ? B1 : type;
    if (glyphClass == D2 && completes) {
        _glyphs.push_back(COMPLETIONGLYPH);
        _base = B1;
    }
    BlockContainedMarks();
    return true;
}

bool Syllable::PlaceMark(Glyph glyph, int markClass, bool completes)
{
    if ((_base & COMPLETEMASK) == D2) {
        _glyphs.push_back(COMPLETIONGLYPH);
        _base = B1;
    }
    Glyph& place = _diacritics[markClass - 1];
    // Each class has one place, and blocked counts as taken. A reph at the start gets through
    // while _base is still 0, as long as it is not the last glyph.
    if ((completes && (_base & COMPLETEMASK) != B1) || place != 0)
        return false;
    place = glyph;
    return true;
}

void Syllable::BlockContainedMarks()
{
    for (auto const& entry : _font.combinationGlyphs)
        if (entry.glyph == _glyphs.back())
            for (int const markClass : entry.diacritic)
                _diacritics[markClass - 1] = blocked;
}

// A vowel sign on the left reaches over all consonants, so two of them need a wider one. A stem alone is none.
int Syllable::BaseTypeForLeftMarks() const
{
    int const type = _font.GetGlyphType(_glyphs.front());
    if ((type & COMPLETEMASK) != D2)
        return 0;
    // One letter with its stem counts as whole: the type goes down by one, from class 11 to 10,
    // and keeps its upper half, so 27 becomes 26.
    return _glyphs.size() == 2 && _font.GetGlyphType(_glyphs.back()) <= D1 ? type - 1 : type;
}

void Syllable::AddMarks()
{
    // Has to be worked out before the loop, since a mark inserted on the left becomes the new
    // _glyphs.front().
    int const leftBase = BaseTypeForLeftMarks();
    std::vector<Glyph> marks;
    // blocked is not 0 and stays in the row until the loop skips it, so the marks on either side
    // of it do not become neighbours.
    std::ranges::copy_if(_diacritics, std::back_inserter(marks), [](Glyph mark) { return mark != 0; });
    for (std::span<const Glyph> rest{marks}; !rest.empty();) {
        Glyph mark = rest.front();
        auto const merged = std::ranges::find_if(_font.diacriticMap, [&](const DiacriticMap& entry) {
            return rest.size() >= entry.LHS.size() && std::ranges::equal(rest.first(entry.LHS.size()), entry.LHS);
        });
        if (merged != _font.diacriticMap.end())
            mark = merged->RHS;
        rest = rest.subspan(merged != _font.diacriticMap.end() ? merged->LHS.size() : 1);
        if (mark == blocked)
            continue;
        if (_font.Property(mark) == PropertyGlyphs::LEFT)
            _glyphs.insert(_glyphs.begin(), _font.Substitute(mark, leftBase));
        else
            _glyphs.push_back(_font.Substitute(mark, _base));
    }
}

// A glyph's space goes behind the marks that stand on the glyph.
void Syllable::Write(std::u32string& output) const
{
    Glyph space = 0;
    auto const writeSpace = [&] {
        if (space)
            output += fontStart + std::exchange(space, 0);
    };
    for (Glyph const glyph : _glyphs) {
        int const type = _font.GetGlyphType(glyph);
        // These types push the waiting space out first; other marks go before it. A glyph with
        // space S, a mark of type 3 and a base come out as glyph, mark, S, base.
        if (type >= D1 || type == 4 || type == 5)
            writeSpace();
        output += fontStart + glyph;
        if (Glyph const own = _font.GetKernChar(glyph))
            space = own;
    }
    // Behind the last glyph nothing else would push its space out.
    writeSpace();
}

}
