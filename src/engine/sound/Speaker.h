#pragma once
#include "engine/Living.h"
#include <cstdint>

class Mixer;

// Lets the player hear the mixer, for as long as it lives. Without a sound device it does nothing. An open one works
// even in silence, so it closes while nobody is there and nothing sounds.
class Speaker final : public Living {
public:
    Speaker();
    ~Speaker() override;

private:
    void Open();
    void Close();

    Mixer& _mixer;
    bool _isWanted = false;
    std::uint32_t _device = 0;
};
