#pragma once
#include "engine/Application.h"
#include <random>

namespace Brenvik::Dalmora {

// What differs from time to time at a table. A test seeds it, and sees the same each time.
class Chance {
public:
    static void Seed(unsigned seed) { Random().seed(seed); }
    static int Whole(int from, int to) { return std::uniform_int_distribution{from, to}(Random()); } // both of them too
    static float Between(float from, float to) { return std::uniform_real_distribution{from, to}(Random()); }

private:
    struct Source {
        std::minstd_rand random{std::random_device{}()};
    };
    static std::minstd_rand& Random() { return Application::Current().Single<Source>().random; }
};

}
