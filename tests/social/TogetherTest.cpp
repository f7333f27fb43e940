/*
 * Plays friendship between two clients: the game itself and a scripted one, meera, who sends raw
 * requests to the same server. Lines, calls and states pass through that server and are then
 * checked in the game's windows or in what she received. The last test feeds PlayerDataManager
 * directly instead, to check how it keeps several chats apart.
 */
#include "net/PlayerDataManager.h"
#include "protocol/buddy/Friend.h"
#include "protocol/buddy/Invite.h"
#include "protocol/buddy/Talk.h"
#include "protocol/game/Talk.h"
#include "protocol/lobby/RoomEntry.h"
#include "social/SocialTest.h"
#include "table/InGameManager.h"
#include "ui/open/OpenChat.h"
#include "ui/open/OpenFriendInvite.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend;

namespace {
// Another player, with a client of her own.
struct Together : SocialTest {
    // The friendship is made on the server; the wait lets the client's own list catch up, since
    // the tests use what FindFriend returns without a check.
    Together() : meera(OtherClient("meera"))
    {
        practice::Befriend(*server, Account(), meera.uid);
        Until([this] { return FindFriend(meera.uid) != nullptr; }, 5);
    }

    // Needs an open chat window, see OpenChatWith.
    void Say(const std::string& text)
    {
        Press("_inputField");
        Type(text);
        PressKey(Key::Enter);
        Run(0.2);
    }
    // The key is a friend's id, or 0 for the chat at the table.
    void OpenChatWith(std::int64_t key)
    {
        UIManager::Instance().OpenUI(OpenChat{key});
        Run(0.5);
    }
    Lines Shown() const { return Texts("Chat_UI", "_chat"); }

    ScriptedClient& meera;
};
}

TEST_F(Together, FriendsSeeEachOtherComeAndGoAndWrite)
{
    EXPECT_NE(FindFriend(meera.uid)->_userState, eUserState::STATE_OFFLINE);
    buddy::AcNetData_CSReq_FriendTalk line;
    line._friendUserUId = AcUserInfo::User()._uId;
    line._talkStr = "shall we play?";
    EXPECT_EQ(meera.Ask<buddy::AcNetData_SCRes_FriendTalk>(line)._result, eGameResult::RESULT_OK);
    // Her line counts as unread because no chat is open yet.
    ASSERT_TRUE(Until([this] { return PlayerDataManager::Instance().UnreadCount(meera.uid) == 1; }, 5));
    OpenChatWith(meera.uid);
    Say("gladly");
    EXPECT_EQ(Shown(), (Lines{"shall we play?", "gladly"}));
    auto const heard = meera.All<buddy::AcNetData_SCNotify_FriendTalk>();
    // One line and not two: her own is not sent back to her.
    ASSERT_EQ(heard.size(), 1u);
    EXPECT_EQ(heard[0]._talkInfo._talkStr, "gladly");

    meera.Close();
    EXPECT_TRUE(Until([this] { return FindFriend(meera.uid)->_userState == eUserState::STATE_OFFLINE; }, 30));
}

