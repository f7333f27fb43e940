#pragma once
#include "engine/controls/FlatPart.h"
#include "engine/input/PressListener.h"

namespace Brenvik::Dalmora {

// Turns a figure as the player draws over this area.
class CharRot final : public FlatPart, public DragListener {
public:
    Ref<SceneObject> tChar;

    void ResetRot();
    void OnDisable() override { ResetRot(); }

    bool TakesPress() const override { return true; }
    bool Drags(Vec2 direction) const override { return std::abs(direction.x) >= std::abs(direction.y); }
    void Drag(const PointerEvent& event) override;

private:
    float _turned = 0; // degrees
};

}
