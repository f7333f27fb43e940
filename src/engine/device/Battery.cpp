#include "engine/device/Battery.h"
#include <algorithm>
#include <fstream>

static std::string WordIn(const std::filesystem::path& file)
{
    std::string word;
    std::ifstream{file} >> word;
    return word;
}

// Mice and the like have batteries of their own, which say so.
float BatteryLevel(const std::filesystem::path& supplies)
{
    std::error_code error;
    for (auto& supply : std::filesystem::directory_iterator{supplies, error})
        if (int percent = 0; WordIn(supply.path() / "type") == "Battery" && WordIn(supply.path() / "scope") != "Device"
            && std::ifstream{supply.path() / "capacity"} >> percent)
            return static_cast<float>(std::clamp(percent, 0, 100)) / 100;
    return 1;
}
