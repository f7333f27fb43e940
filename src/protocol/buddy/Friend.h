#pragma once
#include "protocol/buddy/BuddyMessage.h"
#include "protocol/records/SocialRecords.h"

// Who is a friend, and what the friends are doing.
namespace protocol::frontend::buddy {
struct AcNetData_CSReq_FriendList : BuddyRequest<AcNetData_CSReq_FriendList, e_offset::CSReq_FriendList> { };

struct AcNetData_SCRes_FriendList : BuddyMessage<AcNetData_SCRes_FriendList, e_offset::SCRes_FriendList> {
    std::vector<std::shared_ptr<AcNetData_FriendInfo>> _friendList;

    void Fields(auto& wire) { wire(_friendList); }
};

struct AcNetData_SCNotify_FriendAdd : BuddyMessage<AcNetData_SCNotify_FriendAdd, e_offset::SCNotify_FriendAdd> {
    std::int64_t _userUId{};
    std::shared_ptr<AcNetData_FriendInfo> _friendInfo = std::make_shared<AcNetData_FriendInfo>();

    void Fields(auto& wire) { wire(_userUId, _friendInfo); }
};

struct AcNetData_CSReq_FriendRemove : BuddyRequest<AcNetData_CSReq_FriendRemove, e_offset::CSReq_FriendRemove> {
    std::int64_t _friendUId{}; // the friendship's number, not the friend's

    void Fields(auto& wire) { wire(_uid, _friendUId); }
};

struct AcNetData_SCRes_FriendRemove : BuddyMessage<AcNetData_SCRes_FriendRemove, e_offset::SCRes_FriendRemove> {
    std::int64_t _friendUId{};

    void Fields(auto& wire) { wire(_friendUId); }
};

struct AcNetData_SCNotify_FriendRemove
    : BuddyMessage<AcNetData_SCNotify_FriendRemove, e_offset::SCNotify_FriendRemove> {
    std::int64_t _userUId{};
    std::int64_t _friendUId{};

    void Fields(auto& wire) { wire(_userUId, _friendUId); }
};

// Brings the friends in line with those of the social network.
struct AcNetData_CSReq_FriendSync : BuddyRequest<AcNetData_CSReq_FriendSync, e_offset::CSReq_FriendSync> {
    std::vector<std::string> _addFriendUserIdList;
    std::vector<std::int64_t> _changeFriendUserUIdList; // friends already, and now known from the network too
    std::vector<std::int64_t> _removeFriendUserUIdList;

    void Fields(auto& wire) { wire(_uid, _addFriendUserIdList, _changeFriendUserUIdList, _removeFriendUserUIdList); }
};

struct AcNetData_SCRes_FriendSync : BuddyMessage<AcNetData_SCRes_FriendSync, e_offset::SCRes_FriendSync> {
    std::vector<std::shared_ptr<AcNetData_FriendInfo>> _friendList;

    void Fields(auto& wire) { wire(_friendList); }
};

struct AcNetData_CSNotify_UserStateInfo
    : BuddyRequest<AcNetData_CSNotify_UserStateInfo, e_offset::CSNotify_UserStateInfo> {
    eUserState _userState{};

    void Fields(auto& wire) { wire(_uid, _userState); }
};

struct AcNetData_CSReq_FriendUserStateInfoList
    : BuddyRequest<AcNetData_CSReq_FriendUserStateInfoList, e_offset::CSReq_FriendUserStateInfoList> { };

struct AcNetData_SCRes_FriendUserStateInfoList
    : BuddyMessage<AcNetData_SCRes_FriendUserStateInfoList, e_offset::SCRes_FriendUserStateInfoList> {
    std::vector<AcNetData_FriendUserStateInfo> _friendUserStateInfoList;

    void Fields(auto& wire) { wire(_friendUserStateInfoList); }
};

// A friend's state changed, be it by logging in or out.
struct AcNetData_SCNotify_FriendLogin : BuddyMessage<AcNetData_SCNotify_FriendLogin, e_offset::SCNotify_FriendLogin> {
    std::int64_t _friendUserUId{};
    eUserState _userState{};

    void Fields(auto& wire) { wire(_friendUserUId, _userState); }
};
}
