/*
 * Runs the weekly leagues: an account's points are ranked against made-up neighbours, and the rank
 * decides prize and next grade. The neighbours are not stored but computed from the account's
 * number and the time since its week began, so LeagueGroup can be asked again at any moment.
 * SettleLeague closes a week that is over for one account, EndLeagues does so for all of them
 * after a delay, and both go through BeginAnew. The result stays in the account's
 * _leagueRewardInfo, from where TellResult sends it.
 */
#include "practice/League.h"
#include "data/tables/LeagueBaseTable.h"
#include "data/tables/LeagueRewardTable.h"
#include "practice/Belongings.h"
#include "practice/People.h"
#include "practice/PostBox.h"
#include "practice/PracticeServer.h"
#include "practice/Profile.h"
#include "protocol/rank/League.h"

using namespace Brenvik::Dalmora::Table;

namespace practice {

// Steps back to the Monday of the same week, with Sunday as day 0: Wednesday is 3, (3 + 6) % 7 = 2
// days back; Sunday goes back 6, Monday 0.
DateTime Monday(DateTime date) { return date.Date().AddDays(-((date.DayOfWeek() + 6) % 7)); }

// Dates differ in milliseconds. At midnight on a Monday this gives a full week, 604800, not 0.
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

// The week before Monday, if that has not been settled, counts on.
static DateTime BeginOf(const Account& account, DateTime now)
{
    // A leagueWeek of zero means that no week has been settled yet.
    return account.progress.leagueWeek ? DateTime::FromMilliseconds(account.progress.leagueWeek) : Monday(now);
}

std::int64_t LeaguePoints(const PracticeServer& server, const Account& account)
{
    auto const now = server.Date();
    // Points from a week that is over but not settled are not shown as this week's.
    return BeginOf(account, now) < Monday(now) ? 0 : account.progress.leaguePoints;
}

// The neighbours earn all week long, each at a pace of its own.
std::vector<AcNetData_LeagueUserInfo> LeagueGroup(PracticeServer& server, const Account& account)
{
    auto const now = server.Date();
    auto const minutes = (now - BeginOf(account, now)) / 60'000;
    auto const league = LeagueBaseTable::Instance().GetData(account.user._leagueGradeType);
    std::vector<AcNetData_LeagueUserInfo> group{Entry(Shown(account), account.progress.leaguePoints)};
    // One neighbour is there at once and two more join each minute, until the league is full with
    // the account itself. Without a row for the grade the account stands alone.
    for (std::int64_t each = 0; league && each < league->LeagueLimitNumber - 1 && each <= minutes * 2; ++each) {
        auto const uid = FirstRanked + (account.user._uId * 7 + each) % (LastRanked - FirstRanked + 1);
        // The base is 20 points and grows by one an hour; the factor, 1 to 17, depends on the
        // neighbour. After 90 minutes the base is 21, so the neighbour with each = 1 has 42.
        group.push_back(Entry(Person(uid), (minutes / 60 + 20) * (each * each % 17 + 1)));
    }
    // The account was put in first and the sort is stable, so it wins a tie.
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

static eLeagueGradeType GradeAfter(const LeagueBaseTableData& league, int rank)
{
    // The lower bound counts from the full size of the league, not from who is there. With 50
    // places, GradeUpValue 10 and GradeDownValue 5, ranks 1 to 10 rise and 46 to 50 fall. Where
    // the next grade has no row or is not in use, the grade stays.
    auto const grade = static_cast<int>(league.LeagueGradeType);
    int const after = rank <= league.GradeUpValue                 ? grade + 1
        : rank > league.LeagueLimitNumber - league.GradeDownValue ? grade - 1
                                                                  : grade;
    auto const next = LeagueBaseTable::Instance().GetData(static_cast<eLeagueGradeType>(after));
    return next && next->LeagueUse ? next->LeagueGradeType : league.LeagueGradeType;
}

static void NoteBest(AcNetData_UserInfo& user, int rank)
{
    // A rank of 0 means no best yet. A higher grade replaces the old best even with a worse rank;
    // within the same grade a smaller rank is needed.
    auto& best = user._bestLeagueRankNumber;
    if (user._leagueGradeType > user._bestLeagueGradeType || best == 0) {
        user._bestLeagueGradeType = user._leagueGradeType;
        best = static_cast<std::int16_t>(rank);
    } else if (user._leagueGradeType == user._bestLeagueGradeType && rank < best)
        best = static_cast<std::int16_t>(rank);
}

static void PostPrize(PracticeServer& server, Account& account, const AcNetData_LeagueRewardInfo& prize)
{
    SendPost(server, account, ePostSendType::TYPE_LEAGUE, ChipItem, prize._prizeChip);
    if (prize._rewardItemDataId)
        SendPost(server, account, ePostSendType::TYPE_LEAGUE, prize._rewardItemDataId, prize._rewardItemCount);
}

static void GivePrize(PracticeServer& server, Account& account, const LeagueBaseTableData& league)
{
    auto const group = LeagueGroup(server, account);
    // The search cannot miss, as LeagueGroup puts the account itself into the group.
    int const rank = std::ranges::find(group, account.user._uId, &AcNetData_LeagueUserInfo::_userUId)->_rankNumber;
    auto& user = account.user;
    auto& prize = user._leagueRewardInfo;
    // There is room for one prize only, so one not yet received goes to the post box before it is
    // overwritten.
    if (!prize._receive) // of an earlier week
        PostPrize(server, account, prize);
    // Has to come before the grade changes below, since the rank was reached in the old grade.
    NoteBest(user, rank);
    prize = {};
    prize._isleagueReward = true;
    prize._receive = false;
    prize._uId = user._uId;
    prize._leagueGradeTypeBefore = user._leagueGradeType;
    prize._leagueGradeTypeAfter = GradeAfter(league, rank);
    prize._leagueRankNumberBefore = static_cast<std::int16_t>(rank);
    auto const& rewards = LeagueRewardTable::Instance();
    prize._prizeChip = rewards.GetTotalPrize(league.Id, rank, PrizePoints(group));
    if (auto const reward = rewards.Find(league.Id, rank)) {
        prize._rewardItemDataId = reward->RewardItemId;
        prize._rewardItemCount = reward->RewardItemValue;
    }
    prize._enableReceiveDateTime = server.Date();
    user._leagueGradeType = prize._leagueGradeTypeAfter;
}

static void BeginAnew(PracticeServer& server, Account& account, DateTime begin)
{
    auto& progress = account.progress;
    auto const league = LeagueBaseTable::Instance().GetData(account.user._leagueGradeType);
    // The prize is worked out from leaguePoints and leagueWeek, so both are reset only afterwards.
    // Without points there is no prize, and the grade stays.
    if (league && progress.leaguePoints > 0)
        GivePrize(server, account, *league);
    progress.leaguePoints = 0;
    progress.leagueWeek = begin.Milliseconds();
    server.accounts.Save();
}

bool SettleLeague(PracticeServer& server, Account& account)
{
    auto const monday = Monday(server.Date());
    // After EndLeagues the stored begin lies within the week, so it is not before this Monday and
    // the account is not settled twice. True tells the caller that a new week has begun.
    if (account.progress.leagueWeek >= monday.Milliseconds())
        return false;
    BeginAnew(server, account, monday);
    return true;
}

void TellResult(PracticeServer& server, const Account& account)
{
    // Sends what the last settlement left in the account, so it belongs after BeginAnew.
    auto const& user = account.user;
    protocol::frontend::rank::AcNetData_SCNotify_UserLeagueUpdate notice;
    notice._userLeagueInfo = {{}, user._uId, user._leagueGradeType, user._leagueRewardInfo._leagueRankNumberBefore,
        user._bestLeagueGradeType, user._bestLeagueRankNumber};
    notice._leagueRewardInfo = user._leagueRewardInfo;
    server.Notify(account, notice);
}

bool AreLeaguesSettled(const PracticeServer& server) { return server.Date() < server.nextLeagues; }

void EndLeagues(PracticeServer& server, double seconds)
{
    server.nextLeagues = server.Date().AddSeconds(seconds);
    server.Later(seconds, [&server] {
        for (auto& account : server.accounts.All()) {
            // Settles whatever week is running, and the new one begins at this moment instead of
            // on a Monday.
            BeginAnew(server, account, server.Date());
            TellResult(server, account);
        }
    });
}

}
