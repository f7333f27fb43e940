/*
 * Covers the news a player gets unasked: how its text is taken apart, the line that runs across
 * the screen, the board that opens with the lobby, and word of friends who log in. Notices for the
 * board are put on the server before the login, while running lines are sent to clients already
 * there. The timed tests rely on a queue in which one message waits for the one before it.
 */
#include "engine/controls/FlatScene.h"
#include "engine/device/Device.h"
#include "lobby/notices/NoticeParts.h"
#include "net/PlayerDataManager.h"
#include "protocol/buddy/Friend.h"
#include "protocol/lobby/Account.h"
#include "support/GameTest.h"
#include <ranges>

using namespace Brenvik::Dalmora;

TEST(NoticeText, IsReadPartByPart)
{
    // Text outside the tags is dropped, and so are a picture whose tag isn't closed and closing
    // tags that open nothing. A picture inside a message counts twice: "A<img>U</img>B" is read as
    // the words AUB and then as picture U. Messages A and B both come before the picture between
    // them, but a picture ahead of the first message stays ahead.
    struct {
        const char* notice;
        std::vector<std::string> parts; // a picture begins with "!"
    } const cases[] = {
        {"<img>U</img><msg>hello</msg>", {"!U", "hello"}},
        {"<msg>hello</msg><img>U</img>", {"hello", "!U"}},
        {"<msg>A</msg><img>U</img><msg>B</msg>", {"A", "B", "!U"}},
        {"<msg>A<img>U</img>B</msg>", {"AUB", "!U"}},
        {"words <msg>A</msg> and more", {"A"}},
        {"<img>U<msg>A</msg>", {"A"}},
        {"</img><img>U</img></msg><msg>A</msg>", {"!U", "A"}},
        {"<img>U</img><img>V</img>", {"!U", "!V"}},
        {"<http>https://a.example</http>", {}},
        {"", {}},
    };
    for (auto& [notice, parts] : cases) {
        std::vector<std::string> read;
        // The mark lets one list of strings check kind, text and order together.
        for (auto& part : ParseMessage(notice))
            read.push_back((part.image ? "!" : "") + part.message);
        EXPECT_EQ(read, parts) << notice;
    }
}

namespace {
struct Notices : GameTest {
    void Announce_(const std::string& text)
    {
        // Takes the way through the server to everyone logged in, so time has to run before it
        // shows.
        protocol::frontend::lobby::AcNetData_SCNotify_BBSNoticeInfo notice;
        notice._noticeStr = text;
        server->NotifyAll(notice);
    }
    void AddNotice(std::int64_t id, const std::string& text)
    {
        auto& notice = server->notices.emplace_back();
        notice._uId = id;
        notice._noticeStr = text;
    }
};
}

TEST_F(Notices, RunAcrossTheScreenOneAfterTheOther)
{
    LogIn();
    Announce_("one");
    Announce_("two");
    Run(0.5);
    EXPECT_EQ(TextOf("_message"), "one");
    // The label can be hidden between two lines, so its text is read only while it is seen.
    ASSERT_TRUE(Until([this] { return Sees("_message") && TextOf("_message") == "two"; }, 30));
    Announce_("three"); // comes as another one goes
    ASSERT_TRUE(Until([this] { return Sees("_message") && TextOf("_message") == "three"; }, 30));
}

TEST_F(Notices, RunAboveEveryWindow)
{
    LogIn();
    for (auto const window : {eGameUI::Mission_UI, eGameUI::Option_UI})
        UIManager::Instance().OpenUI(window);
    Announce_("The servers close at noon.");
    Run(0.5);
    FlatScene const shown{application->Root()};
    auto const isOf = [](const char* name) {
        return [name](auto& item) { return item.part->Object().IsWithin(*Application::Current().Scene().Find(name)); };
    };
    // Turns the list round, so what is drawn last is met first. The one found earlier therefore
    // lies above the other.
    auto const upwards = shown.Items() | std::views::reverse;
    EXPECT_LT(std::ranges::find_if(upwards, isOf("_message")), std::ranges::find_if(upwards, isOf("Option_UI")));
}

