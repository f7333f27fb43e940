/*
 * Tests linking a guest's game with a social network account, and the links by which players
 * invite others. The network's answers are set in advance through nextResult, nextUserResult or
 * ask, and LinkFromLobby then presses through the dialog. A link takes several steps: the
 * network's login, its user, and the server's consent; a failure in one of them must leave the
 * guest where they were. The later tests cover the picture store, the code read from an invitation
 * link and the start of the link service.
 */
#include "engine/device/AppLinks.h"
#include "engine/device/SocialNetwork.h"
#include "net/FacebookManager.h"
#include "net/FireBaseManager.h"
#include "practice/Friendship.h"
#include "practice/People.h"
#include "protocol/lobby/Account.h"
#include "startup/LoginManager.h"
#include "support/GameTest.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend::lobby;
using enum eGameResult;
using Answer = SocialNetwork::Result;

namespace {
struct SocialLogin : GameTest {
    SocialNetwork& network = SocialNetwork::Instance();
    void LinkFromLobby()
    {
        Press("_facebookButton");
        Run(0.3);
        Press("_yesButton");
        Run(0.3);
    }
    // A space follows each id, also the last one, so two friends give "501 502 ".
    static std::string FriendIds()
    {
        std::string ids;
        for (auto& friend_ : AcUserInfo::Instance()._friendList)
            ids += friend_->_friendUserId + " ";
        return ids;
    }
};
}

TEST_F(SocialLogin, ThatLeadsNowhereLeavesTheGuestInTheGame)
{
    LogIn();
    auto const userId = AcUserInfo::User()._userId;
    // A case holds the network's answers to the login and to the question for the user, the
    // server's answer to the link, and the number of the expected message, where 0 means no
    // message box.
    struct {
        const char* name;
        Answer login, user;
        eGameResult link;
        int sentence;
    } const cases[] = {
        {"cancelled", Answer::Cancelled, Answer::Done, RESULT_OK, 0},
        {"failed", Answer::Failed, Answer::Done, RESULT_OK, 0},
        {"no user", Answer::Done, Answer::Failed, RESULT_OK, 0},
        {"refused", Answer::Done, Answer::Done, RESULT_FAIL, 22806},
    };
    for (auto& [name, login, user, link, sentence] : cases) {
        SCOPED_TRACE(name);
        network.nextResult = login;
        network.nextUserResult = user;
        if (link != RESULT_OK)
            server->Befall<AcNetData_CSReq_AccountLink>({.result = link, .times = 1});
        LinkFromLobby();
        Run(1);
        EXPECT_FALSE(IsLoading());
        EXPECT_EQ(BoxText(), sentence ? Sentence(sentence) : "");
        // Closes what the case has left open, so the next one starts from the lobby.
        UIManager::Instance().AllCloseUI();
        Run(0.3);
        EXPECT_EQ(AcUserInfo::User()._userId, userId);
        EXPECT_TRUE(Sees("_facebookButton"));
    }
}

TEST_F(SocialLogin, LeavesThePlayerTimeToDecide)
{
    // Answer alone is the network's result in these tests; SocialNetwork::Answer is the callback
    // that takes it. Keeping the callback leaves the question open until the test decides.
    SocialNetwork::Answer decide;
    network.ask = [&](auto, SocialNetwork::Answer answer) { decide = std::move(answer); };
    LogIn();
    LinkFromLobby();
    // A whole minute passes without an answer, and the game must go on waiting instead of giving
    // up.
    Run(60);
    EXPECT_TRUE(IsLoading());
    decide(Answer::Cancelled);
    // Checked without a Run in between: the loading screen goes as soon as the answer is given.
    EXPECT_FALSE(IsLoading());
    Run(1);
    EXPECT_TRUE(IsInLobby());
}

TEST_F(SocialLogin, LeadsToTheAccountThatTheUserHasAlready)
{
    // The network's user owns an account before the guest links, so the link must lead to that
    // account, whose name is then shown.
    server->accounts.Create(network.user.id, eAccountLinkType::TYPE_FACEBOOK, "Before");
    LogIn();
    LinkFromLobby();
    ASSERT_TRUE(Until([this] { return IsInLobby() && !Sees("_facebookButton"); }, 10));
    EXPECT_EQ(TextOf("_nickName"), "Before");
}

// Also through the logout within the link, and once more after one is no friend any more.
TEST_F(SocialLogin, MakesTheNetworksFriendsFriendsInTheGame)
{
    for (std::string const id : {"501", "502"}) {
        server->accounts.Create(id, eAccountLinkType::TYPE_FACEBOOK, id);
        network.friends.push_back({id, id});
    }
    // The first friend is listed twice but must become a friend once.
    network.friends.push_back(network.friends.front());
    // Three names with two spaces after the first; the game's user name is expected without any of
    // them.
    network.user.name = "Asha  Devi Rao";
    LogIn();
    LinkFromLobby();
    ASSERT_TRUE(Until([this] { return IsInLobby() && !Sees("_facebookButton"); }, 10));
    Run(1);
    EXPECT_EQ(FriendIds(), "501 502 ");
    EXPECT_EQ(FacebookManager::Instance().userName, "AshaDeviRao");
    // Asking again must not add the ids a second time, so the list still holds two.
    FacebookManager::Instance().GetFriendsPlayingThisGame();
    Run(0.1);
    EXPECT_EQ(AcUserInfo::Instance().friendsIdList.size(), 2u) << "each once";

    RestartClient();
    // Set on the instance there is after the restart. 501 is missing from the network's list now
    // and has to leave the friends in the game too.
    SocialNetwork::Instance().friends = {{"502", "502"}};
    // LogIn is not called here: the linked account gets into the lobby by itself.
    OpenGame();
    ASSERT_TRUE(Until([this] { return IsInLobby(); }, 10));
    Run(1);
    EXPECT_EQ(FriendIds(), "502 ");
}

