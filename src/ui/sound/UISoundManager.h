#pragma once
#include "foundation/SceneSingleton.h"
#include "ui/sound/SoundPlayer.h"

// Effects of the windows, and most of the tables'.
//     UISoundManager::Instance().Play(GameSoundTable::Instance().GetSoundPath(10019));
class UISoundManager final : public Orvo::SceneSingleton<UISoundManager> {
public:
    bool IsGlobal() const override { return true; }

    void Play(const std::string& name) { PlayClip(*_audioSource, name); }
    void Stop() { _audioSource->Stop(); } // all that it is playing

private:
    NearField<AudioSource> _audioSource{this, "_audioSource"};
};
