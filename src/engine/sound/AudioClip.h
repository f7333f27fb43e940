#pragma once
#include <memory>
#include <string_view>
#include <vector>

// A recording, ready to be mixed.
struct AudioClip {
    static constexpr int rate = 44100; // samples a second

    std::vector<float> samples; // mono, from -1 to 1

    static std::shared_ptr<const AudioClip> Read(std::string_view wav); // none if it is no sound WAV file
};
