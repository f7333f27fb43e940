/*
 * Names the message types of the buddy area and lets Kinds turn them into entries of the
 * catalogue. AllMessages calls this function and appends the result after the other areas.
 */
#include "protocol/buddy/Friend.h"
#include "protocol/buddy/FriendRequest.h"
#include "protocol/buddy/Invite.h"
#include "protocol/buddy/Talk.h"
#include "tests/protocol/Catalogue.h"

using namespace protocol::frontend::buddy;

std::vector<MessageKind> BuddyMessages()
{
    // The list is kept by hand, so a new message joins the catalogue by being named here. Each
    // CSReq type has its SCRes partner in the list; the notices stand near the requests they
    // belong with.
    return Kinds<AcNetData_CSReq_FriendList, AcNetData_SCRes_FriendList, AcNetData_SCNotify_FriendAdd,
        AcNetData_CSReq_FriendRemove, AcNetData_SCRes_FriendRemove, AcNetData_SCNotify_FriendRemove,
        AcNetData_CSReq_FriendSync, AcNetData_SCRes_FriendSync, AcNetData_CSNotify_UserStateInfo,
        AcNetData_CSReq_FriendUserStateInfoList, AcNetData_SCRes_FriendUserStateInfoList,
        AcNetData_SCNotify_FriendLogin, AcNetData_CSReq_FriendRequest, AcNetData_SCRes_FriendRequest,
        AcNetData_SCNotify_FriendRequest, AcNetData_CSReq_FriendRequestList, AcNetData_SCRes_FriendRequestList,
        AcNetData_CSReq_FriendRequestAccept, AcNetData_SCRes_FriendRequestAccept, AcNetData_CSReq_FriendInviteInfo,
        AcNetData_SCRes_FriendInviteInfo, AcNetData_CSReq_FriendRecommend, AcNetData_SCRes_FriendRecommend,
        AcNetData_SCNotify_FriendInviteTotalCount, AcNetData_CSReq_FriendPrivateRoomInvite,
        AcNetData_SCRes_FriendPrivateRoomInvite, AcNetData_SCNotify_FriendPrivateRoomInvite, AcNetData_CSReq_FriendTalk,
        AcNetData_SCRes_FriendTalk, AcNetData_SCNotify_FriendTalk>();
}
