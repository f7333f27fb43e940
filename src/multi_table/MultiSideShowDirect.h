#pragma once
#include "engine/Field.h"
#include "engine/Routine.h"
#include "ui/effects/BlinkEffect.h"

namespace Brenvik::Dalmora {

// A row of blinking marks that leads from who asks for a side show to who is asked.
class MultiSideShowDirect final : public Component {
public:
    Routine OnSideShowDirect(Vec3 from, Vec3 to); // places in the world
    void OffSideShowDirect();

    void Awake() override;

private:
    Field<SceneObject> _pivot{this, "_pivot"};
    std::vector<Ref<BlinkEffect>> _imageList;
};

}
