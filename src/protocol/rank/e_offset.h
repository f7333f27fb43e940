/*
 * Numbers the ranking and league messages: an answer follows its request, as 2 follows 1, while
 * the notices 9 and 12 stand alone.
 */
#pragma once
#include <cstdint>

namespace protocol::frontend::rank {
enum class e_offset : std::uint16_t {
    CSReq_RankUserList = 1,
    SCRes_RankUserList = 2,
    CSReq_LeagueGroupInfo = 3,
    SCRes_LeagueGroupInfo = 4,
    CSReq_SimpleLeagueGroupInfo = 5,
    SCRes_SimpleLeagueGroupInfo = 6,
    CSReq_ChipRankUserList = 7,
    SCRes_ChipRankUserList = 8,
    SCNotify_UserCupRankInfoUpdate = 9,
    CSReq_AccumulateQuovaPointInfo = 10,
    SCRes_AccumulateQuovaPointInfo = 11,
    SCNotify_UserLeagueUpdate = 12,
};
}
