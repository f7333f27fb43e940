#include "engine/draw/ModelScene.h"
#include <numbers>

static float Zoom(const ModelView& view) { return 1 / std::tan(view.fieldOfView * std::numbers::pi_v<float> / 360); }

Matrix ModelView::Projection() const
{
    float const zoom = Zoom(*this), depth = nearest - farthest;
    Matrix lens;
    lens.m = {zoom * area.height / std::max(area.width, 1e-3f), 0, 0, 0, 0, zoom, 0, 0, 0, 0,
        (nearest + farthest) / depth, -1, 0, 0, 2 * nearest * farthest / depth, 0};
    return lens * place.Inverse();
}

float ModelView::UnitsAt(Vec3 point) const
{
    float const depth = -place.Inverse().Point(point).z;
    return depth < nearest ? 0 : Zoom(*this) * area.height / 2 / depth;
}

Vec2 ModelView::ToScreen(Vec3 point) const
{
    float const units = UnitsAt(point);
    return units == 0 ? Vec2{1e9f, 1e9f} : area.Centre() + place.Inverse().Point(point).Flat() * units;
}
