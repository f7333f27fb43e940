#pragma once
#include "engine/draw/Painter.h"

// A straight line with round ends. The painter needs a new transform after it.
inline void DrawStroke(Painter& painter, const Matrix& place, Vec2 from, Vec2 to, float width, Colour colour)
{
    constexpr float toDegrees = 57.29578f;
    Vec2 const way = to - from;
    painter.SetTransform(place * Matrix::Pose(from, {0, 0, std::atan2(way.y, way.x) * toDegrees}, {1, 1, 1}));
    painter.DrawBox(
        {-width / 2, -width / 2, way.Length() + width, width}, {.top = colour, .bottom = colour, .radius = width / 2});
}
