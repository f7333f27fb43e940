/*
 * Tries the lobby from login to logout: the balances in the top bar, the question before quitting,
 * linking an account, banners, sounds and news of opened stakes. Most tests log in, press buttons
 * and let game time run in measured pieces, then look at the screen or at the practice server.
 * Banners are set up on the server before the login. Listeners are added to the root before it
 * too, so that they hear what follows.
 */
#include "data/PlayerPrefsManager.h"
#include "engine/After.h"
#include "engine/device/Device.h"
#include "engine/device/SocialNetwork.h"
#include "engine/Scenes.h"
#include "engine/sound/Mixer.h"
#include "lobby/TopUI.h"
#include "net/SessionEvents.h"
#include "practice/PatchServer.h"
#include "protocol/lobby/RoomEntry.h"
#include "support/GameTest.h"
#include <thread>

using namespace Brenvik::Dalmora;

namespace {
struct Lobby : GameTest {
    void AddBanner(const std::string& text)
    {
        // Goes into the server's list, from which the client gets it, so this has to come before
        // LogIn.
        auto& banner = server->banners.emplace_back();
        banner._bannerType = eBannerType::TYPE_ENDPOPUP;
        banner._noticeStr = text;
    }
};
}

TEST_F(Lobby, CountsUpToNewBalances)
{
    LogIn();
    Run(1);
    AcUserInfo::User()._safeInfoList.front().SetChip(7'000);
    // The figure counts up over time; a second is enough for it to reach 7,000.
    Run(1);
    EXPECT_EQ(TextOf("_totalChip"), "7,000");

    auto& bar = TopUI::Instance();
    // The bar is off while the diamonds change, and no time runs after it is back on. So it must
    // show 3 at once.
    bar.Object().SetActive(false);
    AcUserInfo::User().SetDiamond(3);
    bar.Object().SetActive(true);
    EXPECT_EQ(TextOf("_dia"), "3") << "what has changed meanwhile is not counted";
}

TEST_F(Lobby, ShowsTheBalancesOverAWindowAtTheTableToo)
{
    LogIn();
    // Switches the lobby and the bar off, as they are at a table, so that only the announcement
    // can bring the balances back.
    application->Scene().Find("_outGame")->SetActive(false);
    TopUI::Instance().Object().SetActive(false);
    Run(0.1);
    ASSERT_FALSE(Sees("_totalChip"));
    Announce(TopBarWanted{true});
    Run(0.1);
    EXPECT_TRUE(Sees("_totalChip"));
}

TEST_F(Lobby, AsksBeforeItLetsThePlayerGo)
{
    LogIn();
    PressBack();
    Run(0.3);
    // The first press opens the question and this one closes it, so it takes a third to ask again.
    PressBack();
    Run(0.3);
    EXPECT_FALSE(Sees("_yesButton")) << "the back key closes the question too";
    PressBack();
    Run(0.3);
    Press("_yesButton");
    Run(0.1);
    EXPECT_TRUE(application->Quitting());
    EXPECT_FALSE(server->FindByAccount(*server->accounts.Find(Device::Instance().UniqueId())));
}

TEST_F(Lobby, QuitsInHalfASecondWhoeverAnswers)
{
    LogIn();
    // With no answer to wait for, the client must still be there after 0.4 seconds and quit by
    // 0.6.
    serverHangs = true;
    PressBack();
    Run(0.3);
    Press("_yesButton");
    Press("_yesButton");
    Run(0.4);
    EXPECT_FALSE(application->Quitting());
    Run(0.2);
    EXPECT_TRUE(application->Quitting());
    // The server now gets to what has piled up, and a second goodbye would show in `said`.
    serverHangs = false;
    Run(0.1);
    EXPECT_EQ(said, std::vector<std::string>{}) << "the server is told once, however often one presses";
}

TEST_F(Lobby, LogsOutToTheTitle)
{
    int told = 0;
    After<LoggedOut>().Add(&application->Root(), [&](auto&) { ++told; });
    LogIn();
    Press("_optionButton");
    Run(0.3);
    Press("_logOutbutton");
    Run(0.3);
    Press("_yesButton");
    // Allows a second for the way back to the title.
    ASSERT_TRUE(Until([] { return Scenes::Active() == "01.Title"; }, 1));
    EXPECT_EQ(told, 1);
    Run(0.5);
    EXPECT_TRUE(AcUserInfo::Instance().logOut);
    EXPECT_FALSE(AcUserInfo::Instance()._isLogin);
}

TEST_F(Lobby, LinksTheAccountFromWithin)
{
    LogIn();
    Press("_facebookButton");
    Run(0.3);
    EXPECT_EQ(TextOf("_noButton"), Sentence(30009)) << "there is no hurry";
    Press("_yesButton");
    // The client was in the lobby before too, so it is the missing button that shows the link was
    // made.
    ASSERT_TRUE(Until([this] { return IsInLobby() && !Sees("_facebookButton"); }, 10));
    EXPECT_EQ(TextOf("_nickName"), SocialNetwork::Instance().user.name);
    EXPECT_EQ(TextOf("_totalChip"), "51.00L") << "the same account, and the reward";
}

// Only pictures that really are some, and only from the web.
TEST_F(Lobby, ShowsTheBannersInTurn)
{
    std::filesystem::create_directory(dataFolder / "patch");
    PatchServer const pictures{dataFolder / "patch"};
    for (auto const name : {"a.png", "b.png"})
        WritePngFile(Picture{4, 4}, dataFolder / "patch" / name);
    AddBanner("<img>" + pictures.Address() + "a.png</img><http>https://teenpatti.example/a</http>");
    AddBanner("<img>" + pictures.Address() + "missing.png</img>");
    AddBanner("<img>file://" + (dataFolder / "patch/a.png").string() + "</img>");
    AddBanner("<img>" + pictures.Address() + "b.png</img>");
    AddBanner("no picture");
    LogIn();
    // Pictures come over a real connection, which needs real time, while the client moves on by
    // steps. That makes at least 0.4 real seconds and 2 game seconds.
    for (int i = 0; i < 200; ++i) {
        std::this_thread::sleep_for(std::chrono::milliseconds{2});
        application->Step(0.01);
    }

    // Two of the five banners have a usable picture, a.png and b.png, and they take turns with
    // each opening of the quit question. The second has no link, so nothing is opened; lastOpened
    // is cleared each time so that an old link can't pass for a new one.
    for (auto const link : {"https://teenpatti.example/a", "", "https://teenpatti.example/a"}) {
        Device::Instance().lastOpened.clear();
        PressBack();
        Run(0.3);
        Press("_eventButton");
        EXPECT_EQ(Device::Instance().lastOpened, link);
        PressBack();
        Run(0.3);
    }
}

// Those for points are nothing for a chip table.
TEST_F(Lobby, AnswersEachPressWithASoundAndCountsIt)
{
    std::vector<eButtonType> counted;
    After<CountedPress>().Add(&application->Root(), [&](auto& press) { counted.push_back(press.button); });
    LogIn();
    for (auto const button : {"variations", "privateTable", "points", "ladder", "_shopButton"}) {
        // Lets earlier sounds fade, or the check after the press could hear one of those.
        Run(3);
        EXPECT_FALSE(Mixer::Instance().IsPlaying());
        Press(button);
        EXPECT_TRUE(Mixer::Instance().IsPlaying()) << button;
        Run(2);
        UIManager::Instance().AllCloseUI();
    }
    // Each of the five buttons makes a sound, but just two are counted, in the order they were
    // pressed.
    EXPECT_EQ(counted, (std::vector{eButtonType::TYPE_VARIATION, eButtonType::TYPE_SHOP}));
}

TEST_F(Lobby, TellsWhichStakesHaveOpened)
{
    LogIn();
    auto const open = [this](int stakes) {
        protocol::frontend::lobby::AcNetData_SCNotify_ChannelGameRoomOpen notice;
        notice._channelRoomDataIdList = {stakes};
        server->NotifyAll(notice);
        Run(1.5);
    };
    open(303);
    EXPECT_NE(TextOf("points/_message").find("100SQP"), std::string::npos) << TextOf("points/_message");
    Press("classic");
    ASSERT_TRUE(Until([] { return UIManager::Instance().IsActiveSelf(eGameUI::InGame_UI); }, 5));
    Run(1);
    auto const isInvited = [this] {
        // The invitation is told by its size: it counts as shown once it has grown to nearly full
        // scale.
        return application->Scene().Find("_bootOpenCloseButton")->Parent()->scale.x > 0.9f;
    };
    // At the classic table, stakes 301 must bring no invitation, while 101 must.
    open(301);
    EXPECT_FALSE(isInvited());
    open(101);
    EXPECT_TRUE(isInvited());
}
