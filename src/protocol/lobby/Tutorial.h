#pragma once
#include "protocol/lobby/LobbyMessage.h"
#include "protocol/records/SocialRecords.h"

namespace protocol::frontend::lobby {
struct AcNetData_CSReq_TutorialCompleteInfo
    : UserRequest<AcNetData_CSReq_TutorialCompleteInfo, e_offset::CSReq_TutorialCompleteInfo> { };

// The user's tutorial state. A step moves from "enable" to complete once its reward is collected.
struct AcNetData_SCRes_TutorialCompleteInfo
    : LobbyMessage<AcNetData_SCRes_TutorialCompleteInfo, e_offset::SCRes_TutorialCompleteInfo> {
    std::vector<std::int32_t> _tutorialCompleteBaseIdList;
    std::vector<std::int32_t> _tutorialCompleteDururarIdList;
    std::vector<std::int32_t> _tutorialEnableCompleteBaseIdList;
    std::vector<std::int32_t> _tutorialEnableCompleteDururarIdList;

    void Fields(auto& wire)
    {
        wire(_tutorialCompleteBaseIdList, _tutorialCompleteDururarIdList, _tutorialEnableCompleteBaseIdList,
            _tutorialEnableCompleteDururarIdList);
    }
};

struct AcNetData_SCNotify_TutorialBaseEnableComplete
    : LobbyMessage<AcNetData_SCNotify_TutorialBaseEnableComplete, e_offset::SCNotify_TutorialBaseEnableComplete> {
    std::int32_t _tutorialBaseDataId{};

    void Fields(auto& wire) { wire(_tutorialBaseDataId); }
};

struct AcNetData_SCNotify_TutorialDururarEnableComplete
    : LobbyMessage<AcNetData_SCNotify_TutorialDururarEnableComplete, e_offset::SCNotify_TutorialDururarEnableComplete> {
    std::int32_t _tutorialDururarDataId{};

    void Fields(auto& wire) { wire(_tutorialDururarDataId); }
};

struct AcNetData_CSReq_TutorialBaseRewardAcquire
    : UserRequest<AcNetData_CSReq_TutorialBaseRewardAcquire, e_offset::CSReq_TutorialBaseRewardAcquire> {
    std::int32_t _tutorialBaseDataId{};

    void Fields(auto& wire) { wire(_uId, _tutorialBaseDataId); }
};

struct AcNetData_SCRes_TutorialBaseRewardAcquire
    : LobbyMessage<AcNetData_SCRes_TutorialBaseRewardAcquire, e_offset::SCRes_TutorialBaseRewardAcquire> {
    std::int32_t _tutorialBaseDataId{};
    std::vector<AcNetData_ItemChangeInfo> _itemChangeInfoList;
    std::vector<AcNetData_ItemAcquireInfo> _itemAcquireInfoList;
    std::vector<std::shared_ptr<AcNetData_MissionInfo>> _missionChangeInfoList;

    void Fields(auto& wire)
    {
        wire(_tutorialBaseDataId);
        if (_result == eGameResult::RESULT_OK)
            wire(_itemChangeInfoList, _itemAcquireInfoList, _missionChangeInfoList);
    }
};

struct AcNetData_CSReq_TutorialDururarRewardAcquire
    : UserRequest<AcNetData_CSReq_TutorialDururarRewardAcquire, e_offset::CSReq_TutorialDururarRewardAcquire> {
    std::int32_t _tutorialDururarDataId{};

    void Fields(auto& wire) { wire(_uId, _tutorialDururarDataId); }
};

struct AcNetData_SCRes_TutorialDururarRewardAcquire
    : LobbyMessage<AcNetData_SCRes_TutorialDururarRewardAcquire, e_offset::SCRes_TutorialDururarRewardAcquire> {
    std::int32_t _tutorialDururarDataId{};
    std::vector<AcNetData_ItemChangeInfo> _itemChangeInfoList;
    std::vector<AcNetData_ItemAcquireInfo> _itemAcquireInfoList;

    void Fields(auto& wire)
    {
        wire(_tutorialDururarDataId);
        if (_result == eGameResult::RESULT_OK)
            wire(_itemChangeInfoList, _itemAcquireInfoList);
    }
};
}
