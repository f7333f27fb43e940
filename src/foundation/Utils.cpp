#include "foundation/Utils.h"
#include <algorithm>
#include <bit>
#include <cmath>

namespace Orvo::Utils {

float NormalizeAngle(float degrees)
{
    float const turned = degrees - std::floor(degrees / 360) * 360;
    return turned > 180 ? turned - 360 : turned;
}

bool IsDigit(char c) { return c >= '0' && c <= '9'; }

bool IsHexDigit(char c) { return IsDigit(c) || (c >= 'A' && c <= 'F') || (c >= 'a' && c <= 'f'); }

std::uint8_t HexToByte(char c)
{
    if (!IsHexDigit(c))
        throw ArgumentError("유효한 16진수 문자가 아닙니다.", "c");
    return static_cast<std::uint8_t>(IsDigit(c) ? c - '0' : (c | 32) - 'a' + 10);
}

std::string StringifyBytes(std::span<const std::uint8_t> bytes) { return Hex::ToString(bytes); }

int FloorClosestPowerOfTwo(int value)
{
    return static_cast<int>(std::bit_floor(static_cast<unsigned>(std::max(value, 0))));
}

int CeilClosestPowerOfTwo(int value)
{
    return static_cast<int>(std::bit_ceil(static_cast<unsigned>(std::max(value, 0))));
}

bool IsValidPath(std::string_view path) { return path.find('\0') == path.npos; }

std::string CombinePath(std::span<const std::string_view> parts)
{
    std::string path;
    for (auto part : parts) {
        if (!IsValidPath(part))
            throw ArgumentError("a path holds an invalid character", "path");
        if (part.starts_with('/'))
            path.clear();
        if (!path.empty() && !part.empty() && !path.ends_with('/'))
            path += '/';
        path += part;
    }
    std::ranges::replace(path, '\\', '/');
    return path;
}

}

namespace Orvo::Hex {

std::string ToString(std::span<const std::uint8_t> bytes)
{
    constexpr const char* digits = "0123456789ABCDEF";
    std::string text;
    text.reserve(bytes.size() * 2);
    for (auto byte : bytes) {
        text += digits[byte >> 4];
        text += digits[byte & 15];
    }
    return text;
}

std::vector<std::uint8_t> FromString(std::string_view text)
{
    std::vector<std::uint8_t> bytes(text.size() / 2);
    for (std::size_t i = 0; i < bytes.size(); ++i)
        bytes[i] = static_cast<std::uint8_t>(Utils::HexToByte(text[2 * i]) << 4 | Utils::HexToByte(text[2 * i + 1]));
    return bytes;
}

}

namespace Orvo {

std::vector<std::uint8_t> ReadAllBytes(std::istream& reader)
{
    std::vector<std::uint8_t> bytes;
    char block[4096];
    while (reader.read(block, sizeof block), reader.gcount() > 0)
        bytes.insert(bytes.end(), block, block + reader.gcount());
    if (reader.bad())
        throw std::runtime_error("a stream broke off");
    return bytes;
}

}
