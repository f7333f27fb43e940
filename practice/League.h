#pragma once
#include "practice/Client.h"
#include "protocol/records/LeagueRecords.h"

namespace practice {

// An account plays in a group of made-up neighbours, from Monday to Sunday. They join one by one as the week begins.
std::vector<AcNetData_LeagueUserInfo> LeagueGroup(PracticeServer& server, const Account& account); // the best first
std::int64_t PrizePoints(const std::vector<AcNetData_LeagueUserInfo>& group);
DateTime Monday(DateTime date); // when its week began
int SecondsToMonday(DateTime now);
std::int64_t LeaguePoints(const PracticeServer& server, const Account& account); // of this week

// Once its week is over, the account has its prize to claim and its new grade. False: it goes on.
bool SettleLeague(PracticeServer& server, Account& account);
void TellResult(PracticeServer& server, const Account& account); // to whoever plays while the week ends

// Ends everybody's week before its time: the leagues are settled for so many seconds, and begin anew with the results.
void EndLeagues(PracticeServer& server, double seconds);
bool AreLeaguesSettled(const PracticeServer& server); // right now

}
