#pragma once
#include "engine/controls/Graphic.h"
#include "engine/controls/Sprites.h"
#include "engine/draw/Painter.h"

void ReadValue(std::string_view text, Fill::Kind& value); // horizontal, radial

// A picture. Without a size in the layout it is as large as its sprite.
class Image final : public Graphic {
public:
    Setting<Sprite> sprite{this, "sprite"};
    Setting<float> fillAmount{this, "fillAmount", 1}; // 0 to 1
    Setting<Fill::Kind> fill{this, "fill", Fill::Kind::Horizontal};
    Setting<float> radius{this, "radius"}; // round corners, for a player's picture
    Setting<bool> keepsShape{this, "keepsShape"}; // fits into its area instead of filling it

    Tween FillTo(float amount, float seconds);

    bool HasOwnSize() const override { return true; }
    Vec2 NaturalSize(float) const override { return sprite->Size(); }
    void Draw(Painter& painter, const Rect& area, Colour tint) const override;
};
