#pragma once
#include "protocol/lobby/LobbyMessage.h"
#include "protocol/records/SocialRecords.h"

namespace protocol::frontend::lobby {
struct AcNetData_CSReq_PostBoxInfo : UserRequest<AcNetData_CSReq_PostBoxInfo, e_offset::CSReq_PostBoxInfo> { };

struct AcNetData_SCRes_PostBoxInfo : LobbyMessage<AcNetData_SCRes_PostBoxInfo, e_offset::SCRes_PostBoxInfo> {
    AcNetData_PostBoxInfo _postBoxInfo;

    void Fields(auto& wire) { wire(_postBoxInfo); }
};

struct AcNetData_SCNotify_PostNewAdd : LobbyMessage<AcNetData_SCNotify_PostNewAdd, e_offset::SCNotify_PostNewAdd> {
    std::shared_ptr<AcNetData_PostInfo> _postInfo = std::make_shared<AcNetData_PostInfo>();

    void Fields(auto& wire) { wire(_postInfo); }
};

template <class T, e_offset offset>
struct PostRequest : UserRequest<T, offset> {
    std::string _postUId;

    void Fields(auto& wire) { wire(this->_uId, _postUId); }
};

template <class T, e_offset offset>
struct PostAnswer : LobbyMessage<T, offset> {
    std::string _postUId;

    void Fields(auto& wire)
    {
        if (this->_result == eGameResult::RESULT_OK)
            wire(_postUId);
    }
};

struct AcNetData_CSReq_PostItemAcquire : PostRequest<AcNetData_CSReq_PostItemAcquire, e_offset::CSReq_PostItemAcquire> {
};

struct AcNetData_SCRes_PostItemAcquire
    : LobbyMessage<AcNetData_SCRes_PostItemAcquire, e_offset::SCRes_PostItemAcquire> {
    std::string _acquirePostUId;
    std::vector<AcNetData_ItemChangeInfo> _itemChangeInfoList;
    std::vector<AcNetData_ItemAcquireInfo> _itemAcquireInfoList;

    void Fields(auto& wire)
    {
        wire(_acquirePostUId);
        if (_result == eGameResult::RESULT_OK)
            wire(_itemChangeInfoList, _itemAcquireInfoList);
    }
};

struct AcNetData_CSReq_PostRemove : PostRequest<AcNetData_CSReq_PostRemove, e_offset::CSReq_PostRemove> { };
struct AcNetData_SCRes_PostRemove : PostAnswer<AcNetData_SCRes_PostRemove, e_offset::SCRes_PostRemove> { };

struct AcNetData_CSReq_PostRead : PostRequest<AcNetData_CSReq_PostRead, e_offset::CSReq_PostRead> { };
struct AcNetData_SCRes_PostRead : PostAnswer<AcNetData_SCRes_PostRead, e_offset::SCRes_PostRead> { };
}
