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

// Everybody in the order of what they have, the account among them.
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
    for (auto uid = FirstRanked; uid <= LastRanked; ++uid)
        add(Person(uid), best / (uid - FirstRanked + 1));
    std::ranges::stable_sort(rows, std::greater{}, value);
    for (std::size_t place = 0; place < rows.size(); ++place)
        rows[place]._rankNumber = rows[place]._prevRankNumber =
            static_cast<decltype(rows[place]._rankNumber)>(place + 1);
    return rows;
}

static eGameResult ByPoints(Client& client, AcNetData_CSReq_RankUserList& request, AcNetData_SCRes_RankUserList& answer)
{
    auto const& account = *client.account;
    answer._cupRankRefreshIndex = static_cast<std::uint8_t>(request._cupRankRefreshIndex + 1);
    answer._rankUserList = Rank(account, &AcNetData_RankUserInfo::_point, account.progress.leaguePoints, 90'000);
    auto const own = std::ranges::find(answer._rankUserList, account.user._uId, &AcNetData_RankUserInfo::_userUId);
    answer._myRankUserInfo = {{}, own->_rankNumber, own->_point, own->_prevRankNumber};
    return RESULT_OK;
}

static eGameResult ByChips(
    Client& client, AcNetData_CSReq_ChipRankUserList& request, AcNetData_SCRes_ChipRankUserList& answer)
{
    auto const& account = *client.account;
    answer._chipRankRefreshIndex = static_cast<std::uint8_t>(request._chipRankRefreshIndex + 1);
    answer._rankUserList = Rank(account, &AcNetData_ChipRankUserInfo::_totalChip, account.user.Chip(), 4'000'000'000);
    auto const own = std::ranges::find(answer._rankUserList, account.user._uId, &AcNetData_ChipRankUserInfo::_userUId);
    answer._myRankUserInfo = {{}, own->_rankNumber, own->_totalChip, own->_prevRankNumber};
    return RESULT_OK;
}

static eGameResult WholeLeague(
    Client& client, AcNetData_CSReq_LeagueGroupInfo&, AcNetData_SCRes_LeagueGroupInfo& answer)
{
    auto& group = answer._leagueGroupInfo;
    group._uId = "group-" + std::to_string(client.account->user._uId);
    group._leagueGradeType = client.account->user._leagueGradeType;
    group._leagueUserList = LeagueGroup(client.server, *client.account);
    group._prizePoint = PrizePoints(group._leagueUserList);
    answer._leagueCalcRestSecond = SecondsToMonday(client.server.Date());
    return RESULT_OK;
}

// The three best, and the account with its next neighbours.
static eGameResult ShortLeague(
    Client& client, AcNetData_CSReq_SimpleLeagueGroupInfo&, AcNetData_SCRes_SimpleLeagueGroupInfo& answer)
{
    auto const group = LeagueGroup(client.server, *client.account);
    auto const own = std::ranges::find(group, client.account->user._uId, &AcNetData_LeagueUserInfo::_userUId);
    answer._leagueGroupInfo._leagueGradeType = client.account->user._leagueGradeType;
    answer._leagueGroupInfo._prizePoint = PrizePoints(group);
    for (auto& entry : group)
        if (entry._rankNumber <= 3 || std::abs(entry._rankNumber - own->_rankNumber) <= 1)
            answer._leagueGroupInfo._leagueUserList.push_back(
                {{}, entry._userUId, entry._rankNumber, entry._userNickName, entry._point});
    return RESULT_OK;
}

static Answers const rankAnswers{Answers::Tells, ByPoints, ByChips, WholeLeague, ShortLeague};

}
