/*
 * Lets friends call one another to private tables and send gifts. An invitation to an account goes
 * out as a notice, while a person without one is brought to the table by a delayed call.
 * KeepCompany drives the rest in rounds: gifts from the first friendly person, then CallFriends,
 * which finds or opens a table and invites whoever is not there yet.
 */
#include "practice/Company.h"
#include "practice/Friendship.h"
#include "practice/People.h"
#include "practice/PostBox.h"
#include "practice/PracticeServer.h"
#include "protocol/buddy/Invite.h"

namespace practice {

static void Invite(PracticeServer& server, const Account& account, std::int64_t from, std::int64_t roomIndex)
{
    // The table may have closed since the index was handed out.
    auto const room = server.tables.At(roomIndex);
    if (!room)
        return;
    protocol::frontend::buddy::AcNetData_SCNotify_FriendPrivateRoomInvite notice;
    notice._userUId = account.user._uId;
    notice._friendUserUId = from;
    notice._roomIndex = roomIndex;
    notice._gameRoomDataId = room->table->GetRules().roomDataId;
    notice._autoBootChip = room->table->RoomFor(Everybody)._autoBootChip;
    server.Notify(account, notice);
}

void CallToTable(PracticeServer& server, const Account& from, std::int64_t userUid, std::int64_t roomIndex)
{
    constexpr double way = 3;
    if (auto const account = server.accounts.Find(userUid))
        Invite(server, *account, from.user._uId, roomIndex);
    else
        server.Later(way, [&server, userUid, roomIndex] { server.tables.Welcome(roomIndex, userUid); });
}

// Those who play right now and are not at this table yet.
static std::vector<Account*> FriendsToCall(PracticeServer& server, std::int64_t person, std::int64_t roomIndex)
{
    std::vector<Account*> friends;
    for (auto& account : server.accounts.All())
        if (server.FindByAccount(account) && FindFriend(account, person)
            && !(roomIndex && server.tables.At(roomIndex)->VisitOf(account)))
            friends.push_back(&account);
    return friends;
}

int CallFriends(PracticeServer& server, std::int64_t person)
{
    constexpr int classic = 10101;
    constexpr double patience = 60;
    auto index = server.tables.PrivateTableOf(person);
    if (index && server.tables.At(index)->table->Master() != person)
        return 0; // nobody calls to a table where somebody else is the host
    auto const called = FriendsToCall(server, person, index);
    if (called.empty())
        return 0;
    auto const chips = [](auto account) { return account->user.Chip(); };
    // The stakes suit the poorest friend: with 2'000'000 and 5'000'000 chips among them, the level
    // is sought for 200'000. The smallest of an empty list is undefined, hence the return above.
    auto const rules = FindRules(classic, BestLevel(classic, std::ranges::min(called, {}, chips)->user.Chip() / 10));
    // Without rules no table is opened, the index stays 0 and nobody is invited.
    if (!index && rules)
        index = server.tables.OpenPrivateOf(person, *rules, patience);
    if (!index)
        return 0;
    for (auto const account : called)
        Invite(server, *account, person, index);
    return static_cast<int>(called.size());
}

void ReceiveGift(PracticeServer& server, Account& account, std::int64_t person)
{
    constexpr int chips = 2;
    SendPost(server, account, ePostSendType::TYPE_FRIENDGIFT, chips, 20'000, Person(person)._nickName);
}

void CountInvited(PracticeServer& server, Account& inviter)
{
    protocol::frontend::buddy::AcNetData_SCNotify_FriendInviteTotalCount notice;
    notice._userUId = inviter.user._uId;
    // Counted up first, so that the notice tells the new total.
    notice._inviteTotalCount = ++inviter.friends.invitation._inviteTotalCount;
    notice._post_renewal = true;
    server.Notify(inviter, notice);
    server.accounts.Save();
}

void KeepCompany(PracticeServer& server)
{
    constexpr double pause = 600;
    server.Later(pause, [&server] {
        for (auto& account : server.accounts.All())
            if (server.FindByAccount(account) && FindFriend(account, FirstFriendly))
                ReceiveGift(server, account, FirstFriendly);
        CallFriends(server, FirstFriendly);
        // Each round arranges the next, so one call at the start is enough; a second would add
        // another series of rounds.
        KeepCompany(server);
    });
}

}
