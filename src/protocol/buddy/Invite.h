#pragma once
#include "protocol/buddy/BuddyMessage.h"
#include "protocol/records/SocialRecords.h"

// Inviting people into the game by a code, and friends to the table where the user sits.
namespace protocol::frontend::buddy {
struct AcNetData_CSReq_FriendInviteInfo
    : BuddyRequest<AcNetData_CSReq_FriendInviteInfo, e_offset::CSReq_FriendInviteInfo> { };

struct AcNetData_SCRes_FriendInviteInfo
    : BuddyMessage<AcNetData_SCRes_FriendInviteInfo, e_offset::SCRes_FriendInviteInfo> {
    AcNetData_UserFriendInviteInfo _userfriendInviteInfo;

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_userfriendInviteInfo);
    }
};

// Names the friend through whose code the user came.
struct AcNetData_CSReq_FriendRecommend
    : BuddyRequest<AcNetData_CSReq_FriendRecommend, e_offset::CSReq_FriendRecommend> {
    std::string _inviteCode;
    std::string _deviceCode;

    void Fields(auto& wire) { wire(_uid, _inviteCode, _deviceCode); }
};

struct AcNetData_SCRes_FriendRecommend
    : BuddyMessage<AcNetData_SCRes_FriendRecommend, e_offset::SCRes_FriendRecommend> {
    AcNetData_UserFriendInviteInfo _userfriendInviteInfo;
    bool _post_renewal{}; // there is new post

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_userfriendInviteInfo, _post_renewal);
    }
};

struct AcNetData_SCNotify_FriendInviteTotalCount
    : BuddyMessage<AcNetData_SCNotify_FriendInviteTotalCount, e_offset::SCNotify_FriendInviteTotalCount> {
    std::int64_t _userUId{};
    std::int32_t _inviteTotalCount{};
    bool _post_renewal{};

    void Fields(auto& wire) { wire(_userUId, _inviteTotalCount, _post_renewal); }
};

// Travels under the table's session key, which the body repeats for the friend.
struct AcNetData_CSReq_FriendPrivateRoomInvite
    : BuddyRequest<AcNetData_CSReq_FriendPrivateRoomInvite, e_offset::CSReq_FriendPrivateRoomInvite> {
    std::int64_t _friendUserUId{};
    std::uint64_t _game_server_session_key{};
    std::int64_t _roomIndex{};
    std::int32_t _gameRoomDataId{};
    bool _autoBootChip{};

    void Fields(auto& wire)
    {
        wire(_uid, _friendUserUId, _game_server_session_key, _roomIndex, _gameRoomDataId, _autoBootChip);
    }
};

struct AcNetData_SCRes_FriendPrivateRoomInvite
    : BuddyMessage<AcNetData_SCRes_FriendPrivateRoomInvite, e_offset::SCRes_FriendPrivateRoomInvite> {
    std::int64_t _friendUserUId{};

    void Fields(auto& wire) { wire(_friendUserUId); }
};

struct AcNetData_SCNotify_FriendPrivateRoomInvite
    : BuddyMessage<AcNetData_SCNotify_FriendPrivateRoomInvite, e_offset::SCNotify_FriendPrivateRoomInvite> {
    std::int64_t _userUId{};
    std::int64_t _friendUserUId{};
    std::uint64_t _game_server_session_key{};
    std::int64_t _roomIndex{};
    std::int32_t _gameRoomDataId{};
    bool _autoBootChip{};

    void Fields(auto& wire)
    {
        wire(_userUId, _friendUserUId, _game_server_session_key, _roomIndex, _gameRoomDataId, _autoBootChip);
    }
};
}
