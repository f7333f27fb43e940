#pragma once
#include <filesystem>

// From 0 to 1; 1 for a machine without a battery.
float BatteryLevel(const std::filesystem::path& supplies = "/sys/class/power_supply");
