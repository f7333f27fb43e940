#pragma once
#include "engine/Math.h"

// Flat drawing counts in units of the 1920 x 1200 reference screen. The origin is the middle of the picture, and y runs
// up, as everywhere in the tree. x and y are the lower left corner.
struct Rect {
    float x = 0, y = 0, width = 0, height = 0;

    constexpr float Right() const { return x + width; }
    constexpr float Top() const { return y + height; }
    constexpr Vec2 Centre() const { return {x + width / 2, y + height / 2}; }
    constexpr bool Contains(Vec2 p) const { return p.x >= x && p.x < Right() && p.y >= y && p.y < Top(); }
    constexpr Rect Inset(float by) const { return {x + by, y + by, width - 2 * by, height - 2 * by}; }
    constexpr Rect Overlap(const Rect& other) const
    {
        float const left = std::max(x, other.x), bottom = std::max(y, other.y);
        return {left, bottom, std::max(0.f, std::min(Right(), other.Right()) - left),
            std::max(0.f, std::min(Top(), other.Top()) - bottom)};
    }
    friend constexpr bool operator==(const Rect&, const Rect&) = default;
};
