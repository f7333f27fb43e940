#include "engine/controls/Canvas.h"
#include "engine/Application.h"
#include "engine/device/Device.h"
#include "engine/Layout.h"

static Registered<Canvas> registerCanvas{"Canvas"};
static Registered<Clip> registerClip{"Clip"};
static Registered<CanvasGroup> registerCanvasGroup{"CanvasGroup"};
static Registered<Blocker> registerBlocker{"Blocker"};
static Registered<SafeArea> registerSafeArea{"SafeArea"};

void ReadValue(std::string_view text, ScreenMatch& value)
{
    ReadWord(text, {{"expand", ScreenMatch::Expand}, {"shrink", ScreenMatch::Shrink}}, value);
}

void Canvas::Arrange()
{
    bool const shrinks = match == ScreenMatch::Shrink;
    if (!std::exchange(_isShrunk, shrinks) && !shrinks)
        return;
    auto const screen = Application::Current().Root().size;
    float const scale = shrinks ? std::max(screen.x / 1920, screen.y / 1200) : 1;
    Object().scale = {scale, scale, scale};
    Object().size = screen * (1 / scale - 1); // more than its parent, which is the screen
}

void Canvas::Change(FlatPlace& place, const Rect&) const
{
    place.order = order;
    place.clip = FlatPlace{}.clip;
}

void Clip::Change(FlatPlace& place, const Rect& area) const { place.ClipTo(area); }

void SafeArea::Arrange()
{
    auto& object = Object();
    auto const& edges = Device::Instance().unsafeEdges;
    object.anchorMin = {edges.left, edges.bottom};
    object.anchorMax = {1 - edges.right, 1 - edges.top};
}
