/*
 * Works out the safe area of a canvas: a custom rectangle if one is set, else the device's,
 * divided by the canvas's scale and rounded inwards to whole units.
 */
#include "foundation_ext/engine/ControlExtensionMethods.h"
#include "engine/Application.h"
#include "engine/device/Device.h"

namespace Orvo::ExtensionMethods::Engine {

std::optional<Rect>& CustomSafeArea() { return Application::Current().Single<std::optional<Rect>>(); }

static Rect SafeAreaOfDevice()
{
    auto const screen = Application::Current().Root().size;
    auto const& edges = Device::Instance().unsafeEdges;
    // The edges are fractions of the screen: with a width of 2000 and a left edge of 0.05, x is
    // 100.
    return {edges.left * screen.x, edges.bottom * screen.y, (1 - edges.left - edges.right) * screen.x,
        (1 - edges.bottom - edges.top) * screen.y};
}

Rect GetSafeArea(const Canvas& canvas)
{
    constexpr float inexact = 0.001f; // a whole unit is one even if its fraction of the screen was rounded
    auto const area = CustomSafeArea().value_or(SafeAreaOfDevice());
    float const scale = canvas.Object().World().Scale().x;
    // At scale 2 an x of 101 gives 50.5 and so 51, while 50.0004 still counts as 50.
    float const left = std::ceil(area.x / scale - inexact), bottom = std::ceil(area.y / scale - inexact);
    float const right = std::floor(area.Right() / scale + inexact), top = std::floor(area.Top() / scale + inexact);
    return {left, bottom, right - left, top - bottom};
}

}
