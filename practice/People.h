#pragma once
#include "practice/Account.h"
#include "protocol/records/AccountRecords.h"

namespace practice {

// People of the server's own, each the same every time: those who can be friends, and those in the rankings.
bool IsPerson(std::int64_t userUid);
AcNetData_UserSimpleInfo Person(std::int64_t userUid);
AcNetData_UserProfileInfo ProfileOf(const AcNetData_UserSimpleInfo& person);

constexpr std::int64_t FirstFriendly = 501, LastFriendly = 503; // they accept and chat
constexpr std::int64_t FirstRanked = 601, LastRanked = 700;

}
