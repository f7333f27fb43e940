/*
 * Draws the selection and a blinking cursor for the Text on the same object. It takes the lines
 * and their top left corner from that Text, so the marks lie where the letters are drawn.
 * Positions in bytes become points through the layout's Caret.
 */
#include "engine/controls/TextMarks.h"
#include "engine/Application.h"
#include "engine/controls/Text.h"
#include "engine/draw/Painter.h"

static constexpr Colour selection{0.95f, 0.75f, 0.3f, 0.35f};
static constexpr float cursorWidth = 4;

void TextMarks::Rest() { _since = Application::Current().RealNow(); }

static void DrawSelection(Painter& painter, const TextLayout& lines, Vec2 topLeft, std::size_t from, std::size_t to)
{
    for (auto const& line : lines.Lines()) {
        if (to <= line.firstByte || from >= line.endByte)
            continue;
        float const left = from > line.firstByte ? lines.Caret(from).x : line.left;
        float const right = to < line.endByte ? lines.Caret(to).x : line.left + line.width;
        // The line's top counts downwards from topLeft, while a box starts at its lower edge,
        // hence both top and height are taken off.
        painter.DrawBox(
            {topLeft.x + left, topLeft.y - line.top - line.height, right - left, line.height}, {selection, selection});
    }
}

void TextMarks::Draw(Painter& painter, const Rect& area, Colour tint) const
{
    if (!shown)
        return;
    auto const text = Object().Get<Text>();
    auto const& lines = text->Lines();
    auto const topLeft = text->TopLeft(area);
    DrawSelection(painter, lines, topLeft, std::min(cursor, anchor), std::max(cursor, anchor));
    // Drawn in the first half of each second since Rest: 1.3 seconds after it the cursor shows, at
    // 1.7 it does not.
    if (std::fmod(Application::Current().RealNow() - _since, 1) >= 0.5)
        return;
    auto const caret = topLeft + lines.Caret(cursor);
    float const height = lines.Lines().front().height;
    auto const colour = *text->colour * tint;
    painter.DrawBox({caret.x - cursorWidth / 2, caret.y - height, cursorWidth, height}, {colour, colour});
}
