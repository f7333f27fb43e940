/*
 * Tests the chat window against the practice server: sending, refused and lost lines, unread
 * counts and the chats of tables. A chat is addressed by a key, which is a friend's user id or the
 * order number of a table. Hear puts a line straight into PlayerDataManager and Logged reads it
 * back from there, while Shown reads the texts in the window. Comparing Shown with Logged
 * therefore tells whether the window follows the data. The window catches up in a later frame,
 * which is why a short Run comes before most looks at it.
 */
#include "engine/controls/InputField.h"
#include "net/PlayerDataManager.h"
#include "protocol/buddy/Talk.h"
#include "social/SocialTest.h"
#include "table/BaseGameSlot.h"
#include "table/InGameManager.h"
#include "ui/open/OpenChat.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend;

namespace {
// The friend answers what is written.
struct Chat : SocialTest {
    void Open(std::int64_t key)
    {
        UIManager::Instance().OpenUI(OpenChat{key});
        Run(0.5);
    }
    void Write(const std::string& text)
    {
        Press("_inputField");
        Type(text);
    }
    static PlayerDataManager& Data() { return PlayerDataManager::Instance(); }
    static void Hear(std::int64_t key, const std::string& text)
    {
        // The last argument is true for the keys 0 to 2, which address tables here, and false for
        // friends, who are addressed by user id.
        Data().AddChatInfo(key, ChatInfo{._userUId = asha, ._nickName = "Asha", ._talkStr = text}, key < 3);
    }
    static std::vector<std::string> Logged(std::int64_t key)
    {
        std::vector<std::string> lines;
        // A chat that has no log yet gives the same empty list as one whose log is empty.
        if (auto const chat = Data().GetFriendChatList(key))
            for (auto& line : chat->_chatInfoList)
                lines.push_back(line._talkStr);
        return lines;
    }
    Lines Shown() const { return Texts("Chat_UI", "_chat"); }
    std::string Field() const { return application->Root().Find("_inputField")->Get<InputField>()->GetText(); }
    // Puts a table into the client's list without asking the server. Order 0 gets room index 100
    // and order 1 gets 101, the number by which it is removed later.
    static void Enter(int order)
    {
        auto const room = std::make_shared<AcNetData_RoomInfo>();
        room->_roomIndex = 100 + order;
        AcUserInfo::Instance().AddEnterRoom(1, order, room);
    }
};
}

TEST_F(Chat, OnlyEnterSends)
{
    Open(asha);
    Write("half a li");
    // Neither leaving the field by a press elsewhere nor closing the window may send the
    // half-written line.
    Press("talk"); // elsewhere
    EXPECT_EQ(Logged(asha), Lines{});
    PressBack();
    Run(0.5);
    EXPECT_EQ(Logged(asha), Lines{});

    Open(asha);
    Write("hello");
    PressKey(Key::Enter);
    Run(0.1);
    // After 0.1 seconds the player's own line stands alone; the friend's answer comes later and
    // makes it two.
    EXPECT_EQ(Shown(), Lines{"hello"});
    ASSERT_TRUE(Until([this] { return Shown().size() == 2; }, 5)) << "she answers";
    EXPECT_EQ(Shown(), Logged(asha));
    EXPECT_EQ(Data().newChatCount, 0) << "all of it has been seen";
}

TEST_F(Chat, ShowsTheLogWhateverBecomesOfIt)
{
    Open(asha);
    Hear(asha, "one");
    Hear(asha, "two");
    Run(0.1);
    EXPECT_EQ(Shown(), (Lines{"one", "two"})) << "both of one frame";
    for (int line = 0; line < 60; ++line)
        Hear(asha, std::to_string(line));
    Run(0.1);
    // 2 + 60 = 62 lines have been heard by now, but the window and the log both stop at 50.
    EXPECT_EQ(Shown().size(), 50u);
    EXPECT_EQ(Shown(), Logged(asha));

    PressBack();
    Run(0.5);
    Hear(asha, "while it is closed");
    Run(0.1);
    // A line that arrives while the window is closed counts as unread until that chat is opened.
    EXPECT_EQ(Data().newChatCount, 1);
    Open(asha);
    EXPECT_EQ(Shown(), Logged(asha));
    EXPECT_EQ(Data().newChatCount, 0);
}

