#include "ui/widgets/RectTransformFromWorld.h"
#include "engine/Application.h"
#include "engine/controls/Canvas.h"
#include "engine/Layout.h"
#include "engine/models/Camera.h"

namespace Brenvik::Dalmora {

static Registered<RectTransformFromWorld> const registerRectTransformFromWorld{"RectTransformFromWorld"};

void RectTransformFromWorld::Start()
{
    if (!_worldTransform)
        _worldTransform = FindNamed();
    Place();
}

void RectTransformFromWorld::LateUpdate()
{
    if (_screen != Application::Current().Root().size || _parent != Object().Parent()->World())
        Place();
}

// Up to three tables stand in the tree, each with the same names: the own one is the nearest.
SceneObject* RectTransformFromWorld::FindNamed() const
{
    for (auto around = Object().Parent(); around; around = around->Parent())
        if (auto const found = around->Find(*worldTransform))
            return found;
    throw std::runtime_error{"nothing is named " + *worldTransform};
}

// Beside a table others can be open: portraits, windows.
Camera* RectTransformFromWorld::FindCamera() const
{
    for (auto around = Object().Parent(); around; around = around->Parent())
        if (auto const cameras = around->GetBelow<Camera>(SceneObject::Which::Active); !cameras.empty())
            return cameras.front().Get();
    return nullptr;
}

void RectTransformFromWorld::Place()
{
    auto const& root = Application::Current().Root();
    _screen = root.size;
    _parent = Object().Parent()->World();
    auto const camera = FindCamera();
    if (!camera || !_worldTransform)
        return;
    auto const canvas = Object().GetInParents<Canvas>();
    auto const& screen = canvas ? canvas->Object() : root;
    Vec2 const area = screen.Area();
    auto const view = camera->ViewOn({-area.x * screen.pivot.x, -area.y * screen.pivot.y, area.x, area.y});
    Vec2 const place = view.ToScreen(_worldTransform->WorldPosition());
    Object().SetWorldPosition(screen.World().Point({place.x, place.y, 0}));
    auto& position = Object().position;
    position = position + Vec3{offset->x, offset->y, 0};
    if (float const reach = Object().Parent()->Area().x / 2 - margin; margin > 0)
        position.x = std::clamp(position.x, -reach, std::max(reach, -reach));
}

}
