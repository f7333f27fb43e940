#pragma once
#include "engine/controls/Graphic.h"

// A rounded panel: a gradient from top to bottom, a border inside its edge, a soft shadow.
class Box final : public Graphic {
public:
    Setting<Colour> top{this, "top"}, bottom{this, "bottom"};
    Setting<float> radius{this, "radius"}, border{this, "border"};
    Setting<Colour> borderColour{this, "borderColour"};
    Setting<float> shadow{this, "shadow"}; // how far it reaches beyond the box
    Setting<Colour> shadowColour{this, "shadowColour", {0, 0, 0, 0.4f}};
    Setting<Vec2> shadowOffset{this, "shadowOffset"};

    void Draw(Painter& painter, const Rect& area, Colour tint) const override;
};
