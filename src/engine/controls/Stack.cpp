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
        content.items.push_back({child, size});
        content.size.x = std::max(content.size.x, size.x);
        content.size.y += size.y;
        content.grow += child->grow;
    }
    if (!content.items.empty())
        content.size.y += gap * static_cast<float>(content.items.size() - 1);
    return content;
}

Vec2 Stack::NaturalSize(float width) const
{
    return Turned(Measure(width).size) + Vec2{padding->left + padding->right, padding->top + padding->bottom};
}

void Stack::Arrange()
{
    auto const area = Object().Area();
    auto const content = Measure(area.x);
    auto const inner = Turned(area - Vec2{padding->left + padding->right, padding->top + padding->bottom});
    float const left = inner.y - content.size.y;
    float at = content.grow > 0 ? 0 : Indent(along, left);
    for (auto [child, size] : content.items) {
        bool const isFree = _direction == Direction::Down ? child->HasFreeWidth() : child->HasFreeHeight();
        if (across == Justify::Stretch && isFree)
            size.x = inner.x;
        if (child->grow > 0)
            size.y += std::max(0.f, left) * child->grow / content.grow;
        Put(*child, Turned({Indent(across, inner.x - size.x), at}) + Vec2{padding->left, padding->top}, Turned(size));
        at += size.y + gap;
    }
}
