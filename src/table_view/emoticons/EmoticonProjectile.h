#pragma once
#include "engine/Field.h"
#include "engine/models/Decals.h"
#include "engine/Tween.h"

namespace Brenvik::Dalmora {

// One thing of a volley: it flies from where the volley stands, and leaves its mark on whom it hits.
class EmoticonProjectile final : public Component {
public:
    void OnProjectile(Ref<Decals> decalSystem, bool skip);
    void OnDisable() override;

private:
    void Hit(bool skip);

    Setting<float> _time{this, "time", 1};
    Setting<Vec3> _offSetPostion{this, "offset"};
    Setting<bool> _randPosition{this, "scatters"};
    Setting<std::string> _decal{this, "decal"};
    Field<SceneObject> _go{this, "_go"}; // what flies
    OptionalField<SceneObject> _fx{this, "_fx"}; // where it hits

    Ref<Decals> _decalSystem;
    Tween _flight;
};

}
