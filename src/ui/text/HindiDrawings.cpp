/*
 * Works out, once in the constructor, which glyphs of a Devanagari font draw each code or short
 * run of codes. PiecesOf turns the conversion table around, from glyph to characters; DrawBase,
 * DrawMark and DrawSequence have HarfBuzz shape these characters and store the result under the
 * codes. Longest only reads that map, so the pointers it returns hold as long as this object does.
 */
#include "ui/text/HindiDrawings.h"
#include "ui/text/HindiFontData.h"
#include <algorithm>
#include <memory>

using namespace IndicFontConverter::font;

namespace {
constexpr char32_t fontStart = 0x100, stem = fontStart + COMPLETIONGLYPH;
constexpr char32_t viramaCode = fontStart + 194, joinedYa = fontStart + 172;
// Longest tries no more codes than this, so a longer key in the map, counting an added stem, would
// never be found.
constexpr std::size_t longestSequence = 3;

const std::u32string reph = U"\u0930\u094D", virama = U"\u094D", ya = U"\u092F", joiner = U"\u200D";

// The characters that each glyph stands for.
std::map<Glyph, std::u32string> PiecesOf(const MyFont& table)
{
    std::map<Glyph, std::u32string> pieces{{35, U"\u25CC"}, {36, U"\u0950"}, {42, U"\u0964"}};
    for (auto const& [text, glyphs] : table.glyphMap)
        if (glyphs.size() == 1)
            pieces[glyphs.front()] = text;
    // Signs that go with certain letters only.
    for (auto const& [text, glyphs] : table.glyphMap)
        pieces.try_emplace(glyphs.back(), 1, text.back());
    // A reph is RA and a virama, which come before their letter in Unicode text. It is put first
    // here because MarksOf looks for it at the start.
    for (auto const& [parts, merged] : table.diacriticMap) {
        auto const &first = pieces[parts.front()], &second = pieces[parts.back()];
        pieces[merged] = second == reph ? second + first : first + second;
    }
    // The shaper finds the width or height of a sign by itself.
    for (auto const& entry : table.substitutionGlyphs)
        for (auto const& [type, substitute] : entry.substitutes)
            pieces[substitute] = pieces[entry.glyph];
    // The rest of the first codes draws what it does in plain text.
    for (Glyph code = ' '; code < '@'; ++code)
        pieces.try_emplace(code, 1, code);
    return pieces;
}
}

HindiDrawings::HindiDrawings(hb_font_t* devanagari) : _font(devanagari), _table(LoadFont(HindiFontData))
{
    for (auto const& [glyph, piece] : PiecesOf(_table))
        if (ClassOf(glyph) > D1)
            DrawBase(glyph, piece);
        else
            DrawMark(glyph, piece);
    for (auto const& entry : _table.glyphMap)
        if (entry.RHS.size() > 1)
            DrawSequence(entry);
}

int HindiDrawings::ClassOf(Glyph glyph) const { return _table.GetGlyphType(glyph) & COMPLETEMASK; }

bool HindiDrawings::HasHalfForm(const std::u32string& letter) const
{
    return std::ranges::find(_table.glyphMap, letter + virama, &GlyphMap::LHS) != _table.glyphMap.end();
}

void HindiDrawings::DrawBase(Glyph glyph, std::u32string piece)
{
    char32_t const code = fontStart + glyph;
    // Stored with `starts` unset, so this part continues the syllable before it.
    if (ClassOf(glyph) == RIGHTBASEINCOMPLETE) {
        _drawings[{code}] = {GlyphsOf(piece), {}, false, false};
        return;
    }
    if (piece.ends_with(virama))
        piece.pop_back();
    // Virama and joiner ask the shaper for the half form. It needs a letter after it, hence
    // `open`.
    Drawing const whole{GlyphsOf(piece), {}, true, false}, joined{GlyphsOf(piece + virama + joiner), {}, true, true};
    // Such a code alone is the joined form; only the stem after it makes the letter whole.
    if (ClassOf(glyph) == D2) {
        _drawings[{code}] = joined;
        _drawings[{code, stem}] = whole;
        return;
    }
    _drawings[{code}] = whole;
    _drawings[{code, joinedYa}] = {GlyphsOf(piece + virama + ya), {}, true, false};
    // Where there is a half form, a virama is there to be seen.
    if (!HasHalfForm(piece))
        _drawings[{code, viramaCode}] = joined;
}

