/*
 * Carries league standings between client and server: a full group, a short form of it, and a
 * notice about a user's own league. The two requests add no fields to RankRequest, while the
 * answers and the notice list theirs in Fields, where the order of the arguments is the order of
 * visiting.
 */
#pragma once
#include "protocol/rank/RankMessage.h"
#include "protocol/records/LeagueRecords.h"

namespace protocol::frontend::rank {
struct AcNetData_CSReq_LeagueGroupInfo : RankRequest<AcNetData_CSReq_LeagueGroupInfo, e_offset::CSReq_LeagueGroupInfo> {
};

struct AcNetData_SCRes_LeagueGroupInfo : RankMessage<AcNetData_SCRes_LeagueGroupInfo, e_offset::SCRes_LeagueGroupInfo> {
    std::int32_t _leagueCalcRestSecond{}; // until the league is settled
    AcNetData_LeagueGroupInfo _leagueGroupInfo;

    void Fields(auto& wire) { wire(_leagueCalcRestSecond, _leagueGroupInfo); }
};

struct AcNetData_CSReq_SimpleLeagueGroupInfo
    : RankRequest<AcNetData_CSReq_SimpleLeagueGroupInfo, e_offset::CSReq_SimpleLeagueGroupInfo> { };

struct AcNetData_SCRes_SimpleLeagueGroupInfo
    : RankMessage<AcNetData_SCRes_SimpleLeagueGroupInfo, e_offset::SCRes_SimpleLeagueGroupInfo> {
    AcNetData_SimpleLeagueGroupInfo _leagueGroupInfo;
    bool _leagueCalc{}; // the league is being settled
    DateTime _leagueStartDate; // when the next one starts

    void Fields(auto& wire)
    {
        wire(_leagueGroupInfo, _leagueCalc);
        // The flag has gone through by now, so it can decide: false ends the message here, true
        // lets the date follow.
        if (_leagueCalc)
            wire(_leagueStartDate);
    }
};

struct AcNetData_SCNotify_UserLeagueUpdate
    : RankMessage<AcNetData_SCNotify_UserLeagueUpdate, e_offset::SCNotify_UserLeagueUpdate> {
    AcNetData_UserLeagueInfo _userLeagueInfo;
    AcNetData_LeagueRewardInfo _leagueRewardInfo;

    void Fields(auto& wire) { wire(_userLeagueInfo, _leagueRewardInfo); }
};
}
