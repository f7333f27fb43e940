#include "engine/Application.h"
#include "engine/controls/FlatPart.h"
#include "engine/Field.h"
#include "engine/Layout.h"

// Layouts are made for a screen of 1920 x 1200 and see at least that. These adapt what does not suit other shapes.
namespace Brenvik::Dalmora {

enum class ScreenMatchMode { Expand, ShrinkHorizontalOnly, ShrinkVerticalOnly };
static void ReadValue(std::string_view text, ScreenMatchMode& value)
{
    ReadWord(text,
        {{"expand", ScreenMatchMode::Expand}, {"shrinkHorizontal", ScreenMatchMode::ShrinkHorizontalOnly},
            {"shrinkVertical", ScreenMatchMode::ShrinkVerticalOnly}},
        value);
}

namespace {

constexpr float referenceAspect = 1920 / 1200.f;

float ScreenAspect()
{
    auto const size = Application::Current().Root().size;
    return size.x / size.y;
}

// What fills the screen at any price: on a screen that is too wide, or too high, it grows until it fills it and its
// ends are cut.
class ReferenceCanvasScaler final : public FlatPart {
    bool Shrinks() const
    {
        return (_screenMatchMode == ScreenMatchMode::ShrinkHorizontalOnly && ScreenAspect() > referenceAspect)
            || (_screenMatchMode == ScreenMatchMode::ShrinkVerticalOnly && ScreenAspect() < referenceAspect);
    }

    void Arrange() override
    {
        float const part = ScreenAspect() / referenceAspect;
        float const scale = Shrinks() ? std::max(part, 1 / part) : 1;
        auto const screen = Application::Current().Root().size;
        Object().scale = {scale, scale, 1};
        Object().anchorMin = Object().anchorMax = {0.5f, 0.5f};
        Object().size = screen * (1 / scale);
    }

    Setting<ScreenMatchMode> _screenMatchMode{this, "match"};
};

// Moves what hangs at the side of a very wide screen towards its middle.
class ResolutionAnchors final : public Component {
    void Awake() override
    {
        float const wider = ScreenAspect() - referenceAspect;
        if (wider > 0.3f)
            Object().position.x += offSet * wider * (Object().anchorMin.x == 1 ? -1 : 1);
    }

    Setting<float> offSet{this, "offset", 35};
};

Registered<ReferenceCanvasScaler> const registerReferenceCanvasScaler{"ReferenceCanvasScaler"};
Registered<ResolutionAnchors> const registerResolutionAnchors{"ResolutionAnchors"};

}
}
