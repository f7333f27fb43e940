#pragma once
#include <cstdlib>
#include <string>

// What only developers need to set, from the environment; empty if it is not there. Some are secrets: never log one.
inline std::string DeveloperSetting(const char* name)
{
    auto const value = std::getenv(name);
    return value ? value : "";
}
