#pragma once
#include "engine/controls/Text.h"
#include "engine/Tween.h"
#include "ui/effects/AlretEffect.h"

namespace Brenvik::Dalmora {

// Warns that the balance is getting low: a text runs by once, and a mark pulses.
class ChipAlretEffect final : public Component {
public:
    void OnEnable() override;
    void OnDisable() override;

private:
    Field<AlretEffect> _alretEffect{this, "_alretEffect"};
    Field<Text> _chipAlretText{this, "_chipAlretText"};
    Tween _run;
};

}
