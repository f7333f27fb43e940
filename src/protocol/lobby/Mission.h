#pragma once
#include "protocol/lobby/LobbyMessage.h"
#include "protocol/records/SocialRecords.h"

namespace protocol::frontend::lobby {
struct AcNetData_CSReq_MissionList : UserRequest<AcNetData_CSReq_MissionList, e_offset::CSReq_MissionList> { };

struct AcNetData_SCRes_MissionList : LobbyMessage<AcNetData_SCRes_MissionList, e_offset::SCRes_MissionList> {
    std::vector<std::shared_ptr<AcNetData_MissionInfo>> _missionInfoList;

    void Fields(auto& wire) { wire(_missionInfoList); }
};

struct AcNetData_CSReq_MissionRewardAcquire
    : UserRequest<AcNetData_CSReq_MissionRewardAcquire, e_offset::CSReq_MissionRewardAcquire> {
    std::int32_t _missionDataId{};

    void Fields(auto& wire) { wire(_uId, _missionDataId); }
};

struct AcNetData_SCRes_MissionRewardAcquire
    : LobbyMessage<AcNetData_SCRes_MissionRewardAcquire, e_offset::SCRes_MissionRewardAcquire> {
    std::int32_t _missionDataId{};
    std::vector<AcNetData_ItemChangeInfo> _itemChangeInfoList;
    std::vector<AcNetData_ItemAcquireInfo> _itemAcquireInfoList;
    std::vector<std::shared_ptr<AcNetData_MissionInfo>> _missionChangeInfoList;

    void Fields(auto& wire)
    {
        wire(_missionDataId);
        if (_result == eGameResult::RESULT_OK)
            wire(_itemChangeInfoList, _itemAcquireInfoList, _missionChangeInfoList);
    }
};

struct AcNetData_SCNotify_MissionInfoUpdate
    : LobbyMessage<AcNetData_SCNotify_MissionInfoUpdate, e_offset::SCNotify_MissionInfoUpdate> {
    std::vector<std::shared_ptr<AcNetData_MissionInfo>> _missionUpdateList;

    void Fields(auto& wire) { wire(_missionUpdateList); }
};

struct AcNetData_CSReq_MissionRefresh : UserRequest<AcNetData_CSReq_MissionRefresh, e_offset::CSReq_MissionRefresh> { };
}
