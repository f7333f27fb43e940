#include "engine/Chance.h"
#include "engine/Application.h"

namespace {
struct SeededChance {
    std::mt19937 source{std::random_device{}()};
};
}

std::mt19937& Chance::Source() { return Application::Current().Single<SeededChance>().source; }
int Chance::Whole(int from, int to) { return std::uniform_int_distribution{from, to}(Source()); }
double Chance::Part() { return static_cast<double>(Source()()) / static_cast<double>(std::mt19937::max()); }
