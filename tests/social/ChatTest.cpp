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
        Data().AddChatInfo(key, ChatInfo{._userUId = asha, ._nickName = "Asha", ._talkStr = text}, key < 3);
    }
    static std::vector<std::string> Logged(std::int64_t key)
    {
        std::vector<std::string> lines;
        if (auto const chat = Data().GetFriendChatList(key))
            for (auto& line : chat->_chatInfoList)
                lines.push_back(line._talkStr);
        return lines;
    }
    Lines Shown() const { return Texts("Chat_UI", "_chat"); }
};
}

TEST_F(Chat, OnlyEnterSends)
{
    Open(asha);
    Write("half a li");
    Press("talk"); // elsewhere
    EXPECT_EQ(Logged(asha), Lines{});
    PressBack();
    Run(0.5);
    EXPECT_EQ(Logged(asha), Lines{});

    Open(asha);
    Write("hello");
    PressKey(Key::Enter);
    Run(0.1);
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
    EXPECT_EQ(Shown().size(), 50u);
    EXPECT_EQ(Shown(), Logged(asha));

    PressBack();
    Run(0.5);
    Hear(asha, "while it is closed");
    Run(0.1);
    EXPECT_EQ(Data().newChatCount, 1);
    Open(asha);
    EXPECT_EQ(Shown(), Logged(asha));
    EXPECT_EQ(Data().newChatCount, 0);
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
}

TEST_F(Chat, ATableIsHeardOnlyByWhoSitsThere)
{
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
    EXPECT_EQ(Shown(), Logged(0));
    EXPECT_EQ(BoxText(), "");

    auto const& room = *UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI)->room;
    room.StandUp();
    ASSERT_TRUE(Until([&] { return !room.AttendMe; }));
    Run(0.1);
    EXPECT_FALSE(Sees("_inputField"));
    EXPECT_TRUE(Sees("_noTable"));
}

TEST_F(Chat, GoesBackToTheTableWithoutItsFriend)
{
    Open(asha);
    Hear(asha, "bye");
    Run(0.1);
    ASSERT_TRUE(Sees("_chatPictureSlot"));
    practice::Part(*server, Account(), Account().friends.friends.front()->_uId);
    ASSERT_TRUE(Until([this] { return Sees("_roomChatSlot"); }, 5));
    EXPECT_EQ(Shown(), Lines{});
}

TEST_F(Chat, CountsWhatWaitsInEachChat)
{
    Hear(1, "a");
    for (int line = 0; line < 120; ++line)
        Hear(2, "b");
    Open(0);
    EXPECT_EQ(Texts("Chat_UI", "_toggleCountText"), (Lines{"1", "99"}));
}
