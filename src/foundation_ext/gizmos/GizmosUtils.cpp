/*
 * Breaks circles, arcs, rectangles and polylines into segments, and builds an arrow head as a
 * small mesh, for the current DebugView. Line shapes end in Segment, which takes both points
 * through the view's matrix; DrawArrow puts the same matrix in front of its own. Both read the
 * colour from the view, so a colour given by the caller is set there for the length of the drawing
 * and then taken back. Without a current view nothing is drawn.
 */
#include "foundation_ext/gizmos/GizmosUtils.h"
#include "engine/DebugView.h"
#include "engine/draw/Mesh.h"
#include <array>
#include <numbers>
#include <utility>

namespace Orvo {

// Runs a drawing in another colour and puts the old one back.
template <class Draw>
static void InColour(Colour color, Draw draw)
{
    // Without a view there is no colour to swap, and draw is not called at all.
    if (!DebugView::current)
        return;
    auto const before = std::exchange(DebugView::current->colour, color);
    draw();
    DebugView::current->colour = before;
}

static void Segment(Vec3 from, Vec3 to)
{
    if (auto const view = DebugView::current)
        view->DrawLine(view->matrix.Point(from), view->matrix.Point(to), view->colour, 0, false);
}

void GizmosUtils::DrawLine(Vec3 from, Vec3 to, Colour color)
{
    InColour(color, [&] { Segment(from, to); });
}

static const std::array<Vec3, 60>& CirclePoints()
{
    // Worked out on the first call and kept: sixty points, 6 degrees apart, from (0, 1, 0) towards
    // positive x.
    static auto const points = [] {
        std::array<Vec3, 60> circle;
        for (std::size_t i = 0; i < circle.size(); ++i) {
            float const angle = 2 * std::numbers::pi_v<float> * float(i) / float(circle.size());
            circle[i] = {std::sin(angle), std::cos(angle), 0};
        }
        return circle;
    }();
    return points;
}

void GizmosUtils::DrawCircle(Vec3 position, Vec3 normal, float radius)
{
    // Applied from the right: the unit circle is scaled to the radius, turned to face along the
    // normal, then moved.
    auto const place = Matrix::Pose(position, {}, {1, 1, 1}) * Quaternion::LookRotation(normal).ToMatrix()
        * Matrix::Pose({}, {}, {radius, radius, radius});
    auto last = place.Point(CirclePoints().front());
    // The index runs one past the end and wraps to 0, so the sixtieth segment closes the ring.
    for (std::size_t i = 1; i <= CirclePoints().size(); ++i) {
        auto const next = place.Point(CirclePoints()[i % CirclePoints().size()]);
        Segment(std::exchange(last, next), next);
    }
}

void GizmosUtils::DrawCircle(Vec3 position, Vec3 normal, float radius, Colour color)
{
    InColour(color, [&] { DrawCircle(position, normal, radius); });
}

void GizmosUtils::DrawCircle2D(Vec3 position, float radius) { DrawCircle(position, {0, 0, -1}, radius); }

void GizmosUtils::DrawCircle2D(Vec3 position, float radius, Colour color)
{
    DrawCircle(position, {0, 0, -1}, radius, color);
}

void GizmosUtils::DrawArc2D(Vec3 position, Vec2 from, float angle, float radius)
{
    // One step for each 6 degrees begun: 90 gives 15 steps of 6, 100 gives 17 of about 5.9. An
    // angle of zero or less draws nothing.
    auto const steps = static_cast<int>(std::ceil(angle / 6));
    float const length = from.Length();
    // Only the direction of from counts; a zero vector stays zero instead of dividing by zero.
    Vec2 const start = length > 0 ? from * (radius / length) : Vec2{};
    Vec3 last = position + start;
    for (int i = 1; i <= steps; ++i) {
        float const turn = angle / float(steps) * float(i) * (std::numbers::pi_v<float> / 180);
        float const c = std::cos(turn), s = std::sin(turn);
        // Turned from the start each time, not from the point before, so rounding does not build
        // up.
        Vec3 const next = position + Vec2{c * start.x - s * start.y, s * start.x + c * start.y};
        Segment(std::exchange(last, next), next);
    }
}

void GizmosUtils::DrawArc2D(Vec3 position, Vec2 from, float angle, float radius, Colour color)
{
    InColour(color, [&] { DrawArc2D(position, from, angle, radius); });
}

void GizmosUtils::DrawRect(Vec3 p1, Vec3 p2, Vec3 p3, Vec3 p4)
{
    Vec3 const points[] = {p1, p2, p3, p4, p1};
    DrawLines(points);
}

void GizmosUtils::DrawRect(Vec3 p1, Vec3 p2, Vec3 p3, Vec3 p4, Colour color)
{
    InColour(color, [&] { DrawRect(p1, p2, p3, p4); });
}

void GizmosUtils::DrawLines(std::span<const Vec3> points)
{
    // Starting at 1 lets empty and one-point spans draw nothing, with no size() - 1 to wrap
    // around.
    for (std::size_t i = 1; i < points.size(); ++i)
        Segment(points[i - 1], points[i]);
}

void GizmosUtils::DrawLines(std::span<const Vec3> points, Colour color)
{
    InColour(color, [&] { DrawLines(points); });
}

// A pyramid. Every side has corners of its own, so that it is flat.
static Mesh ArrowHead(float size)
{
    // At size 100 the head is 24 long and 16 wide, with the origin halfway between tip and base.
    float const w = size * 0.08f, h = size * 0.12f;
    Vec3 const tip{0, 0, h}, corners[] = {{-w, w, -h}, {w, w, -h}, {w, -w, -h}, {-w, -w, -h}};
    Mesh mesh;
    auto const add = [&mesh](Vec3 a, Vec3 b, Vec3 c) {
        Vec3 const across = Cross(b - a, c - a);
        // The floor avoids a division by zero for a triangle without area, as at size 0.
        Vec3 const normal = across * (1 / std::max(across.Length(), 1e-12f));
        auto const first = mesh.Add({a, normal, {}});
        mesh.Add({b, normal, {}});
        mesh.Add({c, normal, {}});
        mesh.AddTriangle(first, first + 1, first + 2);
    };
    for (int i = 0; i < 4; ++i)
        add(tip, corners[(i + 1) % 4], corners[i]);
    add(corners[0], corners[1], corners[2]);
    add(corners[0], corners[2], corners[3]);
    return mesh;
}

void GizmosUtils::DrawArrow(float size, Vec3 position, Quaternion rotation)
{
    if (auto const view = DebugView::current)
        view->DrawMesh(
            ArrowHead(size), view->matrix * Matrix::Pose(position, {}, {1, 1, 1}) * rotation.ToMatrix(), view->colour);
}

void GizmosUtils::DrawArrow(float size, Vec3 position, Quaternion rotation, Colour color)
{
    InColour(color, [&] { DrawArrow(size, position, rotation); });
}

float GizmosUtils::GetHandleSize(Vec3 position)
{
    auto const view = DebugView::current;
    auto const units = view ? view->UnitsAt(view->matrix.Point(position)) : std::nullopt;
    // If the view gives 40 units here, the length is 80 / 40 = 2. The floor caps it at 800000.
    return units ? 80 / std::max(*units, 0.0001f) : 20;
}

}
