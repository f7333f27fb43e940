/*
 * Tries days first and seconds last, and integer division drops the rest: 7199 seconds become 1H,
 * and 90 become 1M.
 */
#include "ui/text/ConvertTime.h"

std::string ConvertTime::GetTime(int seconds)
{
    constexpr int minute = 60, hour = 60 * minute, day = 24 * hour;
    if (seconds >= day)
        return std::to_string(seconds / day) + 'D';
    if (seconds >= hour)
        return std::to_string(seconds / hour) + 'H';
    if (seconds >= minute)
        return std::to_string(seconds / minute) + 'M';
    return seconds > 0 ? std::to_string(seconds) + 'S' : "-";
}
