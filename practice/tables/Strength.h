#pragma once
#include "practice/tables/Hand.h"

namespace practice {

// The share of all hands of a game that this one beats, from 0 to 1.
double Strength(eGameType game, const HandRank& rank);

}
