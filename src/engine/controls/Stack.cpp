/*
 * Places children one after another in a row or column. Measure asks each child for the size it
 * wants and adds these up. NaturalSize reports the sum with padding, while Arrange compares it
 * with the real area and lets Length share out what is left or missing. Sizes are kept with y
 * along the direction, so Turned is applied on the way in and again on the way out.
 */
#include "engine/controls/Stack.h"
#include "engine/controls/FlatLayout.h"
#include "engine/Layout.h"

static Registered<Row> registerRow{"Row"};
static Registered<Column> registerColumn{"Column"};

void ReadValue(std::string_view text, Justify& value)
{
    ReadWord(text,
        {{"start", Justify::Start}, {"centre", Justify::Centre}, {"end", Justify::End}, {"stretch", Justify::Stretch}},
        value);
}

static float Indent(Justify justify, float room)
{
    return justify == Justify::Centre ? room / 2 : justify == Justify::End ? room : 0;
}

// All below is written for a column; a row does the same with both axes exchanged.
Vec2 Stack::Turned(Vec2 size) const { return _direction == Direction::Down ? size : Vec2{size.y, size.x}; }

Stack::Content Stack::Measure(float width) const
{
    Content content;
    float const inner = width - padding->left - padding->right;
    for (auto const child : Shown()) {
        auto const size = Turned(WantedSize(*child, inner));
        bool const isFree = _direction == Direction::Down ? child->HasFreeHeight() : child->HasFreeWidth();
        content.items.push_back({child, size});
        content.free += isFree ? size.y : 0;
        content.growing += isFree && child->grow > 0 ? size.y : 0;
        content.size.x = std::max(content.size.x, size.x);
        content.size.y += size.y;
        content.grow += child->grow;
    }
    // Three children have two gaps; with none, the unsigned size minus one would wrap round.
    if (!content.items.empty())
        content.size.y += gap * static_cast<float>(content.items.size() - 1);
    return content;
}

Vec2 Stack::NaturalSize(float width) const
{
    return Turned(Measure(width).size) + Vec2{padding->left + padding->right, padding->top + padding->bottom};
}

// What is left goes to the growing ones. What is missing is taken from them too, or else from all whose size is free.
float Stack::Length(const Item& item, const Content& content, float left) const
{
    bool const grows = item.child->grow > 0;
    // With 60 left, children that grow by 1 and 2 get 20 and 40 more.
    if (left >= 0)
        return item.size.y + (grows ? left * item.child->grow / content.grow : 0);
    bool const isFree = _direction == Direction::Down ? item.child->HasFreeHeight() : item.child->HasFreeWidth();
    float const shrinking = content.growing > 0 ? content.growing : content.free;
    // With 30 missing and none that grows, free children of 100 and 50 shrink to 80 and 40. A
    // length stops at 0, and what is still missing then runs over the end.
    return isFree && (grows || content.growing <= 0) ? std::max(0.f, item.size.y + left * item.size.y / shrinking)
                                                     : item.size.y;
}

void Stack::Arrange()
{
    auto const area = Object().Area();
    auto const content = Measure(area.x);
    auto const inner = Turned(area - Vec2{padding->left + padding->right, padding->top + padding->bottom});
    float const left = inner.y - content.size.y;
    // Growing children use up the room, and content that is too long begins at the start, so along
    // counts only for spare room that nobody takes.
    float at = content.grow > 0 || left < 0 ? 0 : Indent(along, left);
    for (auto const& item : content.items) {
        bool const isFree = _direction == Direction::Down ? item.child->HasFreeWidth() : item.child->HasFreeHeight();
        // A free child wider than the inner area is narrowed to it, whatever across says.
        bool const fillsWidth = isFree && (across == Justify::Stretch || item.size.x > inner.x);
        Vec2 const size{fillsWidth ? inner.x : item.size.x, Length(item, content, left)};
        Put(*item.child, Turned({Indent(across, inner.x - size.x), at}) + Vec2{padding->left, padding->top},
            Turned(size));
        at += size.y + gap;
    }
}
