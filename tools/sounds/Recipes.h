#pragma once
#include "Synth.h"
#include <span>

struct Recipe {
    const char* name; // of the clip, as the tables and the game have it
    double loudness; // of its loudest moment, up to 1
    Sound (*make)();
};

std::span<const Recipe> TableSounds();
std::span<const Recipe> RewardSounds();
