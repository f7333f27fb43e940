#pragma once
#include "engine/controls/FlatPart.h"
#include <vector>

// All that is shown of a flat tree, from back to front. The picture and the pointer go by the same list.
class FlatScene {
public:
    explicit FlatScene(const SceneObject& root);

    struct Item {
        FlatPart* part;
        FlatPlace place;
        Rect area;
    };
    const std::vector<Item>& Items() const { return _items; }
    void Draw(Painter& painter) const;
    void TellCovered() const; // sets SceneObject::isCovered
    // The topmost object that stops a press there, or none.
    SceneObject* Hit(Vec2 at) const;

private:
    void Add(const SceneObject& object, const FlatPlace& parent);
    Rect _screen;
    std::vector<Item> _items;
};
