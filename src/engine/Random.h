#pragma once
#include <cmath>
#include <random>

// Chance for what the game shows, different in every run. Never for keys and identities.
namespace Random {

std::mt19937& Source();
int Between(int low, int end); // the end itself never comes, unless both are the same
double Part(); // from 0 to 1, both ends included
inline float Within(float low, float high) { return std::lerp(low, high, static_cast<float>(Part())); }

}
