#include "net/FriendRequests.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "net/PlayerDataManager.h"
#include "protocol/buddy/Friend.h"
#include "protocol/buddy/FriendRequest.h"
#include "protocol/buddy/Invite.h"
#include "protocol/buddy/Talk.h"
#include "protocol/lobby/Reward.h"

using namespace protocol::frontend::buddy;
namespace lobby = protocol::frontend::lobby;

std::shared_ptr<AcNetData_FriendInfo> FindFriend(std::int64_t userUId)
{
    auto const& friends = AcUserInfo::Instance()._friendList;
    auto const found = std::ranges::find_if(friends, [&](auto& friend_) { return friend_->_friendUserUId == userUId; });
    return found == friends.end() ? nullptr : *found;
}

static void TakeFriends(auto& answer)
{
    AcUserInfo::Instance()._friendList = answer._friendList;
    PlayerDataManager::Instance().CheckFriends();
    PlayerDataManager::Instance().CheckChats();
}

void SendPacket_req_friendList(ResultCallback callback)
{
    using Answer = AcNetData_SCRes_FriendList;
    AcNetFacade::Instance().Ask<Answer>(AcNetData_CSReq_FriendList{}, callback, TakeFriends<Answer>);
}

static void TakeStates(AcNetData_SCRes_FriendUserStateInfoList& answer)
{
    auto& friends = AcUserInfo::Instance()._friendList;
    for (auto& news : answer._friendUserStateInfoList) {
        auto const held =
            std::ranges::find_if(friends, [&](auto& friend_) { return friend_->_uId == news._friendUId; });
        if (held != friends.end())
            (*held)->_userState = news._userState;
    }
    PlayerDataManager::Instance().CheckFriends();
}

void SendPacket_req_friendUserStateInfoList(ResultCallback callback)
{
    AcNetFacade::Instance().Ask<AcNetData_SCRes_FriendUserStateInfoList>(
        AcNetData_CSReq_FriendUserStateInfoList{}, callback, TakeStates);
}

void RemoveFriend(std::int64_t friendUId)
{
    auto& friends = AcUserInfo::Instance()._friendList;
    auto const left = std::ranges::find_if(friends, [&](auto& friend_) { return friend_->_uId == friendUId; });
    if (left == friends.end())
        return;
    PlayerDataManager::Instance().RemoveChatList((*left)->_friendUserUId);
    friends.erase(left);
    PlayerDataManager::Instance().CheckFriends();
}

void SendPacket_req_friendRemove(std::int64_t friendUId, ResultCallback callback)
{
    AcNetData_CSReq_FriendRemove request;
    request._friendUId = friendUId;
    AcNetFacade::Instance().Order<AcNetData_SCRes_FriendRemove>(
        request, callback, [](auto& answer) { RemoveFriend(answer._friendUId); });
}

void SendPacket_req_friendTalk(std::int64_t friendUserUId, const std::string& talkStr, ResultCallback callback)
{
    AcNetData_CSReq_FriendTalk request;
    request._friendUserUId = friendUserUId;
    request._talkStr = talkStr;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_FriendTalk>(request, callback).reportsLoss = true;
}

void SendPacket_req_userStateInfo(eUserState userState)
{
    AcNetData_CSNotify_UserStateInfo notice;
    notice._userState = userState;
    AcNetFacade::Instance().Tell(notice);
}

void SendPacket_req_friendRequest(std::int64_t friendUserUId, ResultCallback callback)
{
    AcNetData_CSReq_FriendRequest request;
    request._dstUserUId = friendUserUId;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_FriendRequest>(request, callback);
}

void SendPacket_req_friendRequestList(ResultCallback callback)
{
    AcNetFacade::Instance().Ask<AcNetData_SCRes_FriendRequestList>(AcNetData_CSReq_FriendRequestList{}, callback,
        [](auto& answer) { AcUserInfo::Instance()._friendRequestList = answer._friendRequestList; });
}

static void RemoveRequest(std::int64_t requestUId)
{
    std::erase_if(
        AcUserInfo::Instance()._friendRequestList, [&](auto& request) { return request->_uId == requestUId; });
}

// A request that is gone goes here too. That answer does not name it, so only whoever still waits knows which it was.
void SendPacket_req_friendRequestAccept(std::int64_t requestUId, bool accept, ResultCallback callback)
{
    AcNetData_CSReq_FriendRequestAccept request;
    request._requestUId = requestUId;
    request._accept = accept;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_FriendRequestAccept>(
        request,
        [callback, requestUId](auto& answer) {
            if (answer._result == eGameResult::RESULT_NOTEXIST)
                RemoveRequest(requestUId);
            callback(answer._result);
        },
        [](auto& answer) { RemoveRequest(answer._requestUId); });
}

void SendPacket_req_friendSync(std::vector<std::string> addFriendUserIdList,
    std::vector<std::int64_t> changeFriendUserUIdList, std::vector<std::int64_t> removeFriendUserUIdList,
    ResultCallback callback)
{
    using Answer = AcNetData_SCRes_FriendSync;
    AcNetData_CSReq_FriendSync request;
    request._addFriendUserIdList = std::move(addFriendUserIdList);
    request._changeFriendUserUIdList = std::move(changeFriendUserUIdList);
    request._removeFriendUserUIdList = std::move(removeFriendUserUIdList);
    AcNetFacade::Instance().Ask<Answer>(request, callback, TakeFriends<Answer>);
}

void SendPacket_req_friendInviteInfo(ResultCallback callback)
{
    AcNetFacade::Instance().Ask<AcNetData_SCRes_FriendInviteInfo>(AcNetData_CSReq_FriendInviteInfo{}, callback,
        [](auto& answer) { AcUserInfo::Instance()._userfriendInviteInfo = answer._userfriendInviteInfo; });
}

void SendPacket_req_friendRecommend(
    const std::string& inviteCode, const std::string& deviceCode, ResultCallback callback)
{
    AcNetData_CSReq_FriendRecommend request;
    request._inviteCode = inviteCode;
    request._deviceCode = deviceCode;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_FriendRecommend>(request, callback);
}

void SendPacket_req_friendInviteRewardAcquire(int friendRewardDataId, ClaimCallback callback)
{
    lobby::AcNetData_CSReq_FriendInviteRewardAcquire request;
    request._friendRewardDataId = friendRewardDataId;
    AcNetFacade::Instance().Order<lobby::AcNetData_SCRes_FriendInviteRewardAcquire>(
        request,
        [callback](auto& answer) { callback(answer._result, answer._friendRewardDataId, answer._itemAcquireInfoList); },
        [](auto& answer) {
            if (auto& invited = AcUserInfo::Instance()._userfriendInviteInfo)
                invited->_inviteRewardAcquireDataIdList = answer._inviteRewardAcquireDataIdList;
            TakeItems(answer);
        });
}

void SendPacket_req_friendPrivateRoomInvite(std::int64_t friendUserUId, std::int64_t roomIndex,
    std::uint64_t sessionKey, int roomDataId, bool autoBootChip, ResultCallback callback)
{
    AcNetData_CSReq_FriendPrivateRoomInvite request;
    request._server_session_key = sessionKey;
    request._game_server_session_key = sessionKey;
    request._friendUserUId = friendUserUId;
    request._roomIndex = roomIndex;
    request._gameRoomDataId = roomDataId;
    request._autoBootChip = autoBootChip;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_FriendPrivateRoomInvite>(request, callback);
}
