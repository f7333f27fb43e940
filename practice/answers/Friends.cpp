/*
 * Handles friendships, requests, chat and invitations between accounts. The handlers that return a
 * result fill in an answer and do not send it themselves; TakeState only takes note of what it is
 * told. The friend list, the states and the list after a sync come from FriendsOf, so they show
 * the same friends. Requests and the invitation are kept in account.friends, which handlers change
 * in place and, after answering a request or a sync, save.
 */
#include "data/tables/GameConfigTable.h"
#include "practice/Answers.h"
#include "practice/Company.h"
#include "practice/Friendship.h"
#include "practice/People.h"
#include "practice/PostBox.h"
#include "practice/PracticeServer.h"
#include "protocol/buddy/Friend.h"
#include "protocol/buddy/FriendRequest.h"
#include "protocol/buddy/Invite.h"
#include "protocol/buddy/Talk.h"

using namespace protocol::frontend::buddy;
using enum eGameResult;

namespace practice {

static eGameResult FriendList(Client& client, AcNetData_CSReq_FriendList&, AcNetData_SCRes_FriendList& answer)
{
    answer._friendList = FriendsOf(client.server, *client.account);
    return RESULT_OK;
}

static eGameResult States(
    Client& client, AcNetData_CSReq_FriendUserStateInfoList&, AcNetData_SCRes_FriendUserStateInfoList& answer)
{
    // Built from the same list that FriendList sends, so there is a state for each friend shown
    // there.
    for (auto& friend_ : FriendsOf(client.server, *client.account))
        answer._friendUserStateInfoList.push_back({{}, friend_->_uId, friend_->_userState});
    return RESULT_OK;
}

// Friends ask for it when they look; only who comes and goes is told them.
static void TakeState(Client& client, AcNetData_CSNotify_UserStateInfo& notice) { client.state = notice._userState; }

static eGameResult AskFriend(Client& client, AcNetData_CSReq_FriendRequest& request, AcNetData_SCRes_FriendRequest&)
{
    return AskToBeFriends(client.server, *client.account, request._dstUserUId);
}

static eGameResult Requests(
    Client& client, AcNetData_CSReq_FriendRequestList&, AcNetData_SCRes_FriendRequestList& answer)
{
    answer._friendRequestList = client.account->friends.requests;
    return RESULT_OK;
}

static eGameResult AnswerRequest(
    Client& client, AcNetData_CSReq_FriendRequestAccept& request, AcNetData_SCRes_FriendRequestAccept& answer)
{
    // Only the account's own requests are searched, so nobody can answer a request made to someone
    // else.
    auto& requests = client.account->friends.requests;
    auto const found = std::ranges::find_if(requests, [&](auto& each) { return each->_uId == request._requestUId; });
    if (found == requests.end())
        return RESULT_NOTEXIST;
    // The sender's id is taken out before the erase, because found no longer points to a request
    // afterwards.
    auto const from = (*found)->_requestUserUId;
    requests.erase(found);
    answer._requestUId = request._requestUId;
    answer._accept = request._accept;
    // A refused request is gone as well, but no friendship comes of it and _friendInfo stays at
    // its default.
    if (request._accept)
        answer._friendInfo = Befriend(client.server, *client.account, from);
    client.server.accounts.Save();
    return RESULT_OK;
}

static eGameResult Remove(Client& client, AcNetData_CSReq_FriendRemove& request, AcNetData_SCRes_FriendRemove& answer)
{
    answer._friendUId = request._friendUId;
    // The result is RESULT_OK whether or not the two were friends, so a repeated removal is no
    // error for the client.
    Part(client.server, *client.account, request._friendUId);
    return RESULT_OK;
}

static eGameResult Sync(Client& client, AcNetData_CSReq_FriendSync& request, AcNetData_SCRes_FriendSync& answer)
{
    auto& account = *client.account;
    // These are user ids, the ones that accounts take on when they are linked, while the two lists
    // below hold uids. Ids without an account, the account itself and accounts not linked to
    // Facebook are passed over without an error.
    for (auto& userId : request._addFriendUserIdList)
        if (auto const other = client.server.accounts.Find(userId);
            other && other != &account && other->user._accountLinkType == eAccountLinkType::TYPE_FACEBOOK)
            Befriend(client.server, account, other->user._uId, eFriendType::TYPE_FACEBOOK);
    for (auto const uid : request._changeFriendUserUIdList)
        if (auto const friend_ = FindFriend(account, uid))
            friend_->_friendType = eFriendType::TYPE_FACEBOOK;
    // Removal comes after adding, so someone named in both lists is parted from in the end. Uids
    // that are not among the friends are skipped.
    for (auto const uid : request._removeFriendUserUIdList)
        if (auto const friend_ = FindFriend(account, uid))
            Part(client.server, account, friend_->_uId);
    // Read only after the three lists have been worked through, so the client gets the outcome and
    // not the state before.
    answer._friendList = FriendsOf(client.server, account);
    client.server.accounts.Save();
    return RESULT_OK;
}

static eGameResult Talk(Client& client, AcNetData_CSReq_FriendTalk& request, AcNetData_SCRes_FriendTalk&)
{
    return Chat(client.server, *client.account, request._friendUserUId, request._talkStr);
}

static eGameResult Invitation(
    Client& client, AcNetData_CSReq_FriendInviteInfo&, AcNetData_SCRes_FriendInviteInfo& answer)
{
    answer._userfriendInviteInfo = client.account->friends.invitation;
    return RESULT_OK;
}

// The amount comes from the configuration under the given key, so the inviter and the invited can
// get different gifts. It goes out as post and is not added to the balance here.
static void Thank(PracticeServer& server, Account& account, eConfigType gift, const std::string& why)
{
    constexpr int chips = 2;
    auto const count =
        static_cast<std::int64_t>(Brenvik::Dalmora::Table::GameConfigTable::Instance().GetConfigValue(gift));
    SendPost(server, account, ePostSendType::TYPE_EVENT, chips, count, "Invitation gift", why);
}

// An account can name one friend through whom it came, once.
static eGameResult Recommend(
    Client& client, AcNetData_CSReq_FriendRecommend& request, AcNetData_SCRes_FriendRecommend& answer)
{
    // A reference to the account's own record: the code written below is therefore part of the
    // answer at the end.
    auto& own = client.account->friends.invitation;
    auto const inviter = client.server.accounts.FindByCode(request._inviteCode);
    // An unknown code and the account's own code get the same refusal, so nobody can be rewarded
    // for inviting themselves.
    if (!inviter || inviter == client.account)
        return RESULT_NOTEXIST;
    // A code that is already registered is the mark that the reward has been given. Setting it
    // below, before the gifts are sent, makes a second call fail here, even with another code.
    if (!own._registerInviteCode.empty())
        return RESULT_FAIL;
    own._registerInviteCode = request._inviteCode;
    CountInvited(client.server, *inviter);
    Thank(client.server, *inviter, eConfigType::TYPE_FRIENDINVITEREWARDCHIPVALUE,
        client.account->user._nickName + " has joined through your link.");
    Thank(client.server, *client.account, eConfigType::TYPE_FRIENDINVITEACCEPTREWARDCHIPVALUE,
        inviter->user._nickName + " has invited you. Welcome!");
    answer._userfriendInviteInfo = own;
    answer._post_renewal = true;
    return RESULT_OK;
}

// Whoever invites has to sit at that table.
static eGameResult InviteToTable(
    Client& client, AcNetData_CSReq_FriendPrivateRoomInvite& request, AcNetData_SCRes_FriendPrivateRoomInvite& answer)
{
    answer._friendUserUId = request._friendUserUId;
    auto const& own = *client.account;
    // Both have to hold: the other is a friend, and the account is at the table with this index
    // and key. Neither failure is told apart from the other.
    if (!FindFriend(own, request._friendUserUId)
        || !client.server.tables.Find(own, request._roomIndex, request._server_session_key))
        return RESULT_NOTEXIST;
    // Being offline is checked before sitting at a private table, so a friend for whom both are
    // true is reported as not logged in. The call goes out only when neither is.
    if (StateOf(client.server, request._friendUserUId) == eUserState::STATE_OFFLINE)
        return RESULT_FRIEND_NOTLOGIN;
    if (client.server.tables.IsAtPrivateTable(request._friendUserUId))
        return RESULT_FRIEND_ALREADYENTERPRIVATEROOM;
    CallToTable(client.server, own, request._friendUserUId, request._roomIndex);
    return RESULT_OK;
}

// Handlers of both shapes stand together here, those that return a result and TakeState, which
// returns nothing.
static Answers const friendAnswers{FriendList, States, TakeState, AskFriend, Requests, AnswerRequest, Remove, Sync,
    Talk, Invitation, Recommend, InviteToTable};

}
