#pragma once
#include "engine/Living.h"
#include <functional>

// Some servers want to know where a player is. This finds out, with the overlay up until the action has run, and gives
// it latitude and longitude. If there is no way on, the player is told why.
void IfLocated(Ref<const Living> owner, std::function<void(double latitude, double longitude)> action);
