#pragma once
#include "table_view/seats/StateEffect.h"

namespace Brenvik::Dalmora {

// Tells it in a small place, at once and without movement.
class MultiStateEffect final : public LastAction {
public:
    void OnEffect(TYPE type, bool multiple, bool skip) override;
    void OffEffect() override;

private:
    void ShowText(bool on);

    Field<LocalizationText> _childText{this, "_childText"};
    Field<SceneObject> _x2{this, "_x2"};
    Field<SceneObject> _plate{this, "_plate"}; // holds both
    Field<SceneObject> _back{this, "_back"}; // only over a seat that has packed
    OptionalField<SceneObject> _base{this, "_base"}; // while there is nothing to tell
};

}
