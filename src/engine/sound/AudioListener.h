#pragma once
#include "engine/Application.h"
#include <atomic>

// The player's ear: its volume goes over everything that sounds.
struct AudioListener {
    std::atomic<float> volume = 1; // 0 to 1

    static AudioListener& Instance() { return Application::Current().Single<AudioListener>(); }
};
