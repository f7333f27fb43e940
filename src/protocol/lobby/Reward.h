#pragma once
#include "protocol/lobby/LobbyMessage.h"

namespace protocol::frontend::lobby {
// The mascot's pocket: tips go in, points come out.
struct AcNetData_CSReq_DururarTip : UserRequest<AcNetData_CSReq_DururarTip, e_offset::CSReq_DururarTip> { };

struct AcNetData_SCRes_DururarTip : LobbyMessage<AcNetData_SCRes_DururarTip, e_offset::SCRes_DururarTip> {
    std::int64_t _dururarPocketChip{};

    void Fields(auto& wire) { wire(_dururarPocketChip); }
};

struct AcNetData_CSReq_DururarPocketConvertQP
    : UserRequest<AcNetData_CSReq_DururarPocketConvertQP, e_offset::CSReq_DururarPocketConvertQP> { };

struct AcNetData_SCRes_DururarPocketConvertQP
    : LobbyMessage<AcNetData_SCRes_DururarPocketConvertQP, e_offset::SCRes_DururarPocketConvertQP> {
    std::int64_t _dururarPocketChip{};
    std::int64_t _convertQP{};

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_dururarPocketChip, _convertQP);
    }
};

// Chips for a player who has run out of them. The doubled reward, after an advert, gets the same answer.
struct AcNetData_CSReq_EmptyChipRewardAcquire
    : UserRequest<AcNetData_CSReq_EmptyChipRewardAcquire, e_offset::CSReq_EmptyChipRewardAcquire> {
    bool _adView{};

    void Fields(auto& wire) { wire(_uId, _adView); }
};

struct AcNetData_CSReq_EmptyChipDoubleRewardAcquire
    : UserRequest<AcNetData_CSReq_EmptyChipDoubleRewardAcquire, e_offset::CSReq_EmptyChipDoubleRewardAcquire> {
    bool _adView{};

    void Fields(auto& wire) { wire(_uId, _adView); }
};

struct AcNetData_SCRes_EmptyChipRewardAcquire
    : LobbyMessage<AcNetData_SCRes_EmptyChipRewardAcquire, e_offset::SCRes_EmptyChipRewardAcquire> {
    std::int64_t _emptyChipRewardChip{};
    std::int32_t _emptyChipRewardRemainCount{};
    bool _updateDateTime{};
    DateTime _emptyChipRewardLastUpdateDateTime;

    void Fields(auto& wire)
    {
        if (_result != eGameResult::RESULT_OK)
            return;
        wire(_emptyChipRewardChip, _emptyChipRewardRemainCount, _updateDateTime);
        if (_updateDateTime)
            wire(_emptyChipRewardLastUpdateDateTime);
    }
};

struct AcNetData_CSReq_ADRewardAcquire : UserRequest<AcNetData_CSReq_ADRewardAcquire, e_offset::CSReq_ADRewardAcquire> {
};

struct AcNetData_SCRes_ADRewardAcquire
    : LobbyMessage<AcNetData_SCRes_ADRewardAcquire, e_offset::SCRes_ADRewardAcquire> {
    std::int64_t _aDRewardValue{};
    std::int32_t _aDRewardLastRewardLevel{};
    bool _updateDateTime{};
    DateTime _aDRewardLastUpdateDateTime;

    void Fields(auto& wire)
    {
        if (_result != eGameResult::RESULT_OK)
            return;
        wire(_aDRewardValue, _aDRewardLastRewardLevel, _updateDateTime);
        if (_updateDateTime)
            wire(_aDRewardLastUpdateDateTime);
    }
};

struct AcNetData_CSReq_UserLeagueRewardAcquire
    : UserRequest<AcNetData_CSReq_UserLeagueRewardAcquire, e_offset::CSReq_UserLeagueRewardAcquire> { };

struct AcNetData_SCRes_UserLeagueRewardAcquire
    : LobbyMessage<AcNetData_SCRes_UserLeagueRewardAcquire, e_offset::SCRes_UserLeagueRewardAcquire> {
    std::int64_t _prizeChip{};
    std::int64_t _quovaPoint{};
    std::vector<AcNetData_ItemChangeInfo> _itemChangeInfoList;
    std::vector<AcNetData_ItemAcquireInfo> _itemAcquireInfoList;

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_prizeChip, _quovaPoint, _itemChangeInfoList, _itemAcquireInfoList);
    }
};

struct AcNetData_CSReq_UserCupRankRewardAcquire
    : LobbyMessage<AcNetData_CSReq_UserCupRankRewardAcquire, e_offset::CSReq_UserCupRankRewardAcquire> {
    std::int64_t _uid{};

    void Fields(auto& wire) { wire(_uid); }
};

struct AcNetData_SCRes_UserCupRankRewardAcquire
    : ItemRewardAnswer<AcNetData_SCRes_UserCupRankRewardAcquire, e_offset::SCRes_UserCupRankRewardAcquire> { };

struct AcNetData_CSReq_FriendInviteRewardAcquire
    : LobbyMessage<AcNetData_CSReq_FriendInviteRewardAcquire, e_offset::CSReq_FriendInviteRewardAcquire> {
    std::int64_t _uid{};
    std::int32_t _friendRewardDataId{};

    void Fields(auto& wire) { wire(_uid, _friendRewardDataId); }
};

struct AcNetData_SCRes_FriendInviteRewardAcquire
    : LobbyMessage<AcNetData_SCRes_FriendInviteRewardAcquire, e_offset::SCRes_FriendInviteRewardAcquire> {
    std::int32_t _friendRewardDataId{};
    std::vector<std::int32_t> _inviteRewardAcquireDataIdList; // every tier claimed so far
    std::vector<AcNetData_ItemChangeInfo> _itemChangeInfoList;
    std::vector<AcNetData_ItemAcquireInfo> _itemAcquireInfoList;

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_friendRewardDataId, _inviteRewardAcquireDataIdList, _itemChangeInfoList, _itemAcquireInfoList);
    }
};

struct AcNetData_CSReq_ShareRewardInfo : UserRequest<AcNetData_CSReq_ShareRewardInfo, e_offset::CSReq_ShareRewardInfo> {
};

struct AcNetData_SCRes_ShareRewardInfo
    : LobbyMessage<AcNetData_SCRes_ShareRewardInfo, e_offset::SCRes_ShareRewardInfo> {
    AcNetData_ShareRewardInfo _shareRewardInfo;

    void Fields(auto& wire) { wire(_shareRewardInfo); }
};

struct AcNetData_CSReq_ShareRewardAcquire
    : UserRequest<AcNetData_CSReq_ShareRewardAcquire, e_offset::CSReq_ShareRewardAcquire> {
    std::int32_t _missionDataId{};

    void Fields(auto& wire) { wire(_uId, _missionDataId); }
};

struct AcNetData_SCRes_ShareRewardAcquire
    : LobbyMessage<AcNetData_SCRes_ShareRewardAcquire, e_offset::SCRes_ShareRewardAcquire> {
    std::int32_t _missionDataId{};

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_missionDataId);
    }
};
}
