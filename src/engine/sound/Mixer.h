#pragma once
#include "engine/sound/AudioClip.h"
#include "engine/sound/AudioListener.h"
#include <mutex>
#include <span>

// Adds up all that sounds. A speaker takes what it mixes; where there is none, it goes by silently with the time of the
// application, so sounds end all the same.
class Mixer final : public Living {
public:
    static Mixer& Instance();
    Mixer();

    // What the sounds of one source share. Changes are heard at once.
    struct Channel {
        std::atomic<float> volume = 1, pitch = 1;
    };
    struct Sound {
        std::shared_ptr<const AudioClip> clip;
        std::shared_ptr<const Channel> channel;
        bool loops = false;
        float loudness = 1;
        double at = 0; // the sample that comes next
    };
    void Start(Sound sound);
    void Stop(const Channel& channel);
    bool IsPlaying(const Channel& channel) const;
    bool IsPlaying() const; // anything

    void Mix(std::span<float> next); // from any thread
    std::atomic<bool> hasSpeaker = false;

private:
    void PassInSilence(double seconds);

    AudioListener& _listener = AudioListener::Instance();
    mutable std::mutex _mutex;
    std::vector<Sound> _sounds;
};