TEST_F(Notices, OpenWithTheLobbyAndCanBePutAwayUntilTomorrow)
{
    // The first notice has a proper web link. The second has stray tags, a picture from a local
    // file and a script for a link, so it must show without the event button.
    AddNotice(1, "<msg>first</msg><http>https://teenpatti.example/news</http>");
    AddNotice(2, "</msg>broken<img>file:///etc/passwd</img><http>javascript:1</http>");
    AcceptTerms();
    Press("_loginButton");
    // There is no window manager until the lobby is loaded, so that is asked first.
    ASSERT_TRUE(
        Until([] { return UIManager::HasInstance() && UIManager::Instance().IsActiveSelf(eGameUI::NoticeBoard_UI); }));
    Run(0.3);
    Press("_goEventButton");
    EXPECT_EQ(Device::Instance().lastOpened, "https://teenpatti.example/news");
    // Pressed for the first notice alone; the second is just closed.
    Press("_today");
    Press("_closeButton");
    Run(0.3);
    EXPECT_TRUE(UIManager::Instance().IsActiveSelf(eGameUI::NoticeBoard_UI)) << "there is another one";
    EXPECT_FALSE(Sees("_goEventButton"));
    Press("_closeButton");
    Run(0.5);
    EXPECT_FALSE(UIManager::Instance().IsActiveSelf(eGameUI::NoticeBoard_UI));

    // Puts back both notices as a new login would bring them. Init then takes out the one put away
    // for today, and the second stays although it was closed.
    AcUserInfo::Instance()._noticeBoardList = server->notices;
    PlayerDataManager::Instance().Init();
    ASSERT_EQ(AcUserInfo::Instance()._noticeBoardList.size(), 1u);
    EXPECT_EQ(AcUserInfo::Instance()._noticeBoardList.front()._uId, 2);
}

TEST_F(Notices, SellGoodsAndGoOnWithTheNextOne)
{
    AddNotice(1, "<msg>chips</msg><shop>101</shop>");
    // Nothing is sold under 999999, so this notice must show no button to buy.
    AddNotice(2, "<msg>news</msg><shop>999999</shop>");
    AcceptTerms();
    Press("_loginButton");
    ASSERT_TRUE(Until([this] { return Sees("NoticeBoard_UI/_buyButton"); }));
    Run(0.5);
    // Buying takes the press on the price and two boxes answered with yes. No press closes the
    // board, so it has to go on to the next notice by itself.
    for (auto const button : {"NoticeBoard_UI/_needItem", "_yesButton", "_yesButton"}) {
        Press(button);
        Run(0.5);
    }
    EXPECT_EQ(AcUserInfo::User().Diamond(), 490);
    EXPECT_EQ(TextOf("NoticeBoard_UI/_noticeMessage"), "news");
    EXPECT_FALSE(Sees("NoticeBoard_UI/_buyButton"));
}

TEST_F(Notices, TellWhichFriendsHaveLoggedIn)
{
    LogIn();
    auto& friends = AcUserInfo::Instance()._friendList;
    // Without the friends from the login, the ids drawn from the list's size are 1, 2 and 3.
    friends.clear();
    for (auto const name : {"Asha", "Ravi", "Mira"}) {
        auto const& one = friends.emplace_back(std::make_shared<AcNetData_FriendInfo>());
        one->_friendUserUId = static_cast<std::int64_t>(friends.size());
        one->_friendNickName = name;
        one->_userState = eUserState::STATE_LOBBY;
    }
    for (int id : {1, 2, 3}) {
        protocol::frontend::buddy::AcNetData_SCNotify_FriendLogin login;
        login._friendUserUId = id;
        login._userState = eUserState::STATE_LOBBY;
        Announce(login);
    }
    // This is the friend with id 2, Ravi, whose login was announced already. The state is looked
    // at when his turn comes, so he is passed over.
    friends[1]->_userState = eUserState::STATE_OFFLINE; // and is gone again
    // A name stays for about five seconds: Asha is there at 4.9 and gone at 5.2, and Mira is up by
    // 5.7.
    Run(4.9);
    EXPECT_EQ(TextOf("_friendName"), "Asha");
    Run(0.3);
    EXPECT_FALSE(Sees("_friendName"));
    Run(0.5);
    EXPECT_EQ(TextOf("_friendName"), "Mira");
    Run(5);
    EXPECT_FALSE(Sees("_friendName"));
}
