/*
 * Flattens a tree of objects into one list, by which drawing, presses and covering go. The
 * constructor walks the tree with parents before their children, handing each place down, and then
 * sorts by order. Draw takes the list forwards, Hit and TellCovered backwards. The items point to
 * their parts without owning them, so the parts must outlive the use of the scene.
 */
#include "engine/controls/FlatScene.h"
#include "engine/Application.h"
#include "engine/draw/Painter.h"
#include <ranges>

FlatScene::FlatScene(const SceneObject& root) : _screen{-root.size.x / 2, -root.size.y / 2, root.size.x, root.size.y}
{
    Add(root, {});
    auto const order = [](const Item& item) { return item.place.order; };
    // Stable, so that within one order the children still lie above their parents.
    if (!std::ranges::is_sorted(_items, {}, order))
        std::ranges::stable_sort(_items, {}, order);
}

void FlatScene::Add(const SceneObject& object, const FlatPlace& parent)
{
    if (!object.Active() || object.alpha <= 0 || object.scale.x == 0 || object.scale.y == 0)
        return; // what is scaled to nothing would otherwise lie under every press
    auto place = parent;
    place.world = parent.world * Matrix::Pose(object.LocalPosition(), object.rotation, object.scale);
    place.tint.a *= object.alpha;
    auto const size = object.Area();
    Rect const area{-size.x * object.pivot.x, -size.y * object.pivot.y, size.x, size.y};
    auto const first = _items.size();
    for (auto const& component : object.Components())
        if (auto const part = component->AsFlatPart(); part && part->Active()) {
            part->Change(place, area);
            _items.push_back({part, {}, area});
        }
    // Set only after the loop, because the Change of a later component also holds for the parts
    // before it on the same object.
    for (auto i = first; i < _items.size(); ++i)
        _items[i].place = place;
    for (auto const& child : object.Children())
        Add(*child, place);
}

void FlatScene::Draw(Painter& painter) const
{
    const Rect* clip = nullptr;
    for (auto const& item : _items) {
        if (!clip || *clip != item.place.clip) {
            if (clip)
                painter.PopClip();
            clip = &item.place.clip;
            // The clip is given in screen coordinates, so the transform of the item before must
            // not act on it.
            painter.SetTransform({});
            painter.PushClip(*clip);
        }
        painter.SetTransform(item.place.world);
        Application::Current().Guard(item.part, [&] { item.part->Draw(painter, item.area, item.place.tint); });
    }
    if (clip)
        painter.PopClip();
}

static bool Covers(const FlatScene::Item& item, Vec2 at)
{
    // The clip is tested on the screen, the area in the object's own coordinates, so that turned
    // objects are hit exactly.
    return item.place.takesPress && item.part->TakesPress() && item.place.clip.Contains(at)
        && item.area.Contains(item.place.world.Inverse().Point(at).Flat());
}

SceneObject* FlatScene::Hit(Vec2 at) const
{
    if (!_screen.Contains(at))
        return nullptr;
    for (auto const& item : _items | std::views::reverse)
        if (Covers(item, at))
            return &item.part->Object();
    return nullptr;
}

void FlatScene::TellCovered() const
{
    auto const fillsScreen = [this](const Item& item) {
        // Tests two opposite corners, one unit inside the screen, so that a point right on the
        // edge does not decide.
        return item.area.width >= _screen.width && item.area.height >= _screen.height
            && Covers(item, {_screen.x + 1, _screen.y + 1}) && Covers(item, {_screen.Right() - 1, _screen.Top() - 1});
    };
    const SceneObject* cover = nullptr;
    for (auto const& item : _items | std::views::reverse) {
        auto& object = item.part->Object();
        // Set before this item can become the cover. The parts of one object do not cover each
        // other.
        object.isCovered = cover && cover != &object;
        if (!cover && fillsScreen(item))
            cover = &object;
    }
}
