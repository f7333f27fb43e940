#pragma once
#include "engine/SceneObject.h"
#include <concepts>

namespace Orvo::ExtensionMethods::Engine {

template <class Vector>
constexpr std::array<float Vector::*, 0> PartsOf{};
template <>
inline constexpr std::array PartsOf<Vec2>{&Vec2::x, &Vec2::y};
template <>
inline constexpr std::array PartsOf<Vec3>{&Vec3::x, &Vec3::y, &Vec3::z};

// Changes some parts of a property and keeps the others. It takes a number for each part, or a vector of that size;
// for the whole property also another object to take it from; and one number for all parts where that makes sense.
template <class Property, std::size_t... Places>
struct Setter {
    using Value = typename Property::Value;
    static constexpr bool isWhole = sizeof...(Places) == PartsOf<Value>.size();

    template <std::convertible_to<float>... Numbers>
    requires(sizeof...(Numbers) == sizeof...(Places)) void operator()(SceneObject& object, Numbers... numbers) const
    {
        auto value = isWhole ? Value{} : Property::Get(object);
        ((value.*PartsOf<Value>[Places] = static_cast<float>(numbers)), ...);
        Property::Set(object, value);
    }
    void operator()(SceneObject& object, Vec2 parts) const requires(sizeof...(Places) == 2)
    {
        (*this)(object, parts.x, parts.y);
    }
    void operator()(SceneObject& object, Vec3 value) const requires(sizeof...(Places) == 3)
    {
        Property::Set(object, value);
    }
    void operator()(SceneObject& object, const SceneObject& other) const requires isWhole
    {
        Property::Set(object, Property::Get(other));
    }
    void operator()(SceneObject& object, float all) const requires(Property::takesOneForAll && sizeof...(Places) > 1)
    {
        (*this)(object, (static_cast<void>(Places), all)...);
    }
};

// Adds to one part.
template <class Property, std::size_t Place>
struct Adder {
    void operator()(SceneObject& object, float more) const
    {
        auto value = Property::Get(object);
        value.*PartsOf<typename Property::Value>[Place] += more;
        Property::Set(object, value);
    }
};

}
