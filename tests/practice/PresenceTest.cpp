/*
 * Checks what friends learn about each other and what reaches a player from the server.
 * Friendships are made directly on the accounts, then clients log in, act or leave, and the tests
 * look at the notices and replies that arrive. Several checks depend on the clock, so Pass must
 * run before the notices are read.
 */
#include "practice/Company.h"
#include "practice/Friendship.h"
#include "practice/People.h"
#include "practice/PostBox.h"
#include "practice/PracticeTest.h"
#include "protocol/buddy/Friend.h"
#include "protocol/buddy/Invite.h"
#include "protocol/lobby/Post.h"
#include "protocol/lobby/RoomEntry.h"

using namespace protocol::frontend::buddy;
using enum eUserState;

using Presence = PracticeTest;

// Keeps the order of arrival, so a test can compare the whole course of one friend's states.
static std::vector<eUserState> News(ScriptedClient& client, std::int64_t userUid)
{
    std::vector<eUserState> states;
    for (auto& notice : client.All<AcNetData_SCNotify_FriendLogin>())
        if (notice._friendUserUId == userUid)
            states.push_back(notice._userState);
    return states;
}

TEST_F(Presence, FriendsHearOnceThatSomebodyHasComeOrGone)
{
    auto& asha = Client("asha");
    auto& ravi = server->accounts.Create("ravi", eAccountLinkType::TYPE_GUEST, "");
    // Befriended before logging in, so that somebody is there to hear of the arrival.
    practice::Befriend(*server, ravi, asha.uid);
    practice::Befriend(*server, ravi, practice::FirstFriendly);

    auto& client = Client("ravi");
    for (auto const state : {STATE_INGAME, STATE_LOBBY, STATE_SLEEP}) {
        AcNetData_CSNotify_UserStateInfo notice;
        notice._userState = state;
        client.Send(notice);
    }
    Pass(1);
    // Three states were sent, but the friend hears of the arrival once and not of each change. The
    // latest state is still there for those who ask.
    EXPECT_EQ(News(asha, client.uid), std::vector{STATE_LOBBY});
    EXPECT_EQ(practice::StateOf(*server, client.uid), STATE_SLEEP) << "for whoever looks";
    // Ten minutes, long enough for one of the server's own people to leave and return.
    Pass(600);
    auto const person = News(client, practice::FirstFriendly);
    ASSERT_GE(person.size(), 2u) << "people of the server's own come and go too";
    EXPECT_EQ(person[0], STATE_OFFLINE);
    EXPECT_NE(person[1], STATE_OFFLINE);

    client.Close();
    Pass(1);
    EXPECT_EQ(News(asha, client.uid), (std::vector{STATE_LOBBY, STATE_OFFLINE}));
}

TEST_F(Presence, FriendsAreAsTheyAreToday)
{
    auto& asha = Client("asha");
    auto& ravi = Client("ravi");
    auto& account = *server->accounts.Find(ravi.uid);
    // The friendship is made first and the account changed afterwards, so a list that had copied
    // the old values would fail.
    practice::Befriend(*server, account, asha.uid);
    account.user._nickName = "Ravi the Rich";
    account.user._pictureDataId = 5;
    account.user._safeInfoList.front().SetChip(77'000'000);
    account.progress.leaguePoints = 120;
    protocol::frontend::lobby::AcNetData_CSReq_RoomQuickEnter enter;
    enter._gameModeDataInfoId = 10101;
    ravi.Ask<protocol::frontend::lobby::AcNetData_SCRes_RoomQuickEnter>(enter);

    auto const list = asha.Ask<AcNetData_SCRes_FriendList>(AcNetData_CSReq_FriendList{})._friendList;
    ASSERT_EQ(list.size(), 1u);
    EXPECT_EQ(list[0]->_friendNickName, "Ravi the Rich");
    EXPECT_EQ(list[0]->_friendPictureDataId, 5);
    // Compared with the chips at this moment, as entering a room may have changed the 77'000'000.
    EXPECT_EQ(list[0]->_totalChip, account.user.Chip());
    EXPECT_EQ(list[0]->_leaguePoint, 120);
    EXPECT_EQ(list[0]->_userState, STATE_INGAME);
}

TEST_F(Presence, OneCallReachesAllFriends)
{
    std::vector<ScriptedClient*> called;
    for (std::string const name : {"asha", "ravi", "mira"}) {
        // The pointers stay valid while later clients are added.
        called.push_back(&Client(name));
        practice::Befriend(*server, *server->accounts.Find(called.back()->uid), practice::FirstFriendly);
    }
    Client("a stranger");
    // Three friends are counted, and the stranger who is also logged in isn't.
    EXPECT_EQ(practice::CallFriends(*server, practice::FirstFriendly), 3);
    Pass(0.1);
    std::set<std::int64_t> tables;
    for (auto const client : called)
        for (auto& call : client->All<AcNetData_SCNotify_FriendPrivateRoomInvite>())
            tables.insert(call._roomIndex);
    // The set merges equal rooms, so a size of one means that all invitations lead to the same
    // table.
    ASSERT_EQ(tables.size(), 1u);
    EXPECT_TRUE(server->tables.At(*tables.begin()));
}

TEST_F(Presence, EachBoostOfAPostCounts)
{
    using namespace protocol::frontend::lobby;
    constexpr int boost = 31; // for an hour
    auto& asha = Client("asha");
    auto& account = *server->accounts.Find(asha.uid);
    practice::SendPost(*server, account, ePostSendType::TYPE_EVENT, boost, 3);
    AcNetData_CSReq_PostItemAcquire take;
    take._postUId = account.progress.posts.front()->_uId;
    asha.Ask<AcNetData_SCRes_PostItemAcquire>(take);
    // Three boosts make one entry with a longer time, not three side by side.
    ASSERT_EQ(account.progress.buffs.size(), 1u);
    // Three hours in milliseconds, 10'800'000. The tolerance of one second covers the clock moving
    // while the request is answered.
    EXPECT_NEAR(account.progress.buffs[0]->_endDateTime - server->Date(), 3 * 3'600'000, 1000);
}
