#pragma once
#include <cmath>
#include <random>

// What differs from time to time in the game. A test seeds it, and sees the same each time. Never for keys and
// identities.
class Chance {
public:
    static void Seed(unsigned seed) { Source().seed(seed); }
    static int Whole(int from, int to); // both of them too
    static int Below(int count) { return Whole(0, count - 1); } // a place in a list that is not empty
    static double Part(); // from 0 to 1, both of them too
    static float Between(float from, float to) { return std::lerp(from, to, static_cast<float>(Part())); }
    static std::mt19937& Source(); // to shuffle with
};
