/*
 * Places the shown children in cells of one size, row by row. NaturalSize and Arrange both get
 * their columns from Fit, so that the size asked for and the placing agree at the same width.
 */
#include "engine/controls/Grid.h"
#include "engine/Layout.h"

static Registered<Grid> registerGrid{"Grid"};

int Grid::Columns(float width) const
{
    if (columns > 0)
        return columns;
    // The last column needs no gap, so one is added to the room: with cells of 100, gaps of 10 and
    // a width of 320, 330 / 110 gives 3.
    float const step = cell->x + gap->x, room = width - padding->left - padding->right + gap->x;
    int const count = static_cast<int>(Shown().size());
    return step > 0 && room < step * static_cast<float>(count) ? std::max(1, static_cast<int>(room / step))
                                                               : std::max(1, count);
}

Grid::Across Grid::Fit(float width) const
{
    if (!spread)
        return {Columns(width), padding->left, cell->x + gap->x};
    int count = std::max(1, static_cast<int>(width / cell->x));
    // The rest is shared among count + 1 distances. For a width of 350, cells of 100 and a gap of
    // 20, three cells leave 12, so two are taken, 50 apart.
    auto const distance = [&] { return static_cast<int>(width - cell->x * static_cast<float>(count)) / (count + 1); };
    if (count > 1 && gap->x > static_cast<float>(distance()))
        --count;
    auto const margin = static_cast<float>(std::max(0, distance()));
    return {count, margin, cell->x + margin};
}

Vec2 Grid::NaturalSize(float width) const
{
    int const count = static_cast<int>(Shown().size()), wide = Fit(width).columns;
    // Rounds up: 7 children in 3 columns take 3 rows.
    int const rows = (count + wide - 1) / wide;
    auto const cells = Vec2{static_cast<float>(std::min(count, wide)), static_cast<float>(rows)};
    auto const size = cells * (*cell + *gap) - (count > 0 ? *gap : Vec2{});
    return size + Vec2{padding->left + padding->right, padding->top + padding->bottom};
}

void Grid::Arrange()
{
    auto const [wide, margin, step] = Fit(Object().Area().x);
    int index = 0;
    for (auto const child : Shown()) {
        Vec2 const place{static_cast<float>(index % wide), static_cast<float>(index / wide)};
        Put(*child, Vec2{margin, padding->top} + place * Vec2{step, cell->y + gap->y}, *cell);
        ++index;
    }
}