TEST_F(Chat, AfterALineOneTypesOn)
{
    Open(asha);
    Write("hello");
    PressKey(Key::Enter);
    Run(0.1);
    // The field is not pressed again, so it must still have the keyboard after the first line was
    // sent.
    Type("again");
    PressKey(Key::Enter);
    Run(0.1);
    EXPECT_EQ(Logged(asha), (Lines{"hello", "again"}));
}

// Nobody knows whether they have arrived, so only the player sends them again.
TEST_F(Chat, LinesCutOffWithTheLinkWaitInTheFieldOfTheirChat)
{
    auto const mira = server->accounts.Create("mira", eAccountLinkType::TYPE_FACEBOOK, "Mira").user._uId;
    server->friendsHere.insert(mira);
    practice::Befriend(*server, Account(), mira);
    ASSERT_TRUE(Until([&] { return FindFriend(mira) != nullptr; }, 5));
    Open(mira);
    // Both answers are held back for 30 seconds, so the link breaks while neither line has been
    // confirmed.
    server->Befall<buddy::AcNetData_CSReq_FriendTalk>({.delay = 30, .times = 2});
    Write("are you");
    PressKey(Key::Enter);
    Type("there?");
    PressKey(Key::Enter);
    Run(0.1);
    EXPECT_EQ(Logged(mira), (Lines{"are you", "there?"}));
    facade->DisconnectServer("bye");
    Run(0.1);
    ASSERT_TRUE(Until([&] { return IsInLobby() && AcUserInfo::Instance()._isLogin && FindFriend(mira); }));
    // Unconfirmed lines leave the log without a message box; they reappear in the input field
    // instead.
    EXPECT_EQ(Logged(mira), Lines{});
    EXPECT_EQ(BoxText(), "");

    // Another chat is opened first, to show that the saved text belongs to Mira's chat and does
    // not turn up elsewhere.
    Open(0);
    EXPECT_EQ(Field(), "");
    Open(mira);
    // The two lost lines, "are you" and "there?", come back as one text joined by a space.
    EXPECT_EQ(Field(), "are you there?");
    Press("_inputField");
    PressKey(Key::Enter);
    Run(0.1);
    EXPECT_EQ(Logged(mira), Lines{"are you there?"});
    PressBack();
    Run(0.5);
    Open(mira);
    EXPECT_EQ(Field(), "") << "it has been sent";
}

TEST_F(Chat, ARefusedLineIsTakenBackAndThePlayerToldWhy)
{
    Open(asha);
    server->Befall<buddy::AcNetData_CSReq_FriendTalk>({.result = eGameResult::RESULT_FRIEND_NOTLOGIN});
    Write("are you there?");
    PressKey(Key::Enter);
    ASSERT_TRUE(Until([this] { return !BoxText().empty(); }, 5));
    EXPECT_EQ(BoxText(), Sentence(22501));
    EXPECT_EQ(Logged(asha), Lines{});
    EXPECT_EQ(Shown(), Lines{});
    // A refused line moves from the log back into the field, so the player can send it again
    // without typing it anew.
    EXPECT_EQ(Field(), "are you there?");
    PressBack();
    Run(0.5);

    // The delay of one second leaves time to type before the refusal arrives. Enter sends the text
    // that was put back above, and the new text must not be overwritten when that line is refused
    // too.
    server->Befall<buddy::AcNetData_CSReq_FriendTalk>({.result = eGameResult::RESULT_FRIEND_NOTLOGIN, .delay = 1});
    Press("_inputField");
    PressKey(Key::Enter);
    Type("something new");
    ASSERT_TRUE(Until([this] { return !BoxText().empty(); }, 5));
    EXPECT_EQ(Field(), "something new");
}

TEST_F(Chat, ATableIsHeardOnlyByWhoSitsThere)
{
    // Key 0 is the first table. As none has been entered, a notice takes the place of the input
    // field.
    Open(0);
    EXPECT_FALSE(Sees("_inputField"));
    EXPECT_TRUE(Sees("_noTable"));
    PressBack();
    Run(0.5);

    Press("classic");
    ASSERT_TRUE(Until([] { return !InGameManager::Instance().IsLobbyShown(); }, 5));
    Run(1);
    UIManager::Instance().AllCloseUI(); // the table's rules
    Run(0.5);
    Press("_chatButton/_button");
    Run(0.5);
    Write("good luck, asshole");
    PressKey(Key::Enter);
    Run(0.5);
    ASSERT_EQ(Shown().size(), 1u);
    // The shown line is compared with the log, not with the words as they were typed.
    EXPECT_EQ(Shown(), Logged(0));
    EXPECT_EQ(BoxText(), "");

    auto const& room = *UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI)->room;
    // Standing up does not leave the table, yet it is enough to take the input field away.
    room.StandUp();
    ASSERT_TRUE(Until([&] { return !room.AttendMe; }));
    Run(0.1);
    EXPECT_FALSE(Sees("_inputField"));
    EXPECT_TRUE(Sees("_noTable"));
}

