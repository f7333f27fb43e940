/*
 * Shows a long list with few objects. Show and Refill only mark the rows as free; the next Arrange
 * works out which indices are in sight, frees the rows outside them, fills what is missing and
 * hides the rest.
 */
#include "engine/controls/RowList.h"
#include "engine/Layout.h"

static Registered<RowList> registerRowList{"RowList"};

void RowList::Awake() { _row->SetActive(false); }

void RowList::Show(int count, FillRow fill)
{
    _count = count;
    _fill = std::move(fill);
    Refill();
}

void RowList::Refill()
{
    for (auto& row : _rows)
        row.index = -1;
}

// At least 1, since Arrange divides by it.
float RowList::Step() const { return std::max(1.f, _row->size.y + _gap); }

Vec2 RowList::NaturalSize(float) const
{
    return {_row->size.x, std::max(0.f, Step() * static_cast<float>(_count) - _gap)};
}

void RowList::Arrange()
{
    auto const& object = Object();
    float const above = std::max(0.f, object.position.y), seen = object.Parent()->Area().y;
    int const first = std::min(_count, static_cast<int>(above / Step()));
    // One more for the row that is partly seen: with steps of 50, 120 above and 200 seen, rows 2
    // to 6 are shown.
    int const end = std::min(_count, static_cast<int>((above + seen) / Step()) + 1);
    // Freed before the filling, so that these rows are used again instead of new copies.
    for (auto& row : _rows)
        if (row.index < first || row.index >= end)
            row.index = -1;
    for (int index = first; index < std::min(end, _count); ++index) // filling one may change the list
        if (std::ranges::find(_rows, index, &Shown::index) == _rows.end())
            Fill(FreeRow(), index);
    for (auto& row : _rows)
        row.object->SetActive(row.index >= 0);
}

RowList::Shown& RowList::FreeRow()
{
    auto const free = std::ranges::find(_rows, -1, &Shown::index);
    if (free != _rows.end())
        return *free;
    return _rows.emplace_back(Shown{&Clone(*_row, Object()), -1});
}

void RowList::Fill(Shown& row, int index)
{
    // Set before the call of fill, so that a Refill from within it is not undone.
    row.index = index;
    auto& object = *row.object;
    object.anchorMin = {0, 1};
    object.anchorMax = {1, 1};
    object.pivot = {0.5f, 1};
    object.size.x = 0;
    object.position = {0, -Step() * static_cast<float>(index)};
    object.SetActive(true);
    // A copy, because fill may call Show, which replaces the function while it runs.
    auto const fill = _fill;
    fill(object, index);
}
