#include "protocol/rank/Rank.h"
#include "protocol/rank/League.h"
#include "tests/protocol/Catalogue.h"

using namespace protocol::frontend::rank;

std::vector<MessageKind> RankMessages()
{
    return Kinds<AcNetData_CSReq_LeagueGroupInfo, AcNetData_SCRes_LeagueGroupInfo,
        AcNetData_CSReq_SimpleLeagueGroupInfo, AcNetData_SCRes_SimpleLeagueGroupInfo,
        AcNetData_SCNotify_UserLeagueUpdate, AcNetData_CSReq_RankUserList, AcNetData_SCRes_RankUserList,
        AcNetData_CSReq_ChipRankUserList, AcNetData_SCRes_ChipRankUserList, AcNetData_SCNotify_UserCupRankInfoUpdate,
        AcNetData_CSReq_AccumulateQuovaPointInfo, AcNetData_SCRes_AccumulateQuovaPointInfo>();
}
