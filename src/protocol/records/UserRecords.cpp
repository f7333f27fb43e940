/*
 * Adds up the chips in the user's safes.
 */
#include "protocol/records/UserRecords.h"
#include <stdexcept>

std::int64_t AcNetData_UserInfo::Chip() const
{
    std::int64_t sum = 0;
    // Without safes the sum stays 0. The check runs at each step, so a wrapped sum is never
    // returned.
    for (auto const& safe : _safeInfoList)
        if (__builtin_add_overflow(sum, safe.Chip(), &sum))
            throw std::overflow_error("the safes hold more chips than can be counted");
    return sum;
}