// She opens a private table and calls; at it, both write.
TEST_F(Together, AFriendsCallLeadsToHerTable)
{
    lobby::AcNetData_CSReq_RoomPrivateCreate create;
    create._gameModeDataInfoId = 10101;
    create._gameRoomDataInfoId = 101;
    create._turnLimitSecond = 15;
    create._blindLimitCount = 4;
    auto const table = meera.Ask<lobby::AcNetData_SCRes_RoomPrivateCreate>(create);
    ASSERT_EQ(table._result, eGameResult::RESULT_OK);
    // The RoomTalk below is given just a text and no table, so the key from this answer is kept
    // with her client.
    meera.tableKey = table._game_server_session_key;
    buddy::AcNetData_CSReq_FriendPrivateRoomInvite call;
    call._friendUserUId = AcUserInfo::User()._uId;
    call._roomIndex = table._roomInfo->_roomIndex;
    call._gameRoomDataId = 101;
    ASSERT_EQ(meera.Ask<buddy::AcNetData_SCRes_FriendPrivateRoomInvite>(call)._result, eGameResult::RESULT_OK);
    ASSERT_TRUE(Until([this] { return Sees("_acceptButton"); }, 5));
    Run(0.3);
    Press("_acceptButton");
    ASSERT_TRUE(Until([] { return !InGameManager::Instance().IsLobbyShown(); }, 5));
    EXPECT_EQ(call._roomIndex, AcUserInfo::Instance()._enterRoomDic.front()->_netData_room->_roomIndex);
    // The same call again, now refused because the player already sits at that table.
    EXPECT_EQ(meera.Ask<buddy::AcNetData_SCRes_FriendPrivateRoomInvite>(call)._result,
        eGameResult::RESULT_FRIEND_ALREADYENTERPRIVATEROOM);

    OpenChatWith(0);
    Say("here I am");
    game::AcNetData_CSReq_RoomTalk line;
    line._talkStr = "welcome!";
    meera.Ask<game::AcNetData_SCRes_RoomTalk>(line);
    ASSERT_TRUE(Until([this] { return Shown().size() == 2; }, 5));
    EXPECT_EQ(Shown(), (Lines{"here I am", "welcome!"}));
}

TEST_F(Together, WhoSitsAtTheTableIsNotCalledThere)
{
    Press("classic");
    ASSERT_TRUE(Until([] { return !InGameManager::Instance().IsLobbyShown(); }, 5));
    auto const table = AcUserInfo::Instance()._enterRoomDic.front();
    auto const& room = *table->_netData_room;
    lobby::AcNetData_CSReq_RoomQuickEnter enter;
    enter._gameModeDataInfoId = 10101;
    enter._gameDataId = room._roomDataId;
    auto const hers = meera.Ask<lobby::AcNetData_SCRes_RoomQuickEnter>(enter);
    ASSERT_EQ(hers._roomInfo->_roomIndex, room._roomIndex);
    // Asks for the list anew, so that the state below is the server's present one. The invitation
    // then leaves meera out and offers asha alone.
    ReadFriends();
    EXPECT_EQ(FindFriend(meera.uid)->_userState, eUserState::STATE_INGAME);
    UIManager::Instance().OpenUI(OpenFriendInvite{room._roomIndex});
    Run(0.5);
    EXPECT_EQ(Texts("FriendInvite_UI", "_name"), Lines{FindFriend(asha)->_friendNickName});
}

// Lines from everywhere at once, while one of the chats is open.
TEST_F(Together, ManyChatsKeepTheirOwnLinesAndCounts)
{
    auto& chats = PlayerDataManager::Instance();
    std::map<std::int64_t, Lines> written;
    OpenChatWith(meera.uid);
    for (int line = 0; line < 40; ++line)
        for (std::int64_t const key : {std::int64_t{0}, std::int64_t{1}, meera.uid, asha}) {
            auto const text = std::to_string(key) + ": " + std::to_string(line);
            written[key].push_back(text);
            // The writer is asha in all four chats, so it is the key that decides where a line
            // belongs. The last argument is true for the tables' chats, 0 and 1.
            chats.AddChatInfo(key, ChatInfo{._userUId = asha, ._talkStr = text}, key < 3);
            if (line % 7 == 0)
                Run(0.05);
        }
    Run(0.1);
    EXPECT_EQ(Shown(), written[meera.uid]);
    for (std::int64_t const key : {std::int64_t{0}, std::int64_t{1}, asha})
        EXPECT_EQ(chats.UnreadCount(key), 40) << key;
    // 40 for each of the three closed chats; the open one adds none.
    EXPECT_EQ(chats.newChatCount, 120);

    ReopenGame();
    LogIn();
    // Asked through Instance() again, as chats was taken before the game was reopened. Of the 120,
    // asha's 40 remain, while the lines of chat 0 can still be read.
    EXPECT_EQ(PlayerDataManager::Instance().newChatCount, 40) << "nobody sits at the tables any more";
    OpenChatWith(0);
    EXPECT_EQ(Shown(), written[0]);
}
