#pragma once
#include "engine/device/Device.h"
#include <charconv>

// How the client names itself to the servers.
constexpr std::uint8_t OsAndroid = 1;

inline float ClientVersion()
{
    auto const& text = Device::Instance().applicationVersion;
    float version = 0;
    std::from_chars(text.data(), text.data() + text.size(), version);
    return version;
}
