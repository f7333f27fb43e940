#include "practice/Friendship.h"
#include "practice/People.h"
#include "practice/PracticeTest.h"
#include "protocol/buddy/Friend.h"

using namespace protocol::frontend::buddy;
using enum eUserState;

using Presence = PracticeTest;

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
    practice::Befriend(*server, ravi, asha.uid);
    practice::Befriend(*server, ravi, practice::FirstFriendly);

    auto& client = Client("ravi");
    for (auto const state : {STATE_INGAME, STATE_LOBBY, STATE_SLEEP}) {
        AcNetData_CSNotify_UserStateInfo notice;
        notice._userState = state;
        client.Send(notice);
    }
    Pass(1);
    EXPECT_EQ(News(asha, client.uid), std::vector{STATE_LOBBY});
    EXPECT_EQ(practice::StateOf(*server, client.uid), STATE_SLEEP) << "for whoever looks";
    Pass(600);
    auto const person = News(client, practice::FirstFriendly);
    ASSERT_GE(person.size(), 2u) << "people of the server's own come and go too";
    EXPECT_EQ(person[0], STATE_OFFLINE);
    EXPECT_NE(person[1], STATE_OFFLINE);

    client.Close();
    Pass(1);
    EXPECT_EQ(News(asha, client.uid), (std::vector{STATE_LOBBY, STATE_OFFLINE}));
}
