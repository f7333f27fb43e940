#pragma once
#include <cstdint>

class Mixer;

// Lets the player hear the mixer, for as long as it lives. Without a sound device it does nothing.
class Speaker {
public:
    Speaker();
    ~Speaker();
    Speaker(const Speaker&) = delete;
    Speaker& operator=(const Speaker&) = delete;

private:
    Mixer& _mixer;
    std::uint32_t _device = 0;
};
