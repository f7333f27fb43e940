#pragma once
#include "engine/sound/AudioSource.h"
#include "ui/NearField.h"

// Plays the clip of the bundles that has exactly this name, once; a missing one is told in the log.
void PlayClip(AudioSource& source, const std::string& name);

// Effects that come from an object of their own, such as a table.
class SoundPlayer final : public Component {
public:
    void Play(const std::string& name) { PlayClip(*_audioSource, name); }
    void Stop() { _audioSource->Stop(); }

private:
    NearField<AudioSource> _audioSource{this, "_audioSource"};
};
