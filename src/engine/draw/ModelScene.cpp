#include "engine/draw/ModelScene.h"
#include <numbers>

Matrix ModelView::Projection() const
{
    float const zoom = 1 / std::tan(fieldOfView * std::numbers::pi_v<float> / 360);
    float const depth = nearest - farthest;
    Matrix lens;
    lens.m = {zoom * area.height / std::max(area.width, 1e-3f), 0, 0, 0, 0, zoom, 0, 0, 0, 0,
        (nearest + farthest) / depth, -1, 0, 0, 2 * nearest * farthest / depth, 0};
    return lens * place.Inverse();
}

Vec2 ModelView::ToScreen(Vec3 point) const
{
    auto const m = Projection().m;
    float const depth = m[3] * point.x + m[7] * point.y + m[11] * point.z + m[15];
    if (depth < nearest)
        return {1e9f, 1e9f};
    float const x = m[0] * point.x + m[4] * point.y + m[8] * point.z + m[12];
    float const y = m[1] * point.x + m[5] * point.y + m[9] * point.z + m[13];
    return area.Centre() + Vec2{x / depth * area.width, y / depth * area.height} * 0.5f;
}
