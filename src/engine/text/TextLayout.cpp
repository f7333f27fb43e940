/*
 * Sets shaped glyphs in lines, finds the size in which a text fits a box, and translates between
 * bytes and cursor positions. The constructor shapes the text, lets LineBreaker divide the row
 * into spans, and then gives each span its height, indent and order from left to right. All spans
 * are known before the first is placed, since an unlimited width is aligned by the widest line. A
 * line's glyph indexes hold for the shaped row and for _glyphs alike, because glyphs change places
 * only within their line. Fitted lays the text out anew for each size it tries and leaves what is
 * still too long to Ended.
 */
#include "engine/text/TextLayout.h"
#include "engine/text/Face.h"
#include "engine/text/Shaping.h"
#include <algorithm>

namespace {
using Kind = ShapedGlyph::Kind;

// `end` is one past the last glyph. The width leaves out the closing blanks where a line was too
// wide, but counts them before a line feed or the end of the text.
struct Span {
    std::size_t first, end;
    float width;
};

// A text set to its own width must not break because of a rounding.
constexpr float tolerance = 0.01f;

class LineBreaker {
public:
    LineBreaker(const std::vector<ShapedGlyph>& glyphs, float width) : _glyphs(glyphs), _width(width + tolerance) { }

    std::vector<Span> Break()
    {
        // With glyphs 10 wide and a width of 35, "ab cd" reaches 40 at "c". The line closes behind
        // the blank with a width of 20, and "c" is measured again as the start of the next.
        for (std::size_t i = 0; i < _glyphs.size(); ++i) {
            auto const& glyph = _glyphs[i];
            if (i == _first || glyph.byte != _glyphs[i - 1].byte)
                _cluster = i;
            _pen += glyph.advance;
            // The line feed is the last glyph of the line it ends. A blank that goes beyond the
            // width does not break the line, for only plain glyphs are checked.
            if (glyph.kind == Kind::LineFeed)
                Close(i + 1, _pen);
            else if (glyph.kind == Kind::Space)
                _gap = i + 1;
            else if (_pen > _width && BreakLine())
                i = _first - 1; // the next line begins here
        }
        // Closes even when nothing is left, so an empty text has one line and a line feed at the
        // end opens another.
        Close(_glyphs.size(), _pen);
        return std::move(_lines);
    }
    bool CutWord() const { return _cutWord; }

private:
    void Close(std::size_t end, float width)
    {
        _lines.push_back({_first, end, width});
        _first = _gap = end;
        _pen = 0;
    }

    // Before the word that is too much, or within it if it stands alone. A cluster stays whole.
    bool BreakLine()
    {
        std::size_t end = _gap;
        // No blank in this line yet, so the break goes before the current cluster.
        if (end <= _first) {
            end = _cluster;
            // A single cluster wider than the line stays in it. Breaking here would make an empty
            // line and come back to the same glyph forever.
            if (end <= _first)
                return false;
            _cutWord = true;
        }
        Close(end, WidthWithoutSpaces(end));
        return true;
    }

    float WidthWithoutSpaces(std::size_t end) const
    {
        while (end > _first && _glyphs[end - 1].kind == Kind::Space)
            --end;
        float width = 0;
        for (std::size_t i = _first; i < end; ++i)
            width += _glyphs[i].advance;
        return width;
    }

    const std::vector<ShapedGlyph>& _glyphs;
    float _width;
    std::vector<Span> _lines;
    std::size_t _first = 0, _gap = 0, _cluster = 0; // of the line, behind its last space, of the letter
    float _pen = 0;
    bool _cutWord = false;
};

struct Reach {
    float ascent = 0, descent = 0;

    void Include(const Face& face, float size)
    {
        // The two maxima are kept apart, as the highest and the deepest glyph may be different
        // ones.
        ascent = std::max(ascent, face.Ascent() * size);
        descent = std::max(descent, face.Descent() * size);
    }
};

// The font's first face counts in every line, so that Latin and Korean lines are equally high.
Reach ReachOf(const Span& line, const std::vector<ShapedGlyph>& glyphs, const Face& first, float size)
{
    Reach reach;
    for (std::size_t i = line.first; i < line.end; ++i) {
        reach.Include(*glyphs[i].face, glyphs[i].size);
        reach.Include(first, glyphs[i].size);
    }
    // An empty line has no glyph to take a size from, so the style gives it.
    if (line.first == line.end)
        reach.Include(first, size);
    return reach;
}

// The glyphs of a line from left to right. The blanks at its end stay there, for they have no part in its width.
std::vector<ShapedGlyph> FromTheLeft(const Span& line, const std::vector<ShapedGlyph>& glyphs)
{
    std::vector<ShapedGlyph> row{
        glyphs.begin() + std::ptrdiff_t(line.first), glyphs.begin() + std::ptrdiff_t(line.end)};
    auto end = row.end();
    while (end != row.begin() && (end - 1)->kind != Kind::Plain)
        --end;
    for (auto first = row.begin(); first != end;) {
        // `last` is the first glyph that does not run to the left. It keeps its place and is
        // skipped: A, then 1 2 3 running to the left, then B, becomes A 3 2 1 B.
        auto const last = std::find_if(first, end, [&](auto& glyph) { return !glyph.runsToTheLeft; });
        std::reverse(first, last);
        first = last == end ? end : last + 1;
    }
    return row;
}

float Indent(TextStyle::Align align, float room)
{
    return align == TextStyle::Align::Left ? 0 : align == TextStyle::Align::Centre ? room / 2 : room;
}
}

TextLayout::TextLayout(std::string_view text, const TextStyle& style, float width) : TextLayout(text, style, width, 1)
{
}

