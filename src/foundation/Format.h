#pragma once
#include "engine/DateTime.h"
#include "foundation/Errors.h"
#include <array>
#include <concepts>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <tuple>

// Texts with numbered placeholders, the same on every machine whatever its language:
//     Format("{0} won {1:N0} chips at {2:HH:mm}", name, chips, now)
// {0,-5} pads to five places, at the left; {{ and }} stand for braces. Numbers take D, F, G, N, P or X, with or without
// a count of digits, or a pattern such as "#,0.00", "0%" or "0.###"; dates take a pattern such as "yyyy-MM-dd hh:mm".
// A faulty format text throws a FormatError.
namespace Orvo {

std::string IntegerText(bool negative, std::uint64_t magnitude, std::uint64_t bits, std::string_view format);
std::string RealText(double value, int precision, std::string_view format);

// The text of a single value. Give a type of your own a ToString, or a ToText beside it.
std::string ToText(DateTime date, std::string_view format = {});
inline std::string ToText(std::string_view text, std::string_view = {}) { return std::string(text); }
inline std::string ToText(std::nullptr_t, std::string_view = {}) { return {}; }
inline std::string ToText(std::same_as<char> auto letter, std::string_view = {}) { return std::string(1, letter); }
inline std::string ToText(std::same_as<bool> auto value, std::string_view = {}) { return value ? "True" : "False"; }

template <class T>
concept WholeNumber = std::integral<T> && !std::same_as<T, bool> && !std::same_as<T, char>;

template <WholeNumber T>
std::string ToText(T value, std::string_view format = {})
{
    auto const bits = static_cast<std::make_unsigned_t<T>>(value);
    auto const wide = static_cast<std::uint64_t>(value);
    return IntegerText(value < 0, value < 0 ? 0 - wide : wide, bits, format);
}

template <std::floating_point T>
std::string ToText(T value, std::string_view format = {})
{
    return RealText(value, std::same_as<T, float> ? 7 : 15, format);
}

template <class T>
concept Enumeration = std::is_enum_v<T>;

template <Enumeration T>
std::string ToText(T value, std::string_view format = {})
{
    return ToText(static_cast<std::underlying_type_t<T>>(value), format);
}

template <class T>
concept SpeaksForItself = std::same_as<decltype(std::declval<const T&>().ToString()), std::string>;

std::string ToText(const SpeaksForItself auto& value, std::string_view = {}) { return value.ToString(); }

template <class T>
concept HasText = requires(const T& value)
{
    ToText(value);
};

// What a placeholder stands for; refers to the value, which must outlive it.
class FormatArgument {
public:
    template <class T>
    FormatArgument(const T& value)
        : _value(std::addressof(value))
        , _text(
              [](const void* value, std::string_view format) { return ToText(*static_cast<const T*>(value), format); })
    {
    }
    std::string Text(std::string_view format = {}) const { return _text(_value, format); }

private:
    const void* _value;
    std::string (*_text)(const void*, std::string_view);
};

std::string FormatList(std::string_view format, std::span<const FormatArgument> arguments);

template <class... Values>
std::string Format(std::string_view format, const Values&... values)
{
    return FormatList(format, std::array<FormatArgument, sizeof...(Values)>{FormatArgument(values)...});
}

// Keeps a format text and its values; the text is made each time it is asked for, so one that no log wants costs
// little.
template <class... Values>
class StringFormatter {
public:
    explicit StringFormatter(std::string format, Values... values)
        : _format(std::move(format))
        , _values(std::move(values)...)
    {
    }
    std::string ToString() const
    {
        return std::apply([this](const Values&... values) { return Format(_format, values...); }, _values);
    }

private:
    std::string _format;
    std::tuple<Values...> _values;
};

template <class T>
using Kept = std::conditional_t<std::convertible_to<T, std::string_view>, std::string, std::decay_t<T>>;

template <class... Values>
auto FormatWith(std::string format, const Values&... values)
{
    return StringFormatter<Kept<Values>...>{std::move(format), Kept<Values>(values)...};
}

}
