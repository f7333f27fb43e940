#include "net/AcNetPacket_dispatcher_rank.h"
#include "net/AcUserInfo.h"
#include "protocol/rank/League.h"

using namespace protocol::frontend::rank;

static bool NotifyUserLeagueUpdate(AcNetData_SCNotify_UserLeagueUpdate& notice)
{
    auto const& league = notice._userLeagueInfo;
    auto& user = AcUserInfo::User();
    if (!user._uId || league._userUId != user._uId)
        return false;
    user._leagueGradeType = league._gradeType;
    user._bestLeagueGradeType = league._bestLeagueGradeType;
    user._bestLeagueRankNumber = league._bestLeagueRankNumber;
    user._leagueRewardInfo = notice._leagueRewardInfo;
    return true;
}

void AcNetPacket_dispatcher_rank::RegisterMessageHandlers() { Register(NotifyUserLeagueUpdate); }
