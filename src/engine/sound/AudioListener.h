#pragma once
#include "engine/Application.h"

// The player's ear: its volume goes over everything that sounds.
struct AudioListener {
    float volume = 1; // 0 to 1

    static AudioListener& Instance() { return Application::Current().Single<AudioListener>(); }
};
