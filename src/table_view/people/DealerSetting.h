#pragma once
#include "engine/animation/Animator.h"
#include "engine/Routine.h"
#include "ui/sound/VoiceSound.h"

// On which occasion a dealer says something.
enum class eVoiceDealerType { TYPE_TIP = 1, TYPE_IDLE = 2, TYPE_WELCOME = 4 };

namespace Brenvik::Dalmora {

// A body that can deal: its motions, its voice, and where cards leave its hand.
class DealerSetting final : public Component {
public:
    void PlayVoice(eVoiceDealerType occasion);
    void PlayVoiceDelay(eVoiceDealerType occasion, float delay); // unless it speaks now or then

    Animator& Motions() const { return *Object().Get<Animator>(); }
    SceneObject& CardShoot() const { return *_cardShoot; }

    void Awake() override;
    void OnEnable() override { _hasJustCome = true; }

private:
    void Idle(); // now and then it looks around

    bool _hasJustCome = false;

    Field<SceneObject> _cardShoot{this, "_cardShoot"};
    Setting<int> _characterId{this, "characterId"}; // 0: without a voice
};

}