void HindiDrawings::DrawMark(Glyph glyph, std::u32string piece)
{
    constexpr char32_t signI = 0x93F;
    auto& drawing = _drawings[{char32_t(fontStart + glyph)}];
    if (std::erase(piece, signI))
        drawing = {MarksOf({signI}), MarksOf(piece), true, true};
    else
        drawing.glyphs = MarksOf(piece);
}

// Several glyphs that make one letter or sign, such as an AA and an E that make an O.
void HindiDrawings::DrawSequence(const GlyphMap& entry)
{
    std::u32string codes;
    for (Glyph const glyph : entry.RHS)
        codes += fontStart + glyph;
    int const first = ClassOf(entry.RHS.front());
    Drawing const drawing{first > D1 ? GlyphsOf(entry.LHS) : MarksOf(entry.LHS), {}, first > D1, false};
    _drawings[codes] = drawing;
    // As in DrawBase, the stem may follow; it is taken in with the sequence so that it isn't
    // looked up by itself.
    if (first == D2)
        _drawings[codes + stem] = drawing;
}

HindiDrawings::Glyphs HindiDrawings::GlyphsOf(std::u32string_view text) const
{
    std::unique_ptr<hb_buffer_t, decltype(&hb_buffer_destroy)> const buffer{hb_buffer_create(), hb_buffer_destroy};
    for (char32_t const character : text)
        hb_buffer_add(buffer.get(), character, 0);
    // Adding single characters does not mark the buffer as Unicode text, which guessing the script
    // and shaping rely on.
    hb_buffer_set_content_type(buffer.get(), HB_BUFFER_CONTENT_TYPE_UNICODE);
    hb_buffer_guess_segment_properties(buffer.get());
    // Without these flags a mark with no letter could bring a dotted circle with it, and the
    // joiner could leave a glyph of its own.
    hb_buffer_set_flags(buffer.get(),
        hb_buffer_flags_t(HB_BUFFER_FLAG_DO_NOT_INSERT_DOTTED_CIRCLE | HB_BUFFER_FLAG_REMOVE_DEFAULT_IGNORABLES));
    hb_shape(_font, buffer.get(), nullptr, 0);
    unsigned count = 0;
    auto const* infos = hb_buffer_get_glyph_infos(buffer.get(), &count);
    Glyphs glyphs(count);
    // After shaping, `codepoint` holds a glyph index of the font and no longer a character.
    std::transform(infos, infos + count, glyphs.begin(), [](auto& info) { return info.codepoint; });
    return glyphs;
}

// Marks take their shape on a letter, which is then left out.
HindiDrawings::Glyphs HindiDrawings::MarksOf(std::u32string piece) const
{
    static const std::u32string letter = U"\u091F";
    // The letter goes after a reph but before any other mark, as in ordinary text; otherwise the
    // shaper would not form the reph.
    auto glyphs = GlyphsOf(piece.insert(piece.starts_with(reph) ? reph.size() : 0, letter));
    std::erase(glyphs, GlyphsOf(letter).front());
    return glyphs;
}

std::pair<const HindiDrawings::Drawing*, std::size_t> HindiDrawings::Longest(std::u32string_view codes) const
{
    for (std::size_t length = std::min(longestSequence, codes.size()); length > 0; --length)
        if (auto const found = _drawings.find(codes.substr(0, length)); found != _drawings.end())
            return {&found->second, length};
    // An unknown code gives an empty drawing and a length of 1, so a caller that advances by the
    // length gets past it.
    static const Drawing none;
    return {&none, 1};
}