TextLayout::TextLayout(std::string_view text, const TextStyle& style, float width, float scale)
{
    auto const shaped = Shape(text, style, scale);
    LineBreaker breaker{shaped, width};
    auto const spans = breaker.Break();
    _cutWord = breaker.CutWord();
    for (auto const& span : spans)
        _size.x = std::max(_size.x, span.width);
    // Behind the last glyph this gives the length of the text, which becomes the endByte of the
    // last line.
    auto const byteAt = [&](std::size_t glyph) {
        return std::uint32_t(glyph < shaped.size() ? shaped[glyph].byte : text.size());
    };
    for (auto const& span : spans) {
        auto const reach = ReachOf(span, shaped, FirstFace(style.font), style.size * scale);
        // An infinite width would leave infinite room, so the widest line takes its place.
        float const left = Indent(style.align, (width == Unlimited ? _size.x : width) - span.width);
        _lines.push_back({_size.y, reach.ascent + reach.descent, left, span.width, byteAt(span.first), byteAt(span.end),
            span.first, span.end});
        // The baseline lies below the top of the line by its ascent, and y runs up.
        Vec2 pen{left, -_size.y - reach.ascent};
        for (auto const& glyph : FromTheLeft(span, shaped)) {
            // The offset moves this glyph alone and leaves the pen where it is.
            _glyphs.push_back({glyph.face, glyph.index, glyph.size, pen + glyph.offset, glyph.byte});
            pen.x += glyph.advance;
        }
        _size.y += _lines.back().height;
    }
}

bool TextLayout::Fits(Vec2 box) const
{
    return !_cutWord && _size.x <= box.x + tolerance && _size.y <= box.y + tolerance;
}

TextLayout TextLayout::Fitted(std::string_view text, const TextStyle& style, Vec2 box, float smallest)
{
    TextLayout best{text, style, box.x};
    if (best.Fits(box))
        return best;
    // A style smaller than `smallest` must not be enlarged.
    smallest = std::min(smallest, style.size);
    best = TextLayout{text, style, box.x, smallest / style.size};
    if (!best.Fits(box))
        return Ended(text, style, box, smallest / style.size, best);
    // Whole sizes only: texts of one kind then share their glyphs.
    int low = int(smallest) + 1, high = int(std::ceil(style.size)) - 1;
    // `best` always fits, and the search assumes that a size fits if a larger one does. From 32
    // down to 24 it looks at 25 to 31: first 28, then 30 if that fits or 26 if not.
    while (low <= high) {
        int const middle = (low + high) / 2;
        TextLayout tried{text, style, box.x, float(middle) / style.size};
        if (tried.Fits(box)) {
            best = std::move(tried);
            low = middle + 1;
        } else
            high = middle - 1;
    }
    return best;
}

// As much of the text as fits, and the sign that there is more. One line is shown whatever its height.
TextLayout TextLayout::Ended(
    std::string_view text, const TextStyle& style, Vec2 box, float scale, const TextLayout& whole)
{
    box.y = std::max(box.y, whole._lines.front().height);
    if (whole.Fits(box))
        return whole;
    std::vector<std::uint32_t> bytes;
    for (auto const& glyph : whole._glyphs)
        bytes.push_back(glyph.byte);
    // Sorted, entry n is the place where the n-th glyph in reading order starts in the text.
    std::ranges::sort(bytes); // some stand from right to left
    // Cuts before the given glyph and drops the blanks there. If nothing but blanks is left, npos
    // + 1 is 0 and only the sign remains.
    auto const ended = [&](std::size_t glyph) {
        auto const start = text.substr(0, bytes[glyph]);
        return TextLayout{std::string{start.substr(0, start.find_last_not_of(' ') + 1)} + "…", style, box.x, scale};
    };
    std::size_t low = 0, high = whole._glyphs.size();
    // `low` is the longest cut known to fit, or 0, which is taken untested. `high` is one that is
    // too long.
    while (low + 1 < high) {
        auto const middle = (low + high) / 2;
        (ended(middle).Fits(box) ? low : high) = middle;
    }
    // Without glyphs there is no bytes[0] to cut at.
    return high == 0 ? whole : ended(low);
}

Vec2 TextLayout::Caret(std::size_t byte) const
{
    if (_lines.empty())
        return {};
    auto line = _lines.end() - 1;
    // A byte at which a line starts belongs to that line and not to the end of the one above.
    while (line != _lines.begin() && line->firstByte > byte)
        --line;
    for (std::size_t i = line->firstGlyph; i < line->endGlyph; ++i)
        if (_glyphs[i].byte >= byte)
            return {_glyphs[i].position.x, -line->top};
    return {line->left + line->width, -line->top};
}

std::size_t TextLayout::ByteAt(Vec2 point) const
{
    if (_lines.empty())
        return 0;
    auto line = _lines.begin();
    // A point above the text counts for the first line, one below it for the last.
    while (line + 1 != _lines.end() && -point.y >= line->top + line->height)
        ++line;
    std::size_t nearest = line->firstByte;
    float distance = std::abs(point.x - line->left);
    auto const consider = [&](std::size_t byte, float x) {
        if (std::abs(point.x - x) < distance) {
            distance = std::abs(point.x - x);
            nearest = byte;
        }
    };
    for (std::size_t i = line->firstGlyph; i < line->endGlyph; ++i)
        consider(_glyphs[i].byte, _glyphs[i].position.x);
    // In the other lines endByte is where the next line starts, and Caret would show it there.
    if (line + 1 == _lines.end())
        consider(line->endByte, line->left + line->width);
    return nearest;
}
