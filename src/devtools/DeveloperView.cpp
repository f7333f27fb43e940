/*
 * Provides the debugging aids that the engine reaches through DebugView: pausing, breaking into a
 * debugger, clearing the console and drawing lines and meshes into the scene. The one static
 * object makes itself the current view when it is constructed. That may be before an application
 * exists, so whatever needs the scene checks for one first.
 */
#include "devtools/SceneGizmos.h"
#include "engine/Application.h"
#include "engine/DebugView.h"
#include "engine/input/Input.h"
#include "engine/Log.h"
#include "engine/models/Camera.h"
#include <csignal>
#include <cstdio>
#include <fstream>
#include <unistd.h>

namespace {
// Holds the game's time until Enter is pressed.
class PausedGame final : public Component {
    float _timeScale = 1;

    void Awake() override
    {
        // Stores the old scale and sets 0 in one step; OnDestroy needs the old value.
        _timeScale = std::exchange(Application::Current().timeScale, 0.f);
        Log::Write(LogLevel::Message, "The game stands still. Enter lets it go on.");
    }
    void Update() override
    {
        if (Input::Current().Pressed(Key::Enter))
            Object().Destroy();
    }
    // Restored here rather than on the key press, so time also resumes if the object is removed in
    // another way.
    void OnDestroy() override { Application::Current().timeScale = _timeScale; }
};

// Linux lists the id of the tracing process after "TracerPid:", and 0 means that there is none.
bool HasDebugger()
{
    std::ifstream status{"/proc/self/status"};
    for (std::string word; status >> word;)
        if (word == "TracerPid:")
            return status >> word && word != "0";
    return false;
}

// Every developer build has it. The console is the terminal that the client was started from.
class DeveloperView final : public DebugView {
public:
    DeveloperView() { current = this; }

    void Pause() override
    {
        if (!Application::Exists())
            return;
        auto& root = Application::Current().Root();
        // A second pause would store the scale 0 as the one to restore.
        if (root.GetBelow<PausedGame>().empty())
            root.AddChild("paused").Add<PausedGame>();
    }

    void BreakIntoDebugger() override
    {
        if (HasDebugger()) // it would end the program otherwise
            std::raise(SIGTRAP);
    }

    void ClearConsole() override
    {
        // The escape codes would only litter the output if it went to a file.
        if (isatty(STDERR_FILENO))
            std::fputs("\033[2J\033[H", stderr);
    }

    void DrawLine(Vec3 from, Vec3 to, Colour lineColour, float seconds, bool depthTest) override
    {
        if (Application::Exists())
            SceneGizmos::Instance().Add({from, to, lineColour, depthTest}, seconds);
    }

    void DrawMesh(const Mesh& mesh, const Matrix& place, Colour meshColour) override
    {
        // The gizmo gets its own copy of the mesh, as the caller's may be gone by the time it is
        // drawn.
        if (Application::Exists())
            SceneGizmos::Instance().Add({std::make_shared<const Mesh>(mesh), place, meshColour});
    }

    std::optional<float> UnitsAt(Vec3 point) const override
    {
        if (!Application::Exists())
            return {};
        auto const& root = Application::Current().Root();
        auto const cameras = root.GetBelow<Camera>(SceneObject::Which::Active);
        if (cameras.empty())
            return {};
        Vec2 const size = root.size;
        // The view is centred on the origin: a root of 1920 by 1080 gives {-960, -540, 1920,
        // 1080}.
        return cameras[0]->ViewOn({-size.x / 2, -size.y / 2, size.x, size.y}).UnitsAt(point);
    }
};
DeveloperView developerView;
}
