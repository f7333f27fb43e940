#pragma once
#include "engine/Math.h"

// What only a developer's screen can do. Without one there is none, and nothing happens.
class DebugView {
public:
    virtual ~DebugView() = default;
    virtual void Pause() = 0; // the game, until the developer lets it go on
    virtual void BreakIntoDebugger() = 0;
    virtual void ClearConsole() = 0;
    virtual void DrawLine(Vec3 from, Vec3 to, Colour colour, float seconds, bool depthTest) = 0;
    bool consoleVisible = false;

    static inline DebugView* current = nullptr;
};
