/*
 * Asks for and returns the rankings, a user's reward for a place and the accumulated points. The
 * list requests send a refresh index along, and the answers give one back ahead of the rows and
 * the user's own row. No Fields here looks at the result, which is why a failed answer has the
 * same layout as a good one.
 */
#pragma once
#include "protocol/rank/RankMessage.h"
#include "protocol/records/LeagueRecords.h"

// The rankings by cup points and by chips. An answer says whatever its result how far it has been refreshed.
namespace protocol::frontend::rank {
struct AcNetData_CSReq_RankUserList : RankRequest<AcNetData_CSReq_RankUserList, e_offset::CSReq_RankUserList> {
    std::uint8_t _cupRankRefreshIndex{};

    // Hides any Fields of the base class, so the inherited _uid has to be named here before the
    // index.
    void Fields(auto& wire) { wire(_uid, _cupRankRefreshIndex); }
};

struct AcNetData_SCRes_RankUserList : RankMessage<AcNetData_SCRes_RankUserList, e_offset::SCRes_RankUserList> {
    std::uint8_t _cupRankRefreshIndex{};
    std::vector<AcNetData_RankUserInfo> _rankUserList;
    AcNetData_SimpleRankUserInfo _myRankUserInfo;

    void Fields(auto& wire) { wire(_cupRankRefreshIndex, _rankUserList, _myRankUserInfo); }
};

struct AcNetData_CSReq_ChipRankUserList
    : RankRequest<AcNetData_CSReq_ChipRankUserList, e_offset::CSReq_ChipRankUserList> {
    std::uint8_t _chipRankRefreshIndex{};

    void Fields(auto& wire) { wire(_uid, _chipRankRefreshIndex); }
};

// Same shape as the cup answer, but the rows count ranks in 32 bits instead of 16.
struct AcNetData_SCRes_ChipRankUserList
    : RankMessage<AcNetData_SCRes_ChipRankUserList, e_offset::SCRes_ChipRankUserList> {
    std::uint8_t _chipRankRefreshIndex{};
    std::vector<AcNetData_ChipRankUserInfo> _rankUserList;
    AcNetData_SimpleChipRankUserInfo _myRankUserInfo;

    void Fields(auto& wire) { wire(_chipRankRefreshIndex, _rankUserList, _myRankUserInfo); }
};

struct AcNetData_SCNotify_UserCupRankInfoUpdate
    : RankMessage<AcNetData_SCNotify_UserCupRankInfoUpdate, e_offset::SCNotify_UserCupRankInfoUpdate> {
    AcNetData_CupRankRewardInfo _cupRankRewardInfo;

    void Fields(auto& wire) { wire(_cupRankRewardInfo); }
};

struct AcNetData_CSReq_AccumulateQuovaPointInfo
    : RankRequest<AcNetData_CSReq_AccumulateQuovaPointInfo, e_offset::CSReq_AccumulateQuovaPointInfo> { };

struct AcNetData_SCRes_AccumulateQuovaPointInfo
    : RankMessage<AcNetData_SCRes_AccumulateQuovaPointInfo, e_offset::SCRes_AccumulateQuovaPointInfo> {
    std::int64_t _accumulateQuovaPoint{};

    void Fields(auto& wire) { wire(_accumulateQuovaPoint); }
};
}