TEST_F(SocialLogin, CanAskForTheRightToPost)
{
    int found = 0;
    FacebookManager::Instance().FaceBookLink({facade, [&] { ++found; }});
    Run(0.2);
    EXPECT_EQ(found, 1);
}

TEST_F(SocialLogin, KeepsThePicturesThatAreLookedAt)
{
    auto& manager = FacebookManager::Instance();
    auto const picture = [](int size) { return FacebookManager::FacebookImage{size, Sprite::Of(Picture{1, 1})}; };
    // Held until the end of the test, which makes this picture one that is still in use.
    auto const shown = picture(100);
    manager.AddFacebookImage("shown", shown);
    // A smaller picture does not replace a larger one: the size stays 100.
    manager.AddFacebookImage("shown", picture(50));
    EXPECT_EQ(manager.GetFacebookImage("shown")->size, 100);
    manager.AddFacebookImage("first", picture(100));
    manager.AddFacebookImage("asked for", picture(100));
    // With "shown", "first" and "asked for" these make 3 + 98 = 101 pictures, and "first" has to
    // go. "shown" is older but still held, and "asked for" is looked up in each round.
    for (int i = 0; i < 98; ++i) {
        manager.AddFacebookImage(std::to_string(i), picture(100));
        manager.GetFacebookImage("asked for");
    }
    EXPECT_TRUE(manager.GetFacebookImage("shown"));
    EXPECT_TRUE(manager.GetFacebookImage("asked for"));
    EXPECT_FALSE(manager.GetFacebookImage("first"));
}

TEST_F(SocialLogin, AnInvitationCountsForWhoeverShareditsLink)
{
    auto& inviter = server->accounts.Create("inviter", eAccountLinkType::TYPE_FACEBOOK, "");
    practice::MeetPeople(*server, inviter);
    // The code is read before the server stops; afterwards the inviter is looked up anew.
    auto const code = inviter.friends.invitation._inviteCode;
    StopServer();
    RestartClient();
    // The link is opened while no server runs, so the code has to wait in the client. The & and %
    // in the texts must not spoil the code within the link.
    AppLinks::Instance().Receive(FireBaseManager::InvitationLink(code, "Come & play?", "100% fun"));
    Run(1);
    EXPECT_EQ(AcUserInfo::Instance().recmmendFriend, code);
    EXPECT_TRUE(said.empty());
    StartServer();
    OpenGame();
    LogIn();
    Run(1);
    EXPECT_EQ(std::ranges::count(said, "log 10/3"), 1) << "the install is reported once there is a server";
    EXPECT_EQ(server->accounts.Find("inviter")->friends.invitation._inviteTotalCount, 1);
    // The code is cleared once it has been counted.
    EXPECT_TRUE(AcUserInfo::Instance().recmmendFriend.empty());
}

TEST_F(SocialLogin, ReadsTheCodeAloneFromALink)
{
    // The value ends at & or #. In a%20%26b%2 the first two escapes become a space and &, while
    // the incomplete %2 stays as it is. An empty value replaces the old code, but a link without
    // invitedby among its parameters leaves "before" untouched, also when the word stands in the
    // path.
    struct {
        const char *link, *code;
    } const cases[] = {
        {"https://a/b?invitedby=X1", "X1"},
        {"https://a/b?from=chat&invitedby=X2&n=3#top", "X2"},
        {"https://a/b?invitedby=a%20%26b%2", "a &b%2"},
        {"https://a/b?invitedby=", ""},
        {"https://a/b", "before"},
        {"https://a/b?code=X", "before"},
        {"https://a/invitedby=X", "before"},
    };
    for (auto& [link, code] : cases) {
        AcUserInfo::Instance().recmmendFriend = "before";
        AppLinks::Instance().Receive(link);
        EXPECT_EQ(AcUserInfo::Instance().recmmendFriend, code) << link;
    }
}

TEST_F(SocialLogin, LinksNeedAServiceThatCanBeMended)
{
    for (std::string const mended : {"Available", "Missing"}) {
        RestartClient();
        // Set before the first Run after the restart, so the service is found too old when the
        // game starts. Mending it then ends in one of the two states.
        AppLinks::Instance().status = "TooOld";
        AppLinks::Instance().statusOnceFixed = mended;
        Run(0.3);
        bool const isThere = mended == "Available";
        EXPECT_EQ(FireBaseManager::Instance().isInit, isThere);
        // The push token and the topic depend on the service as well, so without it the token is
        // empty and the topic is not joined.
        EXPECT_EQ(AcUserInfo::Instance()._pushToken, isThere ? "desktop" : "");
        EXPECT_EQ(AppLinks::Instance().topics.count("/topics/allmessage"), isThere);
        // A service that could not be mended leaves exactly one error.
        EXPECT_EQ(TakeErrors().size(), isThere ? 0u : 1u);
    }
}
