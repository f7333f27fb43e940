/*
 * Turns a text into a row of glyphs in reading order, each with its face, size, advance and the
 * byte it came from. ReadLetters takes out the size tags and decodes the rest, ChooseFaces gives
 * each letter a face, and JoinWordsToTheLeft corrects the blanks between some words. Shape then
 * cuts the row into runs of one face, one size and one code shaper and has each run shaped as a
 * whole. Until Add looks up the byte, a cluster is an index into the letters, so their vectors
 * must stay in step.
 */
#include "engine/text/Shaping.h"
#include "engine/text/Face.h"
#include <algorithm>
#include <charconv>
#include <hb.h>
#include <memory>

namespace {
using Buffer = std::unique_ptr<hb_buffer_t, decltype(&hb_buffer_destroy)>;

// The characters of a text without its tags. The shaper reads them in one row, so each property has its own.
struct Letters {
    // The same index means the same letter in all four vectors. Bytes count in the text with its
    // tags, and the faces are filled in later by ChooseFaces.
    std::vector<std::uint32_t> codes, bytes;
    std::vector<float> sizes;
    std::vector<const Face*> faces;
};

// The shaper's own decoder puts a replacement sign where the bytes are no UTF-8.
void Decode(std::string_view text, std::size_t from, std::size_t to, float size, Letters& letters)
{
    Buffer const buffer{hb_buffer_create(), hb_buffer_destroy};
    hb_buffer_set_replacement_codepoint(buffer.get(), 0xFFFD);
    // The whole text goes in with a range, so that the clusters count from the start of the text
    // and not of the piece.
    hb_buffer_add_utf8(buffer.get(), text.data(), int(text.size()), unsigned(from), int(to - from));
    unsigned count = 0;
    auto const* infos = hb_buffer_get_glyph_infos(buffer.get(), &count);
    for (unsigned i = 0; i < count; ++i) {
        auto const code = infos[i].codepoint;
        if (code == '\r')
            continue;
        // A tab or another control character becomes a blank. As '\r' was dropped above, "\r\n"
        // makes one line feed.
        letters.codes.push_back(code < ' ' && code != '\n' ? ' ' : code);
        letters.bytes.push_back(infos[i].cluster);
        letters.sizes.push_back(size);
    }
}

// The length of a size tag at the start of `text`, or none. `sizes` holds the sizes of the open tags.
std::size_t ReadTag(std::string_view text, std::vector<float>& sizes)
{
    constexpr std::string_view open = "<size=", close = "</size>";
    // The lowest entry is the size of the style and is never taken off, so a closing tag without
    // an open one stays in the text as it is.
    if (text.starts_with(close) && sizes.size() > 1) {
        sizes.pop_back();
        return close.size();
    }
    if (!text.starts_with(open))
        return 0;
    float size = 0;
    auto const [end, error] = std::from_chars(text.data() + open.size(), text.data() + text.size(), size);
    // The number must end right before a '>', or the tag is shown as plain text. Asking for the
    // range this way round refuses "nan" too. For "<size=40>" the result is 6 + 2 + 1 = 9.
    if (error != std::errc{} || end == text.data() + text.size() || *end != '>' || !(size > 0 && size <= 1000))
        return 0;
    sizes.push_back(size);
    return end + 1 - text.data();
}

Letters ReadLetters(std::string_view text, const TextStyle& style)
{
    Letters letters;
    std::vector<float> sizes{style.size};
    std::size_t from = 0;
    for (std::size_t at = 0; style.markup == TextStyle::Markup::Sizes && at < text.size();) {
        // Taken before ReadTag changes the stack, because the letters in front of a tag still have
        // the old size. In "a<size=40>b" the tag is found at 1: "a" is decoded in the style's
        // size, `from` becomes 10, and "b" gets size 40 and byte 10.
        float const size = sizes.back();
        if (auto const tag = ReadTag(text.substr(at), sizes)) {
            Decode(text, from, at, size, letters);
            from = at += tag;
        } else
            ++at;
    }
    Decode(text, from, text.size(), sizes.back(), letters);
    return letters;
}

// Marks and joiners belong to the letter before them, whichever face has that.
bool Joins(std::uint32_t code)
{
    auto const category = hb_unicode_general_category(hb_unicode_funcs_get_default(), code);
    // The two joiners are named by their codes because their category is neither of the two for
    // marks.
    return code == 0x200C || code == 0x200D || category == HB_UNICODE_GENERAL_CATEGORY_NON_SPACING_MARK
        || category == HB_UNICODE_GENERAL_CATEGORY_SPACING_MARK;
}

// Goes by the script of the character. A blank has no script of its own and gives false, which is
// why JoinWordsToTheLeft asks about the letter behind it.
bool RunsToTheLeft(std::uint32_t code)
{
    auto const script = hb_unicode_script(hb_unicode_funcs_get_default(), code);
    return hb_script_get_horizontal_direction(script) == HB_DIRECTION_RTL;
}

// Good for one call of Shape, which moves the glyphs out.
class Shaper {
public:
    Shaper(std::string_view text, const TextStyle& style, float scale)
        : _letters(ReadLetters(text, style))
        , _font(style.font)
        , _scale(scale)
    {
        // The faces must be chosen first, since the next step compares them.
        ChooseFaces();
        JoinWordsToTheLeft();
    }

