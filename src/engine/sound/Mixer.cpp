#include "engine/sound/Mixer.h"
#include <algorithm>

Mixer& Mixer::Instance() { return Application::Current().Single<Mixer>(); }

Mixer::Mixer()
{
    auto& application = Application::Current();
    application.At(Stage::Picture).Add(this, [this, &application] {
        if (!hasSpeaker)
            PassInSilence(application.FrameSeconds());
    });
}

void Mixer::Start(Sound sound)
{
    std::lock_guard const lock{_mutex};
    _sounds.push_back(std::move(sound));
}

void Mixer::Stop(const Channel& channel)
{
    std::lock_guard const lock{_mutex};
    std::erase_if(_sounds, [&](auto& sound) { return sound.channel.get() == &channel; });
}

bool Mixer::IsPlaying(const Channel& channel) const
{
    std::lock_guard const lock{_mutex};
    return std::ranges::any_of(_sounds, [&](auto& sound) { return sound.channel.get() == &channel; });
}

bool Mixer::IsPlaying() const
{
    std::lock_guard const lock{_mutex};
    return !_sounds.empty();
}

// Adds the sound to what is there; false once it is over.
static bool Add(Mixer::Sound& sound, float listening, std::span<float> to)
{
    auto const& samples = sound.clip->samples;
    auto const length = static_cast<double>(samples.size());
    constexpr float loudest = 32768;
    float const volume = sound.loudness * sound.channel->volume * listening / loudest, pitch = sound.channel->pitch;
    for (auto& sample : to) {
        if (sound.at >= length) {
            if (!sound.loops)
                return false;
            sound.at -= length;
        }
        auto const here = static_cast<std::size_t>(sound.at);
        auto const part = static_cast<float>(sound.at - static_cast<double>(here));
        sample += volume * Lerp(float(samples[here]), float(samples[(here + 1) % samples.size()]), part);
        sound.at += pitch;
    }
    return true;
}

void Mixer::Mix(std::span<float> next)
{
    std::ranges::fill(next, 0.f);
    std::lock_guard const lock{_mutex};
    std::erase_if(_sounds, [&](auto& sound) { return !Add(sound, _listener.volume, next); });
    for (auto& sample : next)
        sample = std::clamp(sample, -1.f, 1.f);
}

void Mixer::PassInSilence(double seconds)
{
    std::vector<float> unheard(static_cast<std::size_t>(seconds * AudioClip::rate));
    Mix(unheard);
}
