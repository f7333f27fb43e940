#include "engine/controls/FlatLayout.h"
#include "engine/Application.h"
#include "engine/controls/FlatPart.h"

Vec2 WantedSize(const SceneObject& object, float width)
{
    bool const freeWidth = object.HasFreeWidth(), freeHeight = object.HasFreeHeight();
    auto wanted = object.size;
    if (!freeWidth && !freeHeight)
        return wanted;
    bool const hasOwnWidth = !freeWidth && object.anchorMin.x == object.anchorMax.x;
    Vec2 natural;
    for (auto const& component : object.Components())
        if (auto const part = component->AsFlatPart(); part && part->Active()) {
            auto const size = part->NaturalSize(hasOwnWidth ? wanted.x : width);
            natural = {std::max(natural.x, size.x), std::max(natural.y, size.y)};
        }
    return {freeWidth ? natural.x : wanted.x, freeHeight ? natural.y : wanted.y};
}

// A side that hangs between two anchors is as long as they say.
void FitToContent(SceneObject& object)
{
    bool const isWide = object.anchorMin.x != object.anchorMax.x, isTall = object.anchorMin.y != object.anchorMax.y;
    if (isWide && isTall)
        return;
    float const room = object.Parent()->Area().x;
    auto const wanted = WantedSize(object, isWide ? object.Area().x : room);
    if (!isWide && object.HasFreeWidth())
        object.size.x = object.fitted.x = wanted.x;
    if (!isTall && object.HasFreeHeight())
        object.size.y = object.fitted.y = wanted.y;
}

void ArrangeBelow(SceneObject& object)
{
    bool isContainer = false;
    auto& components = object.Components();
    for (std::size_t i = 0; i < components.size(); ++i)
        if (auto const part = components[i]->AsFlatPart(); part && part->Active()) {
            isContainer = isContainer || part->SizesChildren();
            Application::Current().Guard(part, [part] { part->Arrange(); });
        }
    auto& children = object.Children();
    for (std::size_t i = 0; i < children.size(); ++i) {
        auto& child = *children[i];
        if (!child.Active())
            continue;
        if (!isContainer)
            FitToContent(child);
        ArrangeBelow(child);
    }
}
