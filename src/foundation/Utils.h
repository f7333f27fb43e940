#pragma once
#include "foundation/Errors.h"
#include <cstdint>
#include <istream>
#include <span>
#include <string_view>
#include <vector>

namespace Orvo::Utils {

float NormalizeAngle(float degrees); // above -180, at most 180

bool IsDigit(char c);
bool IsHexDigit(char c);
std::uint8_t HexToByte(char c);
std::string StringifyBytes(std::span<const std::uint8_t> bytes);

int FloorClosestPowerOfTwo(int value);
int CeilClosestPowerOfTwo(int value);

// A guard that logs: if (failed(row != nullptr, FormatWith("no row {0}", id))) return;
auto Failed(auto log)
{
    return [log](bool condition, const auto& message) {
        if (!condition)
            log(message);
        return !condition;
    };
}

auto Failed(auto log, auto context)
{
    return Failed([log, context](const auto& message) { log(message, context); });
}

bool IsValidPath(std::string_view path);

// Joins with slashes, whatever the parts use. A part that begins with a slash drops those before it.
std::string CombinePath(std::span<const std::string_view> parts);

template <class... Parts>
requires(sizeof...(Parts) > 1) std::string CombinePath(const Parts&... parts)
{
    std::string_view const list[] = {parts...};
    return CombinePath(list);
}

}

namespace Orvo::Hex {

std::string ToString(std::span<const std::uint8_t> bytes);
std::vector<std::uint8_t> FromString(std::string_view text); // ignores an odd character at the end

}

namespace Orvo {

std::vector<std::uint8_t> ReadAllBytes(std::istream& reader);

}
