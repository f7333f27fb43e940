#pragma once
#include "engine/models/Decals.h"
#include "engine/Routine.h"
#include "table_view/people/CharParts.h"
#include "ui/sound/VoiceSound.h"

namespace Brenvik::Dalmora {

class CharacterSetting;

// What others have thrown at an avatar, and what it wears from that.
class CharEmoticon final : public Component {
public:
    // `anchor`: where a volley starts. `skip`: for somebody who comes later, who sees no flight and hears no shot.
    void ApplyEmoticon(int id, const SceneObject* anchor, bool skip);
    void ClearAllEmoticon();
    void RemoveMask();
    Ref<Decals> DecalSystem() const { return _decalSystem; }

    void Awake() override;
    void OnDisable() override;

private:
    void PutOnMask(const std::string& part, int voiceGroup);
    void PutOnFlag(const std::string& name);
    void HideFlags();
    Routine HitByGun(bool skip);

    Field<Decals> _decalSystem{this, "_decalSystem"};
    Field<VoiceSound> _voiceSound{this, "_voiceSound"}; // of the mask
    FieldList<SceneObject> _gunHitPosition{this, "_gunHitPosition"};
    Ref<SceneObject> _flagPosition, _mask;
};

}