    std::vector<ShapedGlyph> Shape()
    {
        for (std::size_t at = 0; at < _letters.codes.size();) {
            if (_letters.codes[at] == '\n')
                AddLineFeed(at++);
            else
                at = ShapeRun(at);
        }
        return std::move(_glyphs);
    }

private:
    // A letter that no face has is left out.
    void ChooseFaces()
    {
        std::size_t kept = 0;
        const Face* before = nullptr;
        for (std::size_t i = 0; i < _letters.codes.size(); ++i) {
            auto const code = _letters.codes[i];
            // A line feed takes the first face without asking whether that can write it, or it
            // might be dropped and the line break lost. A mark stays with the face before it where
            // possible: another face would end the run, and the mark would be shaped apart from
            // its letter.
            const Face* const face = CodeShaperFor(_font, code) ? &DevanagariFace(_font)
                : code == '\n'                                  ? &FirstFace(_font)
                : before && Joins(code) && before->Writes(code) ? before
                                                                : FaceThatWrites(code, _font);
            if (!face)
                continue;
            before = face;
            _letters.faces.push_back(face);
            // Letters move forward in place. This works because `kept` is never ahead of `i`: if
            // the second of three has no face, the third moves to index 1 and two remain.
            _letters.codes[kept] = code;
            _letters.bytes[kept] = _letters.bytes[i];
            _letters.sizes[kept++] = _letters.sizes[i];
        }
        _letters.codes.resize(kept);
        _letters.bytes.resize(kept);
        _letters.sizes.resize(kept);
    }

    // The blanks between words that run to the left belong to them, or the words would stand in the wrong order.
    void JoinWordsToTheLeft()
    {
        // Written as i + 1 < size, so that an empty row does not wrap around below zero. With the
        // blank in the same face as its neighbours, ShapeRun can take both words in one run and
        // reverse them together.
        for (std::size_t i = 1; i + 1 < _letters.codes.size(); ++i)
            if (_letters.codes[i] == ' ' && _letters.faces[i - 1] == _letters.faces[i + 1]
                && _letters.faces[i - 1]->Writes(' ') && RunsToTheLeft(_letters.codes[i + 1]))
                _letters.faces[i] = _letters.faces[i - 1];
    }

    float Scale(const Face& face, std::size_t letter) const
    {
        // Turns the font's own units into those of the layout. If UnitsPerSize() is 2048, a letter
        // of size 32 at scale 1 gives 1/64, and an advance of 1024 becomes 16.
        return _letters.sizes[letter] * _scale / face.UnitsPerSize();
    }

