/*
 * Narrows the clip to an object's area: its four corners go to the screen and the upright
 * rectangle round them is overlapped with the clip, which is wider than a turned area.
 */
#include "engine/controls/FlatPart.h"

static Rect Bounds(const Matrix& world, const Rect& area)
{
    Vec2 low = world.Point({area.x, area.y}).Flat(), high = low;
    for (Vec2 const corner : {Vec2{area.Right(), area.y}, Vec2{area.x, area.Top()}, Vec2{area.Right(), area.Top()}}) {
        auto const point = world.Point(corner).Flat();
        low = {std::min(low.x, point.x), std::min(low.y, point.y)};
        high = {std::max(high.x, point.x), std::max(high.y, point.y)};
    }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

void FlatPlace::ClipTo(const Rect& area) { clip = clip.Overlap(Bounds(world, area)); }
