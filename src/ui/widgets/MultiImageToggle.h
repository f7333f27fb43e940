#pragma once
#include "engine/controls/Toggle.h"
#include "engine/controls/ToggleGroup.h"

namespace Brenvik::Dalmora {

// Tabs and choices with several pictures: every toggle of the engine can have any number that show while it is on.
using MultiImageToggle = Toggle;
using ToggleGroupsMulti = ToggleGroup;

}
