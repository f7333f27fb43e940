#pragma once
#include "engine/draw/DrawList.h"
#include <cmath>

// A surface in squares, so that what may touch is found without comparing each triangle with all others.
class Tiles {
public:
    explicit Tiles(const DrawList::Scissor& whole)
        : _whole(whole)
        , _columns((whole.width + side - 1) / side)
        , _rows((whole.height + side - 1) / side)
    {
    }

    std::size_t Count() const { return std::size_t(_columns * _rows); }
    DrawList::Scissor operator[](std::size_t tile) const
    {
        return _whole.Overlap({int(tile) % _columns * side, int(tile) / _columns * side, side, side});
    }

    // Takes each tile that a triangle of this batch may touch, and the triangle's corners. A scene has none, but fills
    // its scissor.
    template <class Take>
    void Walk(const DrawList& list, const DrawList::Batch& batch, Take take) const
    {
        auto const& [x, y, width, height] = batch.scissor;
        const std::uint32_t* corners = nullptr;
        auto const takeTile = [&](std::size_t tile) { take(tile, corners); };
        if (batch.kind == DrawList::Batch::Kind::Scene)
            WalkRect({float(x), float(y)}, {float(x + width), float(y + height)}, takeTile);
        for (auto i = batch.firstIndex; i < batch.endIndex; i += 3) {
            corners = &list.indices[i];
            auto const &a = list.vertices[corners[0]].place, &b = list.vertices[corners[1]].place,
                       &c = list.vertices[corners[2]].place;
            WalkRect({std::max(std::min({a.x, b.x, c.x}), float(x)), std::max(std::min({a.y, b.y, c.y}), float(y))},
                {std::min(std::max({a.x, b.x, c.x}), float(x + width)),
                    std::min(std::max({a.y, b.y, c.y}), float(y + height))},
                takeTile);
        }
    }

private:
    static constexpr int side = 32;

    template <class Take>
    void WalkRect(Vec2 low, Vec2 high, Take take) const
    {
        if (!(low.x < high.x && low.y < high.y))
            return;
        int const right = (int(std::ceil(high.x)) - 1) / side, top = (int(std::ceil(high.y)) - 1) / side;
        for (int row = int(low.y) / side; row <= top; ++row)
            for (int column = int(low.x) / side; column <= right; ++column)
                take(std::size_t(row * _columns + column));
    }

    DrawList::Scissor _whole;
    int _columns, _rows;
};
