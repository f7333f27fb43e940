#include "engine/Screen.h"
#include "engine/controls/FlatLayout.h"
#include "engine/controls/FlatScene.h"
#include "engine/controls/Sprites.h"
#include "engine/draw/ScreenPicture.h"
#include "engine/input/Input.h"
#include "engine/input/WindowEvents.h"
#include <chrono>
#include <thread>

using Clock = std::chrono::steady_clock;

static constexpr int restingFrames = 30; // after so many that look alike
static constexpr auto frameTime = std::chrono::duration_cast<Clock::duration>(std::chrono::duration<double>(1 / 30.));

namespace {
struct Shown {
    Ref<const Screen> screen;
    Painter* painter = nullptr;
};
}

Picture TakeScreenPicture()
{
    auto const& shown = Application::Current().Single<Shown>();
    return shown.screen ? shown.painter->Capture() : Picture{};
}

Screen::Screen(std::unique_ptr<Surface> surface) : _surface(std::move(surface))
{
    if (_surface) {
        _painter = std::make_unique<Painter>(*_surface);
        Application::Current().Single<Shown>() = {this, _painter.get()};
        DecodeSpritesAhead();
    }
    Input::Current();
    auto& application = Application::Current();
    application.At(Stage::Layout).Add(this, [this] { Arrange(); });
    application.At(Stage::Picture).Add(this, [this] { Draw(); });
}

void Screen::Arrange()
{
    auto& root = Application::Current().Root();
    if (_surface) {
        float const scale = Painter::ReferenceScale(*_surface);
        root.size = {static_cast<float>(_surface->Width()) / scale, static_cast<float>(_surface->Height()) / scale};
    }
    ArrangeBelow(root);
}

void Screen::Draw()
{
    if (!_painter)
        return;
    _painter->Begin(Painter::ReferenceScale(*_surface));
    FlatScene const scene{Application::Current().Root()};
    scene.TellCovered();
    scene.Draw(*_painter);
    _stillFrames = _painter->End() ? 0 : _stillFrames + 1;
    if (_stillFrames == restingFrames)
        GiveMemoryBack();
}

void Screen::SavePng(const std::filesystem::path& path)
{
    if (!_painter)
        throw std::logic_error("nothing is drawn here");
    WritePngFile(_painter->Capture(), path);
}

// A picture that has been still for a second is looked at less often, above all while nobody is there, but the player
// is heard at once.
void Screen::RestUntil(Clock::time_point& next) const
{
    if (_stillFrames < restingFrames)
        return std::this_thread::sleep_until(next);
    WaitForWindowEvent(next + frameTime * (Input::Current().IsLeftAlone() ? 4 : 3) / 2 - Clock::now());
    next = Clock::now();
}

void Screen::RunLoop(const std::function<bool()>& isOver)
{
    auto& application = Application::Current();
    auto last = Clock::now(), next = last;
    while (!application.Quitting()) {
        TakeWindowEvents(*_surface);
        auto const now = Clock::now();
        application.Step(std::chrono::duration<double>(now - std::exchange(last, now)).count());
        if (isOver())
            return;
        next = std::max(next + frameTime, Clock::now() - frameTime); // no hurry after a long frame
        RestUntil(next);
    }
}
