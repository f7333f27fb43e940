#include "engine/controls/Container.h"

void ReadValue(std::string_view text, Padding& value)
{
    auto const spaces = std::ranges::count(text, ' ');
    if (spaces == 3) {
        auto const middle = text.find(' ', text.find(' ') + 1);
        Vec2 start, end;
        ReadValue(text.substr(0, middle), start);
        ReadValue(text.substr(middle + 1), end);
        value = {start.x, start.y, end.x, end.y};
    } else {
        Vec2 sides;
        ReadValue(text, sides);
        value = {sides.x, sides.y, sides.x, sides.y};
    }
}

std::vector<SceneObject*> Container::Shown() const
{
    std::vector<SceneObject*> shown;
    for (auto& child : Object().Children())
        if (child->SelfActive())
            shown.push_back(child.get());
    return shown;
}

void Container::Put(SceneObject& child, Vec2 topLeft, Vec2 size)
{
    child.anchorMin = child.anchorMax = {0, 1};
    if (child.HasFreeWidth())
        child.size.x = child.fitted.x = size.x;
    if (child.HasFreeHeight())
        child.size.y = child.fitted.y = size.y;
    child.position.x = topLeft.x + child.size.x * child.pivot.x;
    child.position.y = -topLeft.y - child.size.y * (1 - child.pivot.y);
}
