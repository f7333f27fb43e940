#pragma once
#include "engine/Math.h"
#include <optional>

struct Mesh;

// What only a developer's screen can do. Without one there is none, and nothing happens.
class DebugView {
public:
    virtual ~DebugView() = default;
    virtual void Pause() = 0; // the game, until the developer lets it go on
    virtual void BreakIntoDebugger() = 0;
    virtual void ClearConsole() = 0;
    virtual void DrawLine(Vec3 from, Vec3 to, Colour colour, float seconds, bool depthTest) = 0;
    virtual void DrawMesh(const Mesh&, const Matrix&, Colour) { } // for one frame
    // How large one unit of the scene looks there; nothing without a camera.
    virtual std::optional<float> UnitsAt(Vec3) const { return {}; }
    bool consoleVisible = false;

    // What shapes are drawn in, and how they are laid into the scene.
    Colour colour;
    Matrix matrix;

    static inline DebugView* current = nullptr;
};
