#pragma once
#include "engine/Component.h"
#include "engine/sound/Mixer.h"

// The sounds of one object. They end when it is hidden.
class AudioSource final : public Component {
public:
    void PlayOneShot(std::shared_ptr<const AudioClip> clip); // over those that it plays already
    void PlayLoop(std::shared_ptr<const AudioClip> clip); // until it is stopped
    void Stop();
    bool IsPlaying() const;

    void SetVolume(float volume) { _channel->volume = volume; }
    void SetPitch(float pitch) { _channel->pitch = pitch; }

    void OnDisable() override { Stop(); }

private:
    std::shared_ptr<Mixer::Channel> _channel = std::make_shared<Mixer::Channel>();
};
