/*
 * Keeps friendships, friend requests and chat, and lets the server's own people answer, come and
 * go. Befriend and Part change both sides where the other is an account, then save; the notices go
 * out side by side with the changes. Whether somebody is here is worked out on demand from the
 * tables, the clients and the sets peopleAway and friendsHere. The state stored in a friend's
 * record is therefore only as fresh as the last run of FriendsOf or Add. What the server's own
 * people do is put off with server.Later.
 */
#include "practice/Friendship.h"
#include "practice/ChatLine.h"
#include "practice/League.h"
#include "practice/People.h"
#include "practice/PracticeServer.h"
#include "practice/Profile.h"
#include "protocol/buddy/Friend.h"
#include "protocol/buddy/FriendRequest.h"
#include "protocol/buddy/Talk.h"

using namespace protocol::frontend::buddy;
using enum eGameResult;

namespace practice {

// Gives the very record the account holds, not a copy, so a change made through it changes the
// list. Null if they are no friends.
std::shared_ptr<AcNetData_FriendInfo> FindFriend(const Account& account, std::int64_t userUid)
{
    auto const& friends = account.friends.friends;
    auto const found = std::ranges::find_if(friends, [&](auto& friend_) { return friend_->_friendUserUId == userUid; });
    return found == friends.end() ? nullptr : *found;
}

// The tables know better than the client where somebody plays.
static eUserState StateOf(PracticeServer& server, const Client& client)
{
    using enum eUserState;
    // The order of the checks decides: sleep hides a table, and a private table hides how many
    // there are. Someone at two open tables is STATE_MULTIGAME, but STATE_PRIVATE as soon as one
    // of the two is private.
    auto const places = server.tables.PlacesOf(*client.account);
    if (client.state == STATE_SLEEP)
        return STATE_SLEEP;
    if (std::ranges::any_of(places, [](auto& place) { return place.room->IsPrivate(); }))
        return STATE_PRIVATE;
    if (!places.empty())
        return places.size() > 1 ? STATE_MULTIGAME : STATE_INGAME;
    return client.state == STATE_SLOTMACHINE ? STATE_SLOTMACHINE : STATE_LOBBY;
}

eUserState StateOf(PracticeServer& server, std::int64_t userUid)
{
    // Being away comes first, as the next check would show one of the server's own people as
    // present. An account without a client counts as offline.
    if (server.peopleAway.contains(userUid))
        return eUserState::STATE_OFFLINE;
    if (IsPerson(userUid))
        return server.tables.IsAtPrivateTable(userUid) ? eUserState::STATE_PRIVATE : eUserState::STATE_LOBBY;
    if (server.friendsHere.contains(userUid))
        return eUserState::STATE_LOBBY;
    auto const account = server.accounts.Find(userUid);
    auto const client = account ? server.FindByAccount(*account) : nullptr;
    return client ? StateOf(server, *client) : eUserState::STATE_OFFLINE;
}

void TellFriends(PracticeServer& server, std::int64_t userUid)
{
    AcNetData_SCNotify_FriendLogin news;
    news._friendUserUId = userUid;
    // The state is read here and now, so whoever calls this must have made the change before, as
    // TakeBreak does with peopleAway.
    news._userState = StateOf(server, userUid);
    for (auto& account : server.accounts.All())
        if (FindFriend(account, userUid))
            server.Notify(account, news);
}

// One after the other is away for a while.
static void TakeBreak(PracticeServer& server, std::int64_t person)
{
    constexpr double between = 240, away = 60;
    // Both delays count from the same moment: the person leaves after 240 seconds and is back
    // after 300. Only then does the next one's turn begin, so that one leaves at 540, and after
    // LastFriendly it starts over with FirstFriendly.
    server.Later(between, [&server, person] {
        server.peopleAway.insert(person);
        TellFriends(server, person);
    });
    server.Later(between + away, [&server, person] {
        server.peopleAway.erase(person);
        TellFriends(server, person);
        TakeBreak(server, person == LastFriendly ? FirstFriendly : person + 1);
    });
}

// To be called once: a second call would start a second round beside the first, and neither ends
// by itself.
void LetPeopleComeAndGo(PracticeServer& server) { TakeBreak(server, FirstFriendly); }

static AcNetData_UserProfileInfo Known(PracticeServer& server, std::int64_t userUid)
{
    auto const account = server.accounts.Find(userUid);
    return account ? ProfileOf(*account) : ProfileOf(Person(userUid));
}

static void BringUpToDate(PracticeServer& server, AcNetData_FriendInfo& friend_)
{
    // Works on the stored record itself, so whoever shares the pointer sees the new values too.
    // The number of the friendship and its type stay as they are.
    auto const uid = friend_._friendUserUId;
    auto const known = Known(server, uid);
    auto const account = server.accounts.Find(uid);
    friend_._friendUserId = known._userId;
    friend_._friendNickName = known._nickName;
    friend_._friendPictureDataId = known._pictureDataId;
    friend_._totalChip = known._chip;
    friend_._leagueGradeType = known._leagueGradeType;
    friend_._leaguePoint = account ? LeaguePoints(server, *account) : 0; // people of the server's own are in no league
    friend_._userState = StateOf(server, uid);
}

// The reference is to the account's own list, which changes with the next Befriend or Part.
const std::vector<std::shared_ptr<AcNetData_FriendInfo>>& FriendsOf(PracticeServer& server, Account& account)
{
    for (auto& friend_ : account.friends.friends)
        BringUpToDate(server, *friend_);
    return account.friends.friends;
}

static std::shared_ptr<AcNetData_FriendInfo> Add(
    PracticeServer& server, Account& account, std::int64_t userUid, eFriendType type)
{
    // Befriending a friend again changes the type alone: no second record and no notice.
    if (auto const held = FindFriend(account, userUid)) {
        held->_friendType = type;
        return held;
    }
    auto const added = account.friends.friends.emplace_back(std::make_shared<AcNetData_FriendInfo>());
    // Smaller number first, so both sides come to the same friendship number: users 12 and 345 get
    // 12000345 either way. Part relies on this to find the other side's record. Numbers are
    // distinct as long as the larger user number stays below a million.
    added->_uId = std::min(account.user._uId, userUid) * 1'000'000 + std::max(account.user._uId, userUid);
    added->_friendUserUId = userUid;
    added->_friendType = type;
    BringUpToDate(server, *added);
    // A friendship settles a request that was waiting from the same user. As Befriend runs this
    // for both accounts, requests in both directions go.
    std::erase_if(account.friends.requests, [&](auto& request) { return request->_requestUserUId == userUid; });
    AcNetData_SCNotify_FriendAdd notice;
    notice._userUId = account.user._uId;
    notice._friendInfo = added;
    server.Notify(account, notice);
    return added;
}

std::shared_ptr<AcNetData_FriendInfo> Befriend(
    PracticeServer& server, Account& account, std::int64_t userUid, eFriendType type)
{
    // People of the server's own have no account to find, so for them the friendship is kept on
    // one side only.
    if (auto const other = server.accounts.Find(userUid))
        Add(server, *other, account.user._uId, type);
    auto const added = Add(server, account, userUid, type);
    server.accounts.Save();
    return added;
}

static void Forget(PracticeServer& server, Account& account, std::int64_t friendUId)
{
    // erase_if gives how many went. With none there is nothing to tell, so a wrong number causes
    // no notice.
    if (!std::erase_if(account.friends.friends, [&](auto& friend_) { return friend_->_uId == friendUId; }))
        return;
    AcNetData_SCNotify_FriendRemove notice;
    notice._userUId = account.user._uId;
    notice._friendUId = friendUId;
    server.Notify(account, notice);
}

void Part(PracticeServer& server, Account& account, std::int64_t friendUId)
{
    // The other side has to go first, since only this account's record tells who the friend is.
    // The loop runs over a copy, so it stays valid whatever Forget takes out of a list.
    for (auto& friend_ : std::vector{account.friends.friends})
        if (friend_->_uId == friendUId)
            if (auto const other = server.accounts.Find(friend_->_friendUserUId))
                Forget(server, *other, friendUId);
    Forget(server, account, friendUId);
    server.accounts.Save();
}

void ReceiveRequest(PracticeServer& server, Account& account, const AcNetData_UserSimpleInfo& from)
{
    auto const request = account.friends.requests.emplace_back(std::make_shared<AcNetData_FriendRequestInfo>());
    // The counter belongs to the account and is stored with its progress, so numbers go on where
    // they stopped: user 12 with lastNumber 3 gets 1200004.
    request->_uId = account.user._uId * 100'000 + ++account.progress.lastNumber;
    request->_requestUserUId = from._uId;
    request->_requestUserUserId = from._userId;
    request->_requestUserNickName = from._nickName;
    request->_requestUserPictureDataId = from._pictureDataId;
    request->_requestLimitDateTime = server.Date().AddDays(7);
    AcNetData_SCNotify_FriendRequest notice;
    notice._userUId = account.user._uId;
    notice._friendRequestInfo = request;
    server.Notify(account, notice);
    server.accounts.Save();
}

eGameResult AskToBeFriends(PracticeServer& server, Account& account, std::int64_t userUid)
{
    if (userUid == account.user._uId)
        return RESULT_FAIL;
    if (FindFriend(account, userUid))
        return RESULT_FRIEND_ALREADY;
    if (IsPerson(userUid)) {
        // One of the server's own people says yes after two seconds, with no request stored. The
        // account is captured by reference and must still be in place by then.
        server.Later(2, [&server, &account, userUid] { Befriend(server, account, userUid); });
        return RESULT_OK;
    }
    auto const other = server.accounts.Find(userUid);
    if (!other)
        return RESULT_NOTEXIST;
    auto const uid = account.user._uId;
    // The asker is looked for among the other's requests, so asking twice leaves one request
    // there.
    if (std::ranges::any_of(other->friends.requests, [&](auto& request) { return request->_requestUserUId == uid; }))
        return RESULT_FRIEND_ALREADYREQUEST;
    ReceiveRequest(server, *other, Shown(account));
    return RESULT_OK;
}

void Write(PracticeServer& server, Account& to, std::int64_t from, const std::string& text)
{
    AcNetData_SCNotify_FriendTalk notice;
    notice._receiveUserUId = to.user._uId;
    notice._talkInfo._userUId = from;
    notice._talkInfo._talkStr = ChatLine(text);
    server.Notify(to, notice);
}

eGameResult Chat(PracticeServer& server, Account& account, std::int64_t userUid, const std::string& text)
{
    static const std::vector<std::string> replies{"Good to hear from you!", "One more hand?", "I had three aces today.",
        "See you at the table.", "Ha, well played!"};
    // The checks go from friendship to presence, so a stranger learns nothing about whether the
    // user is here.
    if (!FindFriend(account, userUid))
        return RESULT_NOTEXIST;
    if (StateOf(server, userUid) == eUserState::STATE_OFFLINE)
        return RESULT_FRIEND_NOTLOGIN;
    // An account gets the text itself. Without one, a random reply comes back two seconds later,
    // whatever the text said.
    if (auto const other = server.accounts.Find(userUid))
        Write(server, *other, account.user._uId, text);
    else
        server.Later(2, [&server, &account, userUid] {
            Write(server, account, userUid, replies[server.random() % replies.size()]);
        });
    return RESULT_OK;
}

// One is a friend from the start, one would like to be. Guests have no friends.
void MeetPeople(PracticeServer& server, Account& account)
{
    // The invitation code also marks that this has been done: once it is set, later calls do
    // nothing. Guests leave before it is set, so a call after they have linked their account still
    // works. User 42 gets "TP42", and it is in place before Befriend saves.
    auto& code = account.friends.invitation._inviteCode;
    if (!code.empty() || account.user._accountLinkType == eAccountLinkType::TYPE_GUEST)
        return;
    code = "TP" + std::to_string(account.user._uId);
    Befriend(server, account, FirstFriendly);
    ReceiveRequest(server, account, Person(FirstFriendly + 1));
}

}
