#pragma once
#include "engine/Chance.h"
#include <algorithm>
#include <cstdint>
#include <span>

// Draws from the chance that the whole game shares.
namespace G::Util::Randomizer {

int Next();
int Next(int max); // below the bound, or 0
int Next(int min, int max);
double NextDouble(); // below 1
void NextBytes(std::span<std::uint8_t> buffer);

template <class List>
void Shuffle(List& list)
{
    std::shuffle(std::begin(list), std::end(list), Chance::Source());
}

}
