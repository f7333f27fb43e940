#pragma once
#include "net/MissionRequests.h"
#include "protocol/records/SocialRecords.h"

// Friends: who they are, what they do, and talking to them.

// Each list that comes brings new records, so whoever shows a friend for a while asks again. None if that user is no
// friend (any more).
std::shared_ptr<AcNetData_FriendInfo> FindFriend(std::int64_t userUId);

void SendPacket_req_friendList(ResultCallback callback);
void SendPacket_req_friendUserStateInfoList(ResultCallback callback);
void SendPacket_req_friendRemove(std::int64_t friendUId, ResultCallback callback); // the number of the friendship
void RemoveFriend(std::int64_t friendUId); // once the servers say so
void SendPacket_req_friendTalk(std::int64_t friendUserUId, const std::string& talkStr, ResultCallback callback);
void SendPacket_req_userStateInfo(eUserState userState); // what the player does; nothing answers

// Asking to be friends. Who is accepted becomes a friend by the servers' notice.
void SendPacket_req_friendRequest(std::int64_t friendUserUId, ResultCallback callback);
void SendPacket_req_friendRequestList(ResultCallback callback);
void SendPacket_req_friendRequestAccept(std::int64_t requestUId, bool accept, ResultCallback callback);

// Brings the friends in line with those of the social network: ids there, and users here.
void SendPacket_req_friendSync(std::vector<std::string> addFriendUserIdList,
    std::vector<std::int64_t> changeFriendUserUIdList, std::vector<std::int64_t> removeFriendUserUIdList,
    ResultCallback callback = {});

// Bringing people into the game, by a code.
void SendPacket_req_friendInviteInfo(ResultCallback callback);
void SendPacket_req_friendRecommend(
    const std::string& inviteCode, const std::string& deviceCode, ResultCallback callback = {});
void SendPacket_req_friendInviteRewardAcquire(int friendRewardDataId, ClaimCallback callback);

// Calls a friend to the private table where the player sits.
void SendPacket_req_friendPrivateRoomInvite(std::int64_t friendUserUId, std::int64_t roomIndex,
    std::uint64_t sessionKey, int roomDataId, bool autoBootChip, ResultCallback callback);
