#include "net/AcNetPacket_dispatcher_buddy.h"
#include "net/AcUserInfo.h"
#include "net/FriendRequests.h"
#include "net/PlayerDataManager.h"
#include "protocol/buddy/Friend.h"
#include "protocol/buddy/FriendRequest.h"
#include "protocol/buddy/Invite.h"
#include "protocol/buddy/Talk.h"

using namespace protocol::frontend::buddy;

static void NotifyFriendRequest(AcNetData_SCNotify_FriendRequest& notice)
{
    AcUserInfo::Instance()._friendRequestList.push_back(notice._friendRequestInfo);
}

static void NotifyFriendAdd(AcNetData_SCNotify_FriendAdd& notice)
{
    auto const user = notice._friendInfo->_friendUserUId;
    if (!FindFriend(user)) {
        AcUserInfo::Instance()._friendList.push_back(notice._friendInfo);
        PlayerDataManager::Instance().CheckFriends();
    }
    std::erase_if(
        AcUserInfo::Instance()._friendRequestList, [&](auto& request) { return request->_requestUserUId == user; });
}

static void NotifyFriendRemove(AcNetData_SCNotify_FriendRemove& notice) { RemoveFriend(notice._friendUId); }

static bool NotifyFriendLogin(AcNetData_SCNotify_FriendLogin& notice)
{
    auto const friend_ = FindFriend(notice._friendUserUId);
    if (!friend_)
        return false;
    friend_->_userState = notice._userState;
    PlayerDataManager::Instance().CheckFriends();
    return true;
}

static bool NotifyFriendTalk(AcNetData_SCNotify_FriendTalk& notice)
{
    auto const& talk = notice._talkInfo;
    auto& chats = PlayerDataManager::Instance();
    auto const writer = FindFriend(talk._userUId);
    if (!writer || chats.IsBlockChatList(talk._userUId))
        return false;
    ChatInfo line{
        talk._userUId, writer->_friendUserId, writer->_friendPictureDataId, writer->_friendNickName, talk._talkStr};
    chats.AddChatInfo(talk._userUId, std::move(line), false);
    return true;
}

static bool NotifyFriendPrivateRoomInvite(AcNetData_SCNotify_FriendPrivateRoomInvite& notice)
{
    return FindFriend(notice._friendUserUId) != nullptr;
}

static void NotifyFriendInviteTotalCount(AcNetData_SCNotify_FriendInviteTotalCount& notice)
{
    if (auto& invited = AcUserInfo::Instance()._userfriendInviteInfo)
        invited->_inviteTotalCount = notice._inviteTotalCount;
}

void AcNetPacket_dispatcher_buddy::RegisterMessageHandlers()
{
    Register(NotifyFriendRequest, NotifyFriendAdd, NotifyFriendRemove, NotifyFriendLogin, NotifyFriendTalk,
        NotifyFriendPrivateRoomInvite, NotifyFriendInviteTotalCount);
}
