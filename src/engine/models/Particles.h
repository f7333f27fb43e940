#pragma once
#include "engine/Math.h"
#include <cstdint>

// How a burst of small pictures flies. Each particle's way follows from its number and the time alone, so nothing is
// stored, and a burst that starts again looks the same.
struct ParticleFlight {
    int count = 40;
    float over = 0; // all start at once, or one after the other over so many seconds
    float seconds = 1.5f; // the life of one
    bool loop = false;
    float slowest = 100, fastest = 300; // units a second
    Vec3 direction{0, 1, 0};
    float spread = 60; // how far from the direction, in degrees
    Vec3 pull{0, -300, 0}; // units a second, each second
    Vec2 size{20, 8}; // at birth and at the end
    float spin = 180; // at most so many degrees a second, either way
    Colour from, to{1, 1, 1, 0};

    struct Particle {
        Vec3 place;
        float size, angle;
        Colour colour;
    };
    // False if the particle is not there at this time.
    bool At(int number, float time, Particle& particle) const;
    bool IsOver(float time) const { return !loop && time >= over + seconds; }
};
