#include "engine/DateTime.h"
#include <algorithm>
#include <charconv>
#include <chrono>
#include <ctime>
#include <stdexcept>

using namespace std::chrono;

static constexpr sys_days yearOne = year{1} / 1 / 1;
static constexpr std::int64_t yearOneToUnix = duration_cast<milliseconds>(-yearOne.time_since_epoch()).count();
static constexpr std::int64_t lastMoment = duration_cast<milliseconds>(sys_days{year{10000} / 1 / 1} - yearOne).count();

static bool Valid(const DateTime::Parts& p)
{
    year_month_day const day{year{p.year}, month(p.month), std::chrono::day(p.day)};
    return day.ok() && p.year >= 1 && p.year <= 9999 && p.hour >= 0 && p.hour < 24 && p.minute >= 0 && p.minute < 60
        && p.second >= 0 && p.second < 60 && p.millisecond >= 0 && p.millisecond < 1000;
}

DateTime::DateTime(const Parts& p)
{
    if (!Valid(p))
        throw std::invalid_argument("no such date");
    sys_days const day = year{p.year} / p.month / p.day;
    _milliseconds = duration_cast<milliseconds>(day - yearOne).count() + p.hour * 3'600'000 + p.minute * 60'000
        + p.second * 1000 + p.millisecond;
}

DateTime DateTime::FromUnixMilliseconds(std::int64_t milliseconds) { return DateTime{milliseconds + yearOneToUnix}; }

DateTime DateTime::OfDevice()
{
    auto const now = system_clock::now();
    std::time_t const seconds = system_clock::to_time_t(now);
    std::tm local;
    localtime_r(&seconds, &local);
    return FromUnixMilliseconds(
        duration_cast<milliseconds>(now.time_since_epoch()).count() + std::int64_t{local.tm_gmtoff} * 1000);
}

static bool Number(std::string_view text, std::size_t at, std::size_t size, int& value)
{
    if (at + size > text.size() || text[at] == '-')
        return false;
    auto const end = text.data() + at + size;
    return std::from_chars(text.data() + at, end, value).ptr == end;
}

bool DateTime::Read(std::string_view text, DateTime& date)
{
    bool const fraction = text.size() == 23;
    if (!fraction && text.size() != 19)
        return false;
    if (text[4] != '-' || text[7] != '-' || text[10] != ' ' || text[13] != ':' || text[16] != ':')
        return false;
    Parts p;
    if (!Number(text, 0, 4, p.year) || !Number(text, 5, 2, p.month) || !Number(text, 8, 2, p.day)
        || !Number(text, 11, 2, p.hour) || !Number(text, 14, 2, p.minute) || !Number(text, 17, 2, p.second))
        return false;
    if (fraction && (text[19] != '.' || !Number(text, 20, 3, p.millisecond)))
        return false;
    if (!Valid(p))
        return false;
    date = DateTime{p};
    return true;
}

static char* Digits(char* to, int value, int count)
{
    for (int i = count; i-- > 0; value /= 10)
        to[i] = static_cast<char>('0' + value % 10);
    return to + count;
}

std::string DateTime::Text(Form form) const
{
    auto const p = Split();
    char text[23];
    char* at = Digits(text, p.year, 4);
    struct {
        char before;
        int value;
    } const rest[] = {{'-', p.month}, {'-', p.day}, {' ', p.hour}, {':', p.minute}, {':', p.second}};
    for (auto [before, value] : rest) {
        *at++ = before;
        at = Digits(at, value, 2);
    }
    if (form == Form::Milliseconds) {
        *at++ = '.';
        at = Digits(at, p.millisecond, 3);
    }
    return {text, at};
}

DateTime::Parts DateTime::Split() const
{
    auto const within = std::clamp<std::int64_t>(_milliseconds, 0, lastMoment - 1);
    year_month_day const day{yearOne + days{within / MillisecondsADay}};
    int const rest = static_cast<int>(within % MillisecondsADay);
    return {int(day.year()), int(unsigned(day.month())), int(unsigned(day.day())), rest / 3'600'000, rest / 60'000 % 60,
        rest / 1000 % 60, rest % 1000};
}

int DateTime::DayOfWeek() const { return static_cast<int>((_milliseconds / MillisecondsADay + 1) % 7); }

DateTime DateTime::Date() const { return DateTime{_milliseconds - _milliseconds % MillisecondsADay}; }