    void Add(const Face* face, std::uint32_t index, std::size_t letter, float advance, Vec2 offset,
        ShapedGlyph::Kind kind = ShapedGlyph::Kind::Plain)
    {
        _glyphs.push_back(
            {face, index, _letters.bytes[letter], _letters.sizes[letter] * _scale, advance, offset, kind});
    }

    // A blank without width, so that a cursor can stand before it.
    void AddLineFeed(std::size_t letter)
    {
        hb_codepoint_t blank = 0;
        auto const& face = FirstFace(_font);
        hb_font_get_nominal_glyph(face.Shaper(), ' ', &blank);
        Add(&face, blank, letter, 0, {}, ShapedGlyph::Kind::LineFeed);
    }

    // From `first` on as far as one face in one size goes.
    std::size_t ShapeRun(std::size_t first)
    {
        const CodeShaper* const codes = CodeShaperFor(_font, _letters.codes[first]);
        const Face* const face = _letters.faces[first];
        std::size_t end = first + 1;
        // The code shaper is compared as well as the face, because letters in the Devanagari face
        // may go to either shaper.
        while (end < _letters.codes.size() && _letters.codes[end] != '\n'
            && _letters.sizes[end] == _letters.sizes[first] && CodeShaperFor(_font, _letters.codes[end]) == codes
            && _letters.faces[end] == face)
            ++end;
        ShapeWith(*face, codes, first, end);
        return end;
    }

    void ShapeWith(const Face& face, const CodeShaper* codes, std::size_t first, std::size_t end)
    {
        Buffer const buffer{hb_buffer_create(), hb_buffer_destroy};
        // All letters go in with a range, so that the clusters come back as indexes into _letters
        // and the shaper knows the neighbours of the run.
        hb_buffer_add_utf32(
            buffer.get(), _letters.codes.data(), int(_letters.codes.size()), unsigned(first), int(end - first));
        // Direction and script are derived from the letters of the run, and the direction decides
        // below whether the glyphs are reversed.
        hb_buffer_guess_segment_properties(buffer.get());
        // Without joined letters a cursor can stand between any two.
        hb_feature_t const noLigatures{HB_TAG('l', 'i', 'g', 'a'), 0, 0, unsigned(-1)};
        if (codes)
            codes->Shape(buffer.get());
        else
            hb_shape(face.Shaper(), buffer.get(), &noLigatures, 1);

        unsigned count = 0;
        // Read only after shaping: `codepoint` is now the index of a glyph, and there may be more
        // or fewer of them than letters.
        auto const* infos = hb_buffer_get_glyph_infos(buffer.get(), &count);
        auto const* places = hb_buffer_get_glyph_positions(buffer.get(), &count);
        // A run has one face and one size, so the scale of its first letter holds for all.
        float const scale = Scale(face, first);
        auto const before = _glyphs.size();
        for (unsigned i = 0; i < count; ++i)
            Add(&face, infos[i].codepoint, infos[i].cluster, float(places[i].x_advance) * scale,
                Vec2{float(places[i].x_offset), float(places[i].y_offset)} * scale,
                _letters.codes[infos[i].cluster] == ' ' ? ShapedGlyph::Kind::Space : ShapedGlyph::Kind::Plain);
        if (hb_buffer_get_direction(buffer.get()) != HB_DIRECTION_RTL)
            return;
        // This restores the order of reading: glyphs that come as C B A are stored as A B C. Only
        // those of this run are touched, from `before` on. FromTheLeft turns them back once the
        // lines are known.
        std::reverse(_glyphs.begin() + std::ptrdiff_t(before), _glyphs.end()); // the shaper goes from left to right
        for (auto i = before; i < _glyphs.size(); ++i)
            _glyphs[i].runsToTheLeft = true;
    }

    Letters _letters;
    Font _font;
    float _scale;
    std::vector<ShapedGlyph> _glyphs;
};
}

std::vector<ShapedGlyph> Shape(std::string_view text, const TextStyle& style, float scale)
{
    return Shaper{text, style, scale}.Shape();
}
