#pragma once
#include <cstdint>

namespace protocol::frontend::buddy {
enum class e_offset : std::uint16_t {
    CSReq_FriendList = 1,
    SCRes_FriendList = 2,
    CSReq_FriendRequest = 3,
    SCRes_FriendRequest = 4,
    SCNotify_FriendRequest = 5,
    CSReq_FriendRequestList = 6,
    SCRes_FriendRequestList = 7,
    CSReq_FriendRequestAccept = 8,
    SCRes_FriendRequestAccept = 9,
    SCNotify_FriendAdd = 10,
    CSReq_FriendRemove = 11,
    SCRes_FriendRemove = 12,
    SCNotify_FriendRemove = 13,
    CSNotify_UserStateInfo = 14,
    CSReq_FriendUserStateInfoList = 15,
    SCRes_FriendUserStateInfoList = 16,
    SCNotify_FriendLogin = 17,
    CSReq_FriendSync = 18,
    SCRes_FriendSync = 19,
    CSReq_FriendInviteInfo = 20,
    SCRes_FriendInviteInfo = 21,
    CSReq_FriendRecommend = 22,
    SCRes_FriendRecommend = 23,
    CSReq_FriendTalk = 24,
    SCRes_FriendTalk = 25,
    SCNotify_FriendTalk = 26,
    CSReq_FriendPrivateRoomInvite = 27,
    SCRes_FriendPrivateRoomInvite = 28,
    SCNotify_FriendPrivateRoomInvite = 29,
    SCNotify_FriendInviteTotalCount = 30,
};
}
