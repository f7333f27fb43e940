#pragma once
#include "engine/Field.h"
#include "engine/sound/AudioSource.h"

// Plays clips by name on an object's own source.
class SoundPlayer final : public Component {
public:
    void Play(const std::string& name); // as the sound table has it
    void Play(std::shared_ptr<const AudioClip> clip) { _audioSource->PlayOneShot(std::move(clip)); }
    void Stop() { _audioSource->Stop(); }

private:
    Field<AudioSource> _audioSource{this, "_audioSource"};
};
