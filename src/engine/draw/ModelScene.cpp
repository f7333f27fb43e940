#include "engine/draw/ModelScene.h"
#include "engine/draw/SkinnedMesh.h"
#include <numbers>

static float Zoom(const ModelView& view) { return 1 / std::tan(view.fieldOfView * std::numbers::pi_v<float> / 360); }

// How large one unit looks so far before the eye; nothing that is too near or behind it.
static float UnitsAtDepth(const ModelView& view, float depth)
{
    return depth < view.nearest ? 0 : Zoom(view) * view.area.height / 2 / depth;
}

Matrix ModelView::Projection() const
{
    float const zoom = Zoom(*this), depth = nearest - farthest;
    Matrix lens;
    lens.m = {zoom * area.height / std::max(area.width, 1e-3f), 0, 0, 0, 0, zoom, 0, 0, 0, 0,
        (nearest + farthest) / depth, -1, 0, 0, 2 * nearest * farthest / depth, 0};
    return lens * place.Inverse();
}

float ModelView::UnitsAt(Vec3 point) const { return UnitsAtDepth(*this, -place.Inverse().Point(point).z); }

Vec2 ModelView::ToScreen(Vec3 point) const
{
    float const units = UnitsAt(point);
    return units == 0 ? Vec2{1e9f, 1e9f} : area.Centre() + place.Inverse().Point(point).Flat() * units;
}

// A corner that hangs on several bones stands somewhere between where each of them would have it.
Rect ModelScene::Reach() const
{
    if (backdrop.picture || !parts.empty())
        return view.area;
    auto const toEye = view.place.Inverse();
    Vec2 low{1e9f, 1e9f}, high = low * -1;
    for (auto const& skin : skins) {
        if (skin.mesh->reaches.empty())
            return view.area;
        for (std::size_t bone = 0; bone < skin.mesh->reaches.size(); ++bone) {
            auto const& [from, to] = skin.mesh->reaches[bone];
            auto const place = toEye * skin.bones.at(bone);
            for (int corner = 0; corner < 8 && from.x <= to.x; ++corner) {
                auto const at =
                    place.Point({corner & 1 ? from.x : to.x, corner & 2 ? from.y : to.y, corner & 4 ? from.z : to.z});
                float const units = UnitsAtDepth(view, -at.z);
                if (units == 0)
                    return view.area;
                Vec2 const shown = view.area.Centre() + at.Flat() * units;
                low = {std::min(low.x, shown.x), std::min(low.y, shown.y)};
                high = {std::max(high.x, shown.x), std::max(high.y, shown.y)};
            }
        }
    }
    return low.x > high.x ? Rect{} : Rect{low.x, low.y, high.x - low.x, high.y - low.y};
}
