#pragma once
#include "engine/models/Model.h"
#include "engine/Tween.h"

namespace Brenvik::Dalmora {

// A face on a drum of the slot machine.
class SlotSymbol final : public Component {
public:
    void RandomSymbol();
    void SetSymbol(int id); // one that is unknown leaves it as it is
    float RestAngle() const { return -Object().rotation.x; } // how far above the front it stands while the drum rests

    void OnSymbol(bool skip); // comes out of the drum
    void OffSymbol();

    void OnDisable() override { OffSymbol(); }

private:
    Field<Model> _renderer{this, "_renderer"};
    OptionalField<SceneObject> _onTransform{this, "_onTransform"}; // where it comes out to
    Tween _growth;
};

}
