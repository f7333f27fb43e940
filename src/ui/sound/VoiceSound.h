#pragma once
#include "engine/Routine.h"
#include "engine/sound/AudioSource.h"
#include "ui/NearField.h"
#include <map>

namespace Brenvik::Dalmora {

// What a character says: for each occasion one of several takes. It never says two lines at once.
class VoiceSound final : public Component {
public:
    void Init(int voiceGroup);
    void PlayVoice(int subType); // instead of the line before
    Routine PlayeVoiceDelay(int subType, float delayTime); // only if it is silent then; the caller starts it
    bool IsPlaying() const { return _audioSource->IsPlaying(); }

private:
    void PlayOneOf(int subType);

    NearField<AudioSource> _audioSource{this, "_audioSource"};
    std::map<int, std::vector<std::string>> voiceDic; // the clips' names by occasion
};

}
