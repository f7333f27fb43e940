#include "engine/DebugView.h"
#include "engine/draw/Mesh.h"
#include "foundation_ext/gizmos/GizmosUtils.h"
#include <gtest/gtest.h>
#include <vector>

using namespace Orvo;

namespace {
struct Notes : DebugView {
    struct Line {
        Vec3 from, to;
        Colour colour;
    };
    std::vector<Line> lines;
    Mesh mesh;
    Matrix place;
    std::optional<float> units;

    void Pause() override { }
    void BreakIntoDebugger() override { }
    void ClearConsole() override { }
    void DrawLine(Vec3 from, Vec3 to, Colour lineColour, float, bool) override
    {
        lines.push_back({from, to, lineColour});
    }
    void DrawMesh(const Mesh& drawn, const Matrix& at, Colour) override { mesh = drawn, place = at; }
    std::optional<float> UnitsAt(Vec3) const override { return units; }
};
void ExpectAt(Vec3 is, Vec3 should) { EXPECT_LT((is - should).Length(), 1e-5f) << is.x << ' ' << is.y << ' ' << is.z; }
}

class Gizmos : public testing::Test {
protected:
    Gizmos() { DebugView::current = &view; }
    ~Gizmos() override { DebugView::current = before; }

    DebugView* before = DebugView::current;
    Notes view;
};

TEST_F(Gizmos, DrawClosedCirclesOfSixtyLines)
{
    GizmosUtils::DrawCircle2D({0, 0, 5}, 2);
    ASSERT_EQ(view.lines.size(), 60u);
    ExpectAt(view.lines[0].from, {0, 2, 5});
    ExpectAt(view.lines[59].to, {0, 2, 5});
    for (auto const& line : view.lines)
        EXPECT_NEAR((line.to - Vec3{0, 0, 5}).Length() + line.to.z, 7, 1e-5);
    view.lines.clear();
    GizmosUtils::DrawCircle({1, 2, 3}, {3, 0, 0}, 1);
    for (auto const& line : view.lines)
        EXPECT_NEAR(line.to.x, 1, 1e-5);
}

TEST_F(Gizmos, DrawArcsInStepsOfSixDegrees)
{
    struct {
        float angle;
        std::size_t lines;
        Vec3 end;
    } const cases[] = {{90, 15, {0, 1, 5}}, {6, 1, {0.99452f, 0.10453f, 5}}, {6.5, 2, {0.99357f, 0.1132f, 5}},
        {360, 60, {1, 0, 5}}, {0, 0, {}}, {-30, 0, {}}};
    for (auto const& [angle, lines, end] : cases) {
        view.lines.clear();
        GizmosUtils::DrawArc2D({0, 0, 5}, {2, 0}, angle, 1);
        ASSERT_EQ(view.lines.size(), lines) << angle;
        if (lines > 0) {
            ExpectAt(view.lines.front().from, {1, 0, 5});
            ExpectAt(view.lines.back().to, end);
        }
    }
}

TEST_F(Gizmos, ConnectPointsAndPutTheColourBack)
{
    Colour const red{1, 0, 0}, blue{0, 0, 1};
    view.colour = blue;
    Vec3 const points[] = {{0, 0, 0}, {1, 0, 0}, {1, 1, 0}};
    GizmosUtils::DrawLines(std::span{points}.first(1));
    EXPECT_TRUE(view.lines.empty());
    GizmosUtils::DrawLines(points);
    EXPECT_EQ(view.lines.size(), 2u);
    GizmosUtils::DrawRect(points[0], points[1], points[2], {0, 1, 0}, red);
    EXPECT_EQ(view.lines.size(), 6u);
    EXPECT_EQ(view.lines.back().to, points[0]);
    EXPECT_EQ(view.lines.back().colour, red);
    EXPECT_EQ(view.lines.front().colour, blue);
    EXPECT_EQ(view.colour, blue);
    view.matrix = Matrix::Pose({0, 0, 7}, {}, {1, 1, 1});
    GizmosUtils::DrawLine(points[0], points[1], red);
    EXPECT_EQ(view.lines.back().to, (Vec3{1, 0, 7}));
}

TEST_F(Gizmos, PointArrowsAlongTheirTurnedAxis)
{
    GizmosUtils::DrawArrow(1, {5, 0, 0}, Quaternion::LookRotation({1, 0, 0}));
    auto const& vertices = view.mesh.vertices;
    ASSERT_EQ(view.mesh.indices.size(), 18u);
    ExpectAt(view.place.Point(vertices[0].place), {5.12f, 0, 0});
    for (auto const& vertex : vertices) {
        EXPECT_GT(Dot(vertex.normal, vertex.place), 0) << "it looks outwards";
        EXPECT_TRUE(vertex.place.z > 0 || std::abs(std::abs(vertex.place.x) - 0.08f) < 1e-6f);
    }
}

TEST_F(Gizmos, MeasureHandlesOnTheScreen)
{
    EXPECT_EQ(GizmosUtils::GetHandleSize({}), 20);
    view.units = 160;
    EXPECT_EQ(GizmosUtils::GetHandleSize({}), 0.5);
    DebugView::current = nullptr;
    GizmosUtils::DrawCircle2D({}, 1, {});
    EXPECT_EQ(GizmosUtils::GetHandleSize({}), 20);
}
