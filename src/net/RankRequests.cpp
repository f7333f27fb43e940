/*
 * Asks for the rankings and the league, and replaces what the client state holds with the answers.
 * The two user rankings each send the refresh index that came with their last answer, so an index
 * has to be stored together with its list. The league's reward goes out as an order, since it pays
 * something: its answer marks the prize as received and hands over the items.
 */
#include "net/RankRequests.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "protocol/lobby/Reward.h"
#include "protocol/rank/Rank.h"

using namespace protocol::frontend::rank;
namespace lobby = protocol::frontend::lobby;
using enum eGameResult;

// While the leagues are being settled, their answers carry the standings all the same.
void SendPacket_req_rankUserList(ResultCallback callback)
{
    AcNetData_CSReq_RankUserList request;
    request._cupRankRefreshIndex = AcUserInfo::Instance()._cupRankRefreshIndex;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_RankUserList>(request, callback,
        {[](auto& answer) {
             auto& state = AcUserInfo::Instance();
             state._rankUserList = answer._rankUserList;
             state._myRankUserInfo = answer._myRankUserInfo;
             // Belongs to the lists stored just above; the next request sends it back.
             state._cupRankRefreshIndex = answer._cupRankRefreshIndex;
         },
            {RESULT_LEAGUECALCULATION}});
}

void SendPacket_req_leagueGroupInfo(ResultCallback callback)
{
    AcNetFacade::Instance().Ask<AcNetData_SCRes_LeagueGroupInfo>(AcNetData_CSReq_LeagueGroupInfo{}, callback,
        {[](auto& answer) {
             AcUserInfo::Instance()._leagueGroupInfo = answer._leagueGroupInfo;
             // Stored as it came; nothing here counts it down.
             AcUserInfo::Instance()._leagueCalcRestSecond = answer._leagueCalcRestSecond;
         },
            {RESULT_LEAGUECALCULATION}});
}

void SendPacket_req_chipRankUserList(ResultCallback callback)
{
    AcNetData_CSReq_ChipRankUserList request;
    request._chipRankRefreshIndex = AcUserInfo::Instance()._chipRankRefreshIndex;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_ChipRankUserList>(request, callback, [](auto& answer) {
        auto& state = AcUserInfo::Instance();
        state._chipRankRefreshIndex = answer._chipRankRefreshIndex;
        // The answer names its fields like those of the cup ranking, but they go into the chip
        // ranking's own, so neither ranking overwrites the other.
        state._chipRankUserList = answer._rankUserList;
        state._myChipRankUserInfo = answer._myRankUserInfo;
    });
}

void SendPacket_req_simpleLeagueGroupInfo(SimpleLeagueCallback callback)
{
    // The callback gets the whole answer, while only the group is kept in the client state.
    AcNetFacade::Instance().Ask<AcNetData_SCRes_SimpleLeagueGroupInfo>(
        AcNetData_CSReq_SimpleLeagueGroupInfo{}, [callback](auto& answer) { callback(answer); },
        [](auto& answer) { AcUserInfo::Instance()._simpleLeagueGroupInfo = answer._leagueGroupInfo; });
}

void SendPacket_req_leagueRewardAcquire(PrizeCallback callback, std::function<void()> settle)
{
    auto& order = AcNetFacade::Instance().Order<lobby::AcNetData_SCRes_UserLeagueRewardAcquire>(
        lobby::AcNetData_CSReq_UserLeagueRewardAcquire{},
        [callback](auto& answer) {
            callback(answer._result, answer._prizeChip, answer._quovaPoint, answer._itemAcquireInfoList);
        },
        [](auto& answer) {
            // The held user record is marked at once, so it tells that the prize was paid without
            // being loaded again.
            AcUserInfo::User()._leagueRewardInfo._receive = true;
            TakeItems(answer);
        });
    // Order gives back the pending order, and this attaches to it what runs if the answer is late
    // or lost. It stays empty if the caller gave nothing.
    order.settle = std::move(settle);
}
