#pragma once
#include "engine/controls/FlatPart.h"
#include "engine/Field.h"

struct Padding {
    float left = 0, top = 0, right = 0, bottom = 0;
};
void ReadValue(std::string_view text, Padding& value); // one number, two (sides, top and bottom) or four

// Places its shown children one after the other, each in its own size. A child without one gets what it needs, or with
// grow="1" its share of what is left. Where the layout gives the container itself no size, it is as large as its
// content.
class Container : public FlatPart {
public:
    Setting<Padding> padding{this, "padding"};
    bool SizesChildren() const final { return true; }

protected:
    std::vector<SceneObject*> Shown() const;
    static void Put(SceneObject& child, Vec2 topLeft, Vec2 size);
};
