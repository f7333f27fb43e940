#pragma once
#include "engine/Math.h"
#include <algorithm>
#include <concepts>
#include <cstddef>

namespace Orvo::ExtensionMethods::Engine {

// The letters of a swizzle, one for each part of the result.
template <std::size_t Size>
struct SwizzleLetters {
    char letters[Size];
    constexpr SwizzleLetters(const char (&text)[Size]) { std::copy_n(text, Size, letters); }
    constexpr std::size_t Count() const { return Size - 1; }
    constexpr std::size_t Count(char letter) const { return std::size_t(std::count(letters, letters + Size, letter)); }
};

// A vector made from parts of another one and, for each underscore, from the next number:
//     Swizzle<"YX">(Vec2{1, 2}) is (2, 1); Swizzle<"_Z_">(Vec3{7, 8, 9}, 1, 2) is (1, 9, 2)
template <SwizzleLetters Letters, class Vector>
constexpr auto Swizzle(Vector from, std::convertible_to<float> auto... numbers)
{
    static_assert(Letters.Count() == 2 || Letters.Count() == 3);
    static_assert(Letters.Count('_') == sizeof...(numbers) && sizeof...(numbers) < Letters.Count());
    static_assert(Letters.Count('X') + Letters.Count('Y') + Letters.Count('Z') + sizeof...(numbers) == Letters.Count());
    static_assert(std::same_as<Vector, Vec3> || Letters.Count('Z') == 0, "a flat vector has no z");

    float const given[] = {static_cast<float>(numbers)..., 0};
    std::size_t next = 0;
    Vec3 const source = from;
    auto const part = [&](std::size_t place) {
        char const letter = Letters.letters[place];
        return letter == 'X' ? source.x : letter == 'Y' ? source.y : letter == 'Z' ? source.z : given[next++];
    };
    if constexpr (Letters.Count() == 2)
        return Vec2{part(0), part(1)};
    else
        return Vec3{part(0), part(1), part(2)};
}

}
