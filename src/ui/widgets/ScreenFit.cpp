#include "engine/Application.h"
#include "engine/controls/Canvas.h"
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

// For a canvas that is to fill screens which are wider, or those which are higher than the reference, and lose its ends
// there.
class ReferenceCanvasScaler final : public Component {
    void OnEnable() override
    {
        bool const shrinks =
            (_screenMatchMode == ScreenMatchMode::ShrinkHorizontalOnly && ScreenAspect() > referenceAspect)
            || (_screenMatchMode == ScreenMatchMode::ShrinkVerticalOnly && ScreenAspect() < referenceAspect);
        Object().Get<Canvas>()->match = shrinks ? ScreenMatch::Shrink : ScreenMatch::Expand;
    }

    Setting<ScreenMatchMode> _screenMatchMode{this, "matchMode"};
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

// Long and low screens are those of phones. There, what is in here is drawn larger, for there is room at the sides: it
// is laid out as if the screen was smaller. It fills its parent.
class LargerOnPhones final : public FlatPart {
    void Arrange() override
    {
        constexpr float most = 1.3f;
        float const scale = std::clamp(Application::Current().Root().size.x / 1920, 1.f, most);
        Object().scale = {scale, scale, 1};
        Object().size = Object().Parent()->Area() * (1 / scale - 1);
    }
};

Registered<LargerOnPhones> const registerLargerOnPhones{"LargerOnPhones"};
Registered<ReferenceCanvasScaler> const registerReferenceCanvasScaler{"ReferenceCanvasScaler"};
Registered<ResolutionAnchors> const registerResolutionAnchors{"ResolutionAnchors"};

}
}
