#pragma once
#include "app/tour/Tour.h"

// Uses a boost of the player's, unless one runs.
void HaveBoost(Tour& tour);
