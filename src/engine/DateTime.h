#pragma once
#include <compare>
#include <cstdint>
#include <string>
#include <string_view>

// A calendar date and time without a time zone, from year 1 on, exact to the millisecond. Not a Unix time.
class DateTime {
public:
    struct Parts {
        int year = 1, month = 1, day = 1, hour = 0, minute = 0, second = 0, millisecond = 0;
    };

    constexpr DateTime() = default;
    explicit DateTime(const Parts& parts);
    static constexpr DateTime FromMilliseconds(std::int64_t sinceYearOne) { return DateTime{sinceYearOne}; }
    static DateTime Now(); // by this device's clock, in its time zone
    static DateTime FromUnixMilliseconds(std::int64_t milliseconds);

    // Reads "yyyy-MM-dd HH:mm:ss", with or without ".fff"; false if the text is no date.
    static bool Read(std::string_view text, DateTime& date);
    enum class Form { Seconds, Milliseconds };
    std::string Text(Form form = Form::Milliseconds) const;

    Parts Split() const;
    int DayOfWeek() const; // 0 is Sunday
    DateTime Date() const; // midnight of its day
    constexpr std::int64_t Milliseconds() const { return _milliseconds; }
    constexpr DateTime AddMilliseconds(std::int64_t more) const { return DateTime{_milliseconds + more}; }
    constexpr DateTime AddSeconds(double more) const { return AddMilliseconds(static_cast<std::int64_t>(more * 1000)); }
    constexpr DateTime AddDays(std::int64_t more) const { return AddMilliseconds(more * MillisecondsADay); }

    friend constexpr std::int64_t operator-(DateTime a, DateTime b) { return a._milliseconds - b._milliseconds; }
    friend constexpr auto operator<=>(const DateTime&, const DateTime&) = default;

    static constexpr std::int64_t MillisecondsADay = 86'400'000;

private:
    explicit constexpr DateTime(std::int64_t milliseconds) : _milliseconds(milliseconds) { }

    std::int64_t _milliseconds = 0;
};
