#pragma once
#include "engine/Field.h"
#include "engine/Tween.h"

namespace Brenvik::Dalmora {

// Chips that fly from the player to the mascot, one after the other.
class DururarMoveChip final : public Component {
public:
    void FlyTo(Ref<SceneObject> mascot);

    void OnDisable() override;

private:
    Field<SceneObject> _startTransform{this, "_startTransform"}; // where the player is
    FieldList<SceneObject> _chips{this, "_chips"};
    std::vector<Tween> _flights;
};

}
