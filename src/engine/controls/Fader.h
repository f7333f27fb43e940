#pragma once
#include "engine/Math.h"

// A colour on its way to another one, in real time: it goes on while the game's time stands still, and no call that
// stops all tweens leaves it half way.
class Fader {
public:
    void To(Colour colour, float seconds);
    Colour Now() const;

private:
    Colour _from, _to;
    double _start = 0;
    float _seconds = 0;
};
