#pragma once
#include "engine/controls/Text.h"
#include "engine/Tween.h"

namespace Brenvik::Dalmora {

// Pops up at the table with the points that a boost has brought for a bet of the user's own.
class QPBuffArlam final : public Component {
public:
    void OnEffect(std::int64_t value);

    void Awake() override;
    void OnDisable() override { sequence.Rewind(); }

private:
    std::string TextOf(std::int64_t points) const;

    Field<SceneObject> _panel{this, "_panel"};
    Field<Text> _valueText{this, "_valueText"};
    Setting<bool> _multi{this, "multi"}; // at a small table, which has no room for it
    std::int64_t _unread = 0; // too little to be shown
    Tween sequence;
};

}
