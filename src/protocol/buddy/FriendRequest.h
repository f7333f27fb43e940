#pragma once
#include "protocol/buddy/BuddyMessage.h"
#include "protocol/records/SocialRecords.h"

// Asking somebody to be a friend, and answering.
namespace protocol::frontend::buddy {
struct AcNetData_CSReq_FriendRequest : BuddyRequest<AcNetData_CSReq_FriendRequest, e_offset::CSReq_FriendRequest> {
    std::int64_t _dstUserUId{};

    void Fields(auto& wire) { wire(_uid, _dstUserUId); }
};

struct AcNetData_SCRes_FriendRequest : BuddyMessage<AcNetData_SCRes_FriendRequest, e_offset::SCRes_FriendRequest> {
    void Fields(auto&) { }
};

struct AcNetData_SCNotify_FriendRequest
    : BuddyMessage<AcNetData_SCNotify_FriendRequest, e_offset::SCNotify_FriendRequest> {
    std::int64_t _userUId{};
    std::shared_ptr<AcNetData_FriendRequestInfo> _friendRequestInfo = std::make_shared<AcNetData_FriendRequestInfo>();

    void Fields(auto& wire) { wire(_userUId, _friendRequestInfo); }
};

struct AcNetData_CSReq_FriendRequestList
    : BuddyRequest<AcNetData_CSReq_FriendRequestList, e_offset::CSReq_FriendRequestList> { };

struct AcNetData_SCRes_FriendRequestList
    : BuddyMessage<AcNetData_SCRes_FriendRequestList, e_offset::SCRes_FriendRequestList> {
    std::vector<std::shared_ptr<AcNetData_FriendRequestInfo>> _friendRequestList;

    void Fields(auto& wire) { wire(_friendRequestList); }
};

struct AcNetData_CSReq_FriendRequestAccept
    : BuddyRequest<AcNetData_CSReq_FriendRequestAccept, e_offset::CSReq_FriendRequestAccept> {
    std::int64_t _requestUId{};
    bool _accept{};

    void Fields(auto& wire) { wire(_uid, _requestUId, _accept); }
};

struct AcNetData_SCRes_FriendRequestAccept
    : BuddyMessage<AcNetData_SCRes_FriendRequestAccept, e_offset::SCRes_FriendRequestAccept> {
    std::int64_t _requestUId{};
    bool _accept{};
    std::shared_ptr<AcNetData_FriendInfo> _friendInfo = std::make_shared<AcNetData_FriendInfo>();

    void Fields(auto& wire)
    {
        if (_result != eGameResult::RESULT_OK)
            return;
        wire(_requestUId, _accept);
        if (_accept)
            wire(_friendInfo);
    }
};
}
