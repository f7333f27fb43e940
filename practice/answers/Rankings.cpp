/*
 * Builds the rankings by league points and by chips, and the view of the player's league group.
 * For a ranking, Rank makes and numbers all rows, then FillOwn corrects the former rank in the
 * player's row, copies that row into the answer and remembers the new rank in the account. A
 * refresh index is compared first, so a client that has the present list is not sent it again.
 * Both league answers are made from the same LeagueGroup and PrizePoints.
 */
#include "practice/Answers.h"
#include "practice/League.h"
#include "practice/People.h"
#include "practice/PracticeServer.h"
#include "practice/Profile.h"
#include "protocol/rank/League.h"
#include "protocol/rank/Rank.h"

using namespace protocol::frontend::rank;
using enum eGameResult;

namespace practice {

// Everybody in the order of what they have, the account among them. The others have moved a little.
template <class Row>
static std::vector<Row> Rank(const Account& account, std::int64_t Row::*value, std::int64_t own, std::int64_t best)
{
    std::vector<Row> rows;
    auto const add = [&](const AcNetData_UserSimpleInfo& shown, std::int64_t worth) {
        auto& row = rows.emplace_back();
        row._userUId = shown._uId;
        row._userId = shown._userId;
        row._nickName = shown._nickName;
        row._pictureDataId = shown._pictureDataId;
        row._leagueGradeType = shown._leagueGradeType;
        row.*value = worth;
    };
    add(Shown(account), own);
    // The worth of the others falls with their position: with a best of 90'000 the first gets
    // 90'000, the second 45'000 and the third 30'000.
    for (auto uid = FirstRanked; uid <= LastRanked; ++uid)
        add(Person(uid), best / (uid - FirstRanked + 1));
    // The sort is stable and the player was added first, so on a tie the player stands ahead.
    std::ranges::stable_sort(rows, std::greater{}, value);
    using Number = decltype(Row::_rankNumber);
    for (std::size_t place = 0; place < rows.size(); ++place) {
        auto const rank = static_cast<int>(place) + 1;
        rows[place]._rankNumber = static_cast<Number>(rank);
        // The former rank follows from the place alone and differs by at most two. Place 1 gives 2
        // + 2 - 2 = 2, and place 2 gives 3 + 4 - 2 = 5. Place 0 would come to -1, which the
        // maximum lifts to 1.
        rows[place]._prevRankNumber = static_cast<Number>(std::max(1, rank + static_cast<int>(place * 7 % 5) - 2));
    }
    return rows;
}

// A list is made anew every few seconds. Whoever has the present one hears that nothing has changed.
static std::uint8_t RefreshIndex(const PracticeServer& server)
{
    constexpr std::int64_t milliseconds = 10'000;
    // Counts steps of ten seconds and wraps within a byte: step 254 gives 255 and step 255 gives 1
    // again. The index is never 0, so a client that sends 0 gets a list.
    return static_cast<std::uint8_t>(server.Date().Milliseconds() / milliseconds % 255 + 1);
}

template <class Row, class Own>
static void FillOwn(
    Client& client, std::vector<Row>& rows, std::int64_t Row::*value, std::int32_t Ranks::*rank, Own& own)
{
    auto& account = *client.account;
    // The ranks are copied once for this client, at its first list. The former rank shown to the
    // player then stays the same while account.ranks moves on.
    if (!client.ranksBefore)
        client.ranksBefore = account.ranks;
    // The search cannot miss, since Rank adds a row for the account itself. The row is taken by
    // reference, so the former rank is corrected in the list as well.
    auto& row = *std::ranges::find(rows, account.user._uId, &Row::_userUId);
    row._prevRankNumber = static_cast<decltype(row._prevRankNumber)>((*client.ranksBefore).*rank);
    own = {{}, row._rankNumber, row.*value, row._prevRankNumber};
    // The exchange stores the new rank and returns the old one, so the accounts are saved only
    // when the rank has changed.
    if (std::exchange(account.ranks.*rank, row._rankNumber) != row._rankNumber)
        client.server.accounts.Save();
}

static eGameResult ByPoints(Client& client, AcNetData_CSReq_RankUserList& request, AcNetData_SCRes_RankUserList& answer)
{
    auto constexpr value = &AcNetData_RankUserInfo::_point;
    // Set before the comparison, so the index is in the answer even when nothing has changed.
    answer._cupRankRefreshIndex = RefreshIndex(client.server);
    if (request._cupRankRefreshIndex == answer._cupRankRefreshIndex)
        return RESULT_RANKNOTREFRESH;
    answer._rankUserList = Rank(*client.account, value, client.account->progress.leaguePoints, 90'000);
    FillOwn(client, answer._rankUserList, value, &Ranks::byPoints, answer._myRankUserInfo);
    // While AreLeaguesSettled holds, the result is RESULT_LEAGUECALCULATION, though the list has
    // been filled all the same.
    return AreLeaguesSettled(client.server) ? RESULT_LEAGUECALCULATION : RESULT_OK;
}

static eGameResult ByChips(
    Client& client, AcNetData_CSReq_ChipRankUserList& request, AcNetData_SCRes_ChipRankUserList& answer)
{
    auto constexpr value = &AcNetData_ChipRankUserInfo::_totalChip;
    answer._chipRankRefreshIndex = RefreshIndex(client.server);
    if (request._chipRankRefreshIndex == answer._chipRankRefreshIndex)
        return RESULT_RANKNOTREFRESH;
    answer._rankUserList = Rank(*client.account, value, client.account->user.Chip(), 4'000'000'000);
    FillOwn(client, answer._rankUserList, value, &Ranks::byChips, answer._myRankUserInfo);
    return RESULT_OK;
}

static eGameResult WholeLeague(
    Client& client, AcNetData_CSReq_LeagueGroupInfo&, AcNetData_SCRes_LeagueGroupInfo& answer)
{
    auto& group = answer._leagueGroupInfo;
    // The group's id is derived from the player's own, so user 12 gets "group-12".
    group._uId = "group-" + std::to_string(client.account->user._uId);
    group._leagueGradeType = client.account->user._leagueGradeType;
    group._leagueUserList = LeagueGroup(client.server, *client.account);
    group._prizePoint = PrizePoints(group._leagueUserList);
    answer._leagueCalcRestSecond = SecondsToMonday(client.server.Date());
    return AreLeaguesSettled(client.server) ? RESULT_LEAGUECALCULATION : RESULT_OK;
}

// Gives the same group as WholeLeague with fewer fields for each entry. Here the settling is told
// in a field of the answer, and the result stays RESULT_OK.
static eGameResult ShortLeague(
    Client& client, AcNetData_CSReq_SimpleLeagueGroupInfo&, AcNetData_SCRes_SimpleLeagueGroupInfo& answer)
{
    auto const group = LeagueGroup(client.server, *client.account);
    answer._leagueGroupInfo._leagueGradeType = client.account->user._leagueGradeType;
    answer._leagueGroupInfo._prizePoint = PrizePoints(group);
    for (auto& entry : group)
        answer._leagueGroupInfo._leagueUserList.push_back(
            {{}, entry._userUId, entry._rankNumber, entry._userNickName, entry._point});
    answer._leagueCalc = AreLeaguesSettled(client.server);
    answer._leagueStartDate = client.server.nextLeagues;
    return RESULT_OK;
}

static Answers const rankAnswers{Answers::Tells, ByPoints, ByChips, WholeLeague, ShortLeague};

}
