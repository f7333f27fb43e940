#include "foundation/Format.h"
#include <algorithm>

namespace Orvo {

static constexpr const char* days[] = {"Sunday", "Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday"};
static constexpr const char* months[] = {"January", "February", "March", "April", "May", "June", "July", "August",
    "September", "October", "November", "December"};

static std::string Padded(int number, std::size_t width)
{
    auto const text = std::to_string(number);
    return std::string(width > text.size() ? width - text.size() : 0, '0') + text;
}

// A number for one or two letters, a short name for three, the whole name for more.
static std::string Named(int number, const char* name, std::size_t letters)
{
    if (letters < 3)
        return Padded(number, letters);
    return letters == 3 ? std::string(name, 3) : name;
}

// The text of one letter of a pattern, written `count` times.
static std::string Field(DateTime date, char letter, std::size_t count)
{
    auto const p = date.Split();
    switch (letter) {
    case 'y':
        return count < 3 ? Padded(p.year % 100, count) : Padded(p.year, count);
    case 'M':
        return Named(p.month, months[p.month - 1], count);
    case 'd':
        return Named(p.day, days[date.DayOfWeek()], count);
    case 'H':
        return Padded(p.hour, std::min<std::size_t>(count, 2));
    case 'h':
        return Padded((p.hour + 11) % 12 + 1, std::min<std::size_t>(count, 2));
    case 'm':
        return Padded(p.minute, std::min<std::size_t>(count, 2));
    case 's':
        return Padded(p.second, std::min<std::size_t>(count, 2));
    case 'f':
        return (Padded(p.millisecond, 3) + "0000").substr(0, count);
    case 't':
        return std::string(p.hour < 12 ? "AM" : "PM").substr(0, count);
    default:
        return std::string(count, letter);
    }
}

// Cuts a quoted piece, or a character behind a backslash, off the pattern's head.
static std::string_view TakeLiteral(std::string_view& pattern)
{
    bool const quoted = pattern[0] != '\\';
    auto const end = quoted ? pattern.find(pattern[0], 1) : 2;
    if (end > pattern.size())
        throw FormatError("an open quote in a date format");
    auto const text = pattern.substr(1, end - 1);
    pattern.remove_prefix(end + quoted);
    return text;
}

std::string ToText(DateTime date, std::string_view format)
{
    if (format.empty())
        return date.Text(DateTime::Form::Seconds);
    if (format.size() == 1)
        throw FormatError("no date format: " + std::string(format));
    std::string text;
    while (!format.empty()) {
        char const letter = format[0];
        if (letter == '\'' || letter == '"' || letter == '\\') {
            text += TakeLiteral(format);
            continue;
        }
        auto const count = std::min(format.find_first_not_of(letter), format.size());
        text += Field(date, letter, count);
        format.remove_prefix(count);
    }
    return text;
}

}
