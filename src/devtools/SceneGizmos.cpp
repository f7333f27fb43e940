#include "devtools/SceneGizmos.h"
#include "devtools/Stroke.h"
#include "engine/Application.h"
#include "foundation_ext/engine/Quaternion.h"

static constexpr float lineWidth = 3; // on the screen

SceneGizmos& SceneGizmos::Instance()
{
    auto& application = Application::Current();
    auto& instance = application.Single<Ref<SceneGizmos>>();
    if (!instance)
        instance = &application.Root().AddChild("gizmos").Add<SceneGizmos>();
    return *instance;
}

SceneGizmos::Time SceneGizmos::Until(float seconds)
{
    auto const& application = Application::Current();
    return {application.FrameCount(), application.Now() + seconds};
}

bool SceneGizmos::Time::IsOver() const
{
    auto const& application = Application::Current();
    return frame < application.FrameCount() && until <= application.Now();
}

void SceneGizmos::Update()
{
    auto const isOver = [](auto& timed) { return timed.time.IsOver(); };
    std::erase_if(_lines, isOver);
    std::erase_if(_shapes, isOver);
}

// Cuts off what lies behind the camera; false if that is all of it.
static bool CutToView(const ModelView& view, Vec3& from, Vec3& to)
{
    auto const inverse = view.place.Inverse();
    auto const ahead = [&](Vec3 point) { return -inverse.Point(point).z - view.nearest * 1.01f; };
    float const a = ahead(from), b = ahead(to);
    if (a < 0 && b < 0)
        return false;
    if (a < 0)
        from = Lerp(from, to, a / (a - b));
    if (b < 0)
        to = Lerp(to, from, b / (b - a));
    return true;
}

void SceneGizmos::DrawOver(Painter& painter, const ModelView& view) const
{
    painter.SetTransform({});
    painter.PushClip(view.area);
    for (auto const& [line, time] : _lines) {
        Vec3 from = line.from, to = line.to;
        if (line.depthTest || !CutToView(view, from, to))
            continue;
        DrawStroke(painter, {}, view.ToScreen(from), view.ToScreen(to), lineWidth, line.colour);
    }
    painter.SetTransform({});
    painter.PopClip();
}

// A long thin box, as wide as the others where its middle is.
static Matrix PlaceOfLine(const ModelView& view, Vec3 from, Vec3 to)
{
    Vec3 const middle = (from + to) * 0.5f, way = to - from;
    float const width = lineWidth / std::max(view.UnitsAt(middle), 1e-3f);
    return Matrix::Pose(middle, {}, {1, 1, 1}) * Quaternion::LookRotation(way).ToMatrix()
        * Matrix::Pose({}, {}, {width, width, way.Length()});
}

void SceneGizmos::AddTo(ModelScene& scene) const
{
    static auto const box = std::make_shared<const Mesh>(MakeBox({1, 1, 1}));
    auto const add = [&scene](std::shared_ptr<const Mesh> mesh, const Matrix& place, Colour colour) {
        scene.parts.push_back(
            {std::move(mesh), 0, place, {.colour = colour, .isLit = false, .isTransparent = colour.a < 1}});
    };
    for (auto const& [shape, time] : _shapes)
        add(shape.mesh, shape.place, shape.colour);
    for (auto const& [line, time] : _lines) {
        Vec3 from = line.from, to = line.to;
        if (line.depthTest && CutToView(scene.view, from, to))
            add(box, PlaceOfLine(scene.view, from, to), line.colour);
    }
}
