#include "engine/Layout.h"
#include "foundation/logging/Debug.h"
#include "foundation_ext/gizmos/GizmosUtils.h"

namespace {
// Every shape that developers can draw into the scene, over a table.
class ShapesPage final : public Component {
    void Update() override
    {
        using namespace Orvo::GizmosUtils;
        constexpr Colour gold{0.95f, 0.76f, 0.31f}, mint{0.5f, 0.88f, 0.68f}, rose{1, 0.6f, 0.58f},
            blue{0.5f, 0.75f, 1};
        constexpr Vec3 up{0, 1, 0};
        DrawCircle({-0.55f, 0.01f, 0}, up, 0.2f, gold);
        DrawCircle2D({-0.55f, 0.2f, 0}, 0.2f, mint);
        DrawArc2D({0, 0.05f, 0}, {1, 0}, 180, 0.25f, rose);
        DrawRect({0.4f, 0.01f, -0.15f}, {0.75f, 0.01f, -0.15f}, {0.75f, 0.01f, 0.15f}, {0.4f, 0.01f, 0.15f}, blue);
        for (Vec3 const direction : {Vec3{1, 0, 0}, up, Vec3{0, 0, 1}}) {
            Vec3 const from{0, 0.05f, 0.35f}, to = from + direction * 0.2f;
            Colour const colour{direction.x, direction.y, direction.z};
            DrawLine(from, to, colour);
            DrawArrow(2 * GetHandleSize(to), to, Quaternion::LookRotation(direction), colour);
        }
        Debug::DrawLine({-0.8f, 0.03f, -0.3f}, {0.8f, 0.03f, -0.3f}); // partly hidden by the chips
    }
};
Registered<ShapesPage> const registerShapesPage{"ShapesPage"};
}
