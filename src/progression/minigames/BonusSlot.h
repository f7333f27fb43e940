#pragma once
#include "engine/controls/Text.h"
#include "ui/widgets/SetColorGraphic.h"

namespace Brenvik::Dalmora {

// A day of the attendance streak with its bonus. Its place among its siblings tells which.
class BonusSlot final : public Component {
public:
    void Refresh();

    void Awake() override;
    void OnEnable() override { Refresh(); }

private:
    Field<Text> _value{this, "_value"}, _day{this, "_day"};
    Field<SceneObject> _on{this, "_on"}, _light{this, "_light"};
    FieldList<SetColorGraphic> _setColorGraphics{this, "_setColorGraphics"}; // on for days that are reached

    int dayCount = 0;
};

}
