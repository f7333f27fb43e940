/*
 * Runs the practice console's social commands and checks that their effects reach the client: its
 * friend list, requests, unread lines, postbox and invitation window. Type returns the command's
 * reply after one more second has run, so that notices from the server have arrived before a test
 * looks.
 */
#include "net/PlayerDataManager.h"
#include "practice/SocialCommands.h"
#include "social/SocialTest.h"
#include <sstream>

using namespace Brenvik::Dalmora;

namespace {
struct SocialConsole : SocialTest {
    std::string Type(const std::string& command)
    {
        std::istringstream words{command};
        auto const said = practice::RunSocialCommand(*server, words);
        Run(1);
        return said;
    }
    static auto const& State() { return AcUserInfo::Instance(); }
};
}

TEST_F(SocialConsole, BringsAboutWhatFriendsDo)
{
    EXPECT_EQ(Type("friend Meera"), "1 players");
    ASSERT_EQ(State()._friendList.back()->_friendNickName, "Meera");
    ReadFriends(); // the server knows her
    // Fetched after the friends have been read again, so the state checked below is the server's.
    auto const meera = State()._friendList.back();
    EXPECT_EQ(meera->_userState, eUserState::STATE_LOBBY);

    auto const requests = State()._friendRequestList.size();
    Type("ask Vikram");
    EXPECT_EQ(State()._friendRequestList.size(), requests + 1);
    Type("say Hello!");
    EXPECT_EQ(PlayerDataManager::Instance().UnreadCount(meera->_friendUserUId), 1);
    Type("post 6 2 5000 the team");
    EXPECT_EQ(State()._netData_postbox->_postList.back()->_senderName, "the team");
    Type("invite");
    EXPECT_TRUE(Sees("_acceptButton"));

    // A command without its argument throws, while an empty line is answered with a help text.
    EXPECT_THROW(Type("friend"), std::invalid_argument);
    EXPECT_NE(Type("").find("social referral"), std::string::npos);
}
