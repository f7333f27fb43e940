#pragma once
#include "engine/Application.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Surface.h"
#include <chrono>

// Shows the application in a window or in a picture in memory. The tree is always at least as large as the reference
// screen, and larger on the longer side. Without a surface nothing is drawn, but all stands in its place and can be
// touched: that is enough for tests of logic.
class Screen final : public Living {
public:
    explicit Screen(std::unique_ptr<Surface> surface = nullptr);

    // In real time, until the application quits or this is so at the end of a frame.
    void RunLoop(const std::function<bool()>& isOver = [] { return false; });
    void SavePng(const std::filesystem::path& path);

private:
    void Arrange();
    void Draw();
    void RestUntil(std::chrono::steady_clock::time_point& next) const;

    std::unique_ptr<Surface> _surface;
    std::unique_ptr<Painter> _painter;
    int _stillFrames = 0; // that looked like the one before
};
