#include "practice/League.h"
#include "data/tables/LeagueBaseTable.h"
#include "data/tables/LeagueRewardTable.h"
#include "practice/People.h"
#include "practice/PracticeServer.h"
#include "practice/Profile.h"
#include "protocol/rank/League.h"

using namespace Brenvik::Dalmora::Table;

namespace practice {

static DateTime Monday(DateTime date) { return date.Date().AddDays(-((date.DayOfWeek() + 6) % 7)); }

int SecondsToMonday(DateTime now) { return static_cast<int>((Monday(now).AddDays(7) - now) / 1000); }

static AcNetData_LeagueUserInfo Entry(const AcNetData_UserSimpleInfo& shown, std::int64_t points)
{
    AcNetData_LeagueUserInfo entry;
    entry._userUId = shown._uId;
    entry._userId = shown._userId;
    entry._userNickName = shown._nickName;
    entry._userPictureDataId = shown._pictureDataId;
    entry._point = entry._weekPoint = points;
    return entry;
}

// The neighbours earn all week long, each at a pace of its own.
std::vector<AcNetData_LeagueUserInfo> LeagueGroup(PracticeServer& server, const Account& account)
{
    constexpr int neighbours = 29;
    auto const now = server.Date();
    auto const hours = (now - Monday(now)) / 3'600'000;
    std::vector<AcNetData_LeagueUserInfo> group{Entry(Shown(account), account.progress.leaguePoints)};
    for (std::int64_t each = 0; each < neighbours; ++each) {
        auto const uid = FirstRanked + (account.user._uId * 7 + each) % (LastRanked - FirstRanked + 1);
        group.push_back(Entry(Person(uid), hours * (each * each % 17 + 1)));
    }
    std::ranges::stable_sort(group, std::greater{}, &AcNetData_LeagueUserInfo::_point);
    for (std::size_t place = 0; place < group.size(); ++place)
        group[place]._rankNumber = static_cast<std::int16_t>(place + 1);
    return group;
}

std::int64_t PrizePoints(const std::vector<AcNetData_LeagueUserInfo>& group)
{
    std::int64_t sum = 0;
    for (auto& entry : group)
        sum += entry._point * 100;
    return sum;
}

static eLeagueGradeType GradeAfter(const LeagueBaseTableData& league, int rank, int players)
{
    auto const grade = static_cast<int>(league.LeagueGradeType);
    int const after = rank <= league.GradeUpValue ? grade + 1
        : rank > players - league.GradeDownValue  ? grade - 1
                                                  : grade;
    auto const next = LeagueBaseTable::Instance().GetData(static_cast<eLeagueGradeType>(after));
    return next && next->LeagueUse ? next->LeagueGradeType : league.LeagueGradeType;
}

static void GivePrize(PracticeServer& server, Account& account, const LeagueBaseTableData& league)
{
    auto const group = LeagueGroup(server, account);
    auto const own = std::ranges::find(group, account.user._uId, &AcNetData_LeagueUserInfo::_userUId);
    auto& user = account.user;
    auto& prize = user._leagueRewardInfo = {};
    prize._isleagueReward = true;
    prize._receive = false;
    prize._uId = user._uId;
    prize._leagueGradeTypeBefore = user._leagueGradeType;
    prize._leagueGradeTypeAfter = GradeAfter(league, own->_rankNumber, static_cast<int>(group.size()));
    prize._leagueRankNumberBefore = own->_rankNumber;
    prize._prizeChip = LeagueRewardTable::Instance().GetTotalPrize(league.Id, own->_rankNumber, PrizePoints(group));
    prize._enableReceiveDateTime = server.Date();
    user._leagueGradeType = prize._leagueGradeTypeAfter;
}

void SettleLeague(PracticeServer& server, Account& account)
{
    auto const week = Monday(server.Date()).Milliseconds();
    auto& progress = account.progress;
    if (progress.leagueWeek == week)
        return;
    auto const league = LeagueBaseTable::Instance().GetData(account.user._leagueGradeType);
    if (league && progress.leaguePoints > 0)
        GivePrize(server, account, *league);
    progress.leaguePoints = 0;
    progress.leagueWeek = week;
    server.accounts.Save();
}

}
