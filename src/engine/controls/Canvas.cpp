#include "engine/controls/Canvas.h"
#include "engine/device/Device.h"
#include "engine/Layout.h"

static Registered<Canvas> registerCanvas{"Canvas"};
static Registered<Clip> registerClip{"Clip"};
static Registered<CanvasGroup> registerCanvasGroup{"CanvasGroup"};
static Registered<Blocker> registerBlocker{"Blocker"};
static Registered<SafeArea> registerSafeArea{"SafeArea"};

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