TEST_F(Chat, ASilentLoginLeavesNoTable)
{
    // HasInstance is asked before Instance, so the check can also be made while there is no
    // manager.
    auto const isAtTable = [] {
        return AcUserInfo::Instance()._isLogin && InGameManager::HasInstance()
            && !InGameManager::Instance().IsLobbyShown() && !AcUserInfo::Instance()._enterRoomDic.empty();
    };
    Press("classic");
    ASSERT_TRUE(Until(isAtTable, 5));
    Run(1);
    Hear(0, "unread");
    facade->DisconnectServer("bye");
    Run(0.1);
    // Being away from the table has to be seen first, or the next wait could succeed on the state
    // from before the cut.
    ASSERT_FALSE(isAtTable());
    ASSERT_TRUE(Until(isAtTable));
    Run(1);
    // The unread line is still counted after the login, so the chat of the table was kept.
    EXPECT_EQ(Data().newChatCount, 1);
}

TEST_F(Chat, GoesBackToTheTableWithoutItsFriend)
{
    Open(asha);
    Hear(asha, "bye");
    Run(0.1);
    ASSERT_TRUE(Sees("_chatPictureSlot"));
    // Ending the friendship while the chat is open switches the window to the table's chat, which
    // has no lines here.
    practice::Part(*server, Account(), Account().friends.friends.front()->_uId);
    ASSERT_TRUE(Until([this] { return Sees("_roomChatSlot"); }, 5));
    EXPECT_EQ(Shown(), Lines{});
}

TEST_F(Chat, TheLobbyLeadsToTheNewestUnreadLine)
{
    auto const meera = practice::FirstFriendly + 1;
    practice::Befriend(*server, Account(), meera);
    ASSERT_TRUE(Until([&] { return FindFriend(meera) != nullptr; }, 5));
    Hear(meera, "first");
    Hear(asha, "then");
    Run(0.1);
    EXPECT_EQ(TextOf("chat/_countValue"), "2");
    // The friend heard last comes first. Reading "then" leaves "first" as the newest unread line;
    // with that read as well, the button falls back to the newest line of all, "then".
    for (std::string const line : {"then", "first", "then"}) { // the newest one again, once all has been read
        Press("chat/_button");
        Run(0.5);
        EXPECT_EQ(Shown(), Lines{line});
        PressBack();
        Run(0.5);
    }
    EXPECT_FALSE(Sees("chat/_countValue"));
    // Without friends, and with no table entered, there is no chat left to lead to, so the button
    // goes as well.
    AcUserInfo::Instance()._friendList.clear();
    Data().CheckFriends();
    Run(0.1);
    EXPECT_FALSE(Sees("chat/_button"));
}

TEST_F(Chat, EachTableHasOneAndWhatWaitsThereEndsWithIt)
{
    Open(0);
    EXPECT_EQ(Texts("Chat_UI", "_roomName"), Lines{});
    for (int const order : {0, 1})
        Enter(order);
    Hear(0, "a");
    // Table 1 gets 120 lines while table 0 is open. Its badge reads 99, and the open table shows
    // no badge.
    for (int line = 0; line < 120; ++line)
        Hear(1, "b");
    Run(0.1);
    EXPECT_EQ(Texts("Chat_UI", "_roomName"), (Lines{Sentence(90008), Sentence(90001)}));
    EXPECT_EQ(Texts("Chat_UI", "_toggleCountText"), Lines{"99"}) << "the other one is open";
    // 101 is the table of order 1. Its unread lines go with it, and a single table needs no names
    // to choose from.
    AcUserInfo::Instance().RemoveEnterRoom(101);
    Run(0.1);
    EXPECT_EQ(Texts("Chat_UI", "_roomName"), Lines{});
    EXPECT_EQ(Data().newChatCount, 0);
}
