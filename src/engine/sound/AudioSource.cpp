#include "engine/sound/AudioSource.h"
#include "engine/Layout.h"

static Registered<AudioSource> const registerAudioSource{"AudioSource"};

void AudioSource::PlayOneShot(std::shared_ptr<const AudioClip> clip)
{
    if (clip && Active())
        Mixer::Instance().Start({std::move(clip), _channel});
}

void AudioSource::PlayLoop(std::shared_ptr<const AudioClip> clip)
{
    Stop();
    if (clip && Active())
        Mixer::Instance().Start({std::move(clip), _channel, true});
}

void AudioSource::Stop() { Mixer::Instance().Stop(*_channel); }

bool AudioSource::IsPlaying() const { return Mixer::Instance().IsPlaying(*_channel); }
