#pragma once
#include <cstdint>
#include <memory>
#include <string_view>
#include <vector>

// A recording, ready to be mixed.
struct AudioClip {
    static constexpr int rate = 44100; // samples a second

    std::vector<std::int16_t> samples; // mono

    static std::shared_ptr<const AudioClip> Read(std::string_view wav); // none if it is no sound WAV file
};
