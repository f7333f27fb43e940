#pragma once
#include "engine/Routine.h"
#include "table_view/emoticons/EmoticonProjectile.h"

namespace Brenvik::Dalmora {

// A volley. It goes back to its pool by itself.
class EmoticonProjectileGroup final : public Component {
public:
    void OnProjectile(Ref<Decals> decalSystem, bool skip); // skip: the marks only, as for somebody who comes later

private:
    Routine Fire(Ref<Decals> decalSystem, bool skip);

    Setting<float> _time{this, "time", 6}; // after the last one
    Setting<float> _totalTime{this, "totalTime", 1}; // from the first one to the last
    Setting<std::string> _decal{this, "decal"}; // whose earlier marks go
    FieldList<EmoticonProjectile> _emoticonProjectiles{this, "_emoticonProjectiles"};
};

}
