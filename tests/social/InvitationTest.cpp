/*
 * Tests invitations to a friend's table, received and sent. BeCalled makes the friend call and
 * waits for the accept button; SitDown first puts the player at a table of their own, for the
 * tests in which one has to be left. Accepting leaves the old table before the new one is entered,
 * and the practice server is told to refuse either step to see where the player ends up. The last
 * test goes the other way and calls the friend to a private table.
 */
#include "practice/Company.h"
#include "protocol/buddy/Invite.h"
#include "protocol/game/RoomEntry.h"
#include "protocol/lobby/RoomEntry.h"
#include "social/SocialTest.h"
#include "table/InGameManager.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend;

namespace {
struct Invitations : SocialTest {
    static auto const& Tables() { return AcUserInfo::Instance()._enterRoomDic; }
    // Zero means that no table has been entered.
    static std::int64_t TableIndex() { return Tables().empty() ? 0 : Tables().front()->_netData_room->_roomIndex; }
    static bool IsAtTable() { return !InGameManager::Instance().IsLobbyShown(); }

    void BeCalled()
    {
        practice::CallFriends(*server, asha);
        ASSERT_TRUE(Until([this] { return Sees("_acceptButton"); }, 5));
        Run(0.3);
    }
    void SitDown()
    {
        Press("classic");
        ASSERT_TRUE(Until(IsAtTable, 5));
        Run(1);
        UIManager::Instance().AllCloseUI(); // the table's rules
        Run(0.5);
    }
    bool SitsWithAsha()
    {
        // The list can be empty while tables change, so that is checked before its first entry is
        // read.
        return Until([] { return IsAtTable() && !Tables().empty() && Tables().front()->SeatOf(asha); }, 5);
    }
};
}

TEST_F(Invitations, OnePressLeadsToAFriendsTable)
{
    BeCalled();
    EXPECT_EQ(Texts("_rectTransform", "_name"), Lines{FindFriend(asha)->_friendNickName});
    // Without a table of one's own there is nothing to leave, so no warning is shown.
    EXPECT_FALSE(Sees("_alret"));
    Press("_acceptButton");
    ASSERT_TRUE(SitsWithAsha());
    EXPECT_EQ(Tables().size(), 1u);
    EXPECT_FALSE(Sees("_acceptButton"));
}

TEST_F(Invitations, ARunningTableIsLeftFirst)
{
    SitDown();
    auto const before = TableIndex();
    BeCalled();
    EXPECT_TRUE(Sees("_alret"));
    Press("_acceptButton");
    ASSERT_TRUE(SitsWithAsha());
    // A different index shows that the player has really moved; the server must also count a
    // single place.
    EXPECT_NE(TableIndex(), before);
    EXPECT_EQ(server->tables.PlacesOf(Account()).size(), 1u);
    EXPECT_FALSE(IsLoading());
}

TEST_F(Invitations, WarnAsLongAsOneSitsAtATable)
{
    BeCalled();
    EXPECT_FALSE(Sees("_alret"));
    // The table is put into the client's list directly. The open invitation has to follow that
    // list both ways: the warning comes with the table and goes with it.
    auto const room = std::make_shared<AcNetData_RoomInfo>();
    room->_roomIndex = 77;
    AcUserInfo::Instance().AddEnterRoom(1, 0, room);
    Run(0.1);
    EXPECT_TRUE(Sees("_alret"));
    AcUserInfo::Instance().RemoveEnterRoom(77);
    Run(0.1);
    EXPECT_FALSE(Sees("_alret"));
}

TEST_F(Invitations, ATableThatCannotBeLeftStaysInSight)
{
    SitDown();
    auto const before = TableIndex();
    BeCalled();
    // The old table refuses to let the player go, so the friend's table is not entered and the old
    // one stays on the screen.
    server->Befall<game::AcNetData_CSReq_RoomLeave>({.result = eGameResult::RESULT_UNEXPECTED});
    Press("_acceptButton");
    ASSERT_TRUE(Until([this] { return !BoxText().empty(); }, 5));
    EXPECT_TRUE(IsAtTable());
    EXPECT_EQ(TableIndex(), before);
    EXPECT_TRUE(InGameManager::Instance().GetRoom(before));
    EXPECT_FALSE(IsLoading());
}

TEST_F(Invitations, ATableThatIsGoneLeadsToTheLobby)
{
    SitDown();
    BeCalled();
    // Here leaving succeeds and entering fails. The old table is already gone by then, so the
    // lobby is the one place left.
    server->Befall<lobby::AcNetData_CSReq_RoomEnter>({.result = eGameResult::RESULT_NOTEXIST});
    Press("_acceptButton");
    ASSERT_TRUE(Until([this] { return BoxText() == Sentence(21050); }, 5));
    EXPECT_FALSE(IsAtTable());
    EXPECT_TRUE(Tables().empty());
}

TEST_F(Invitations, EndByThemselvesAndMustBeToAKnownTable)
{
    BeCalled();
    // This wait is meant to fail: the invitation is still there after 18 seconds and must go
    // within the next three.
    EXPECT_FALSE(Until([this] { return !Sees("_acceptButton"); }, 18));
    EXPECT_TRUE(Until([this] { return !Sees("_acceptButton"); }, 3));

    buddy::AcNetData_SCNotify_FriendPrivateRoomInvite unknown;
    unknown._friendUserUId = asha;
    // The sender is a friend, so the unknown table number is what keeps this invitation from being
    // shown.
    unknown._gameRoomDataId = 99'999;
    server->Notify(Account(), unknown);
    Run(1);
    EXPECT_FALSE(Sees("_acceptButton"));
}

TEST_F(Invitations, AFriendComesWhenCalled)
{
    using enum eGameResult;
    Press("privateTable");
    ASSERT_TRUE(Until([] { return UIManager::Instance().IsActiveSelf(eGameUI::Private_UI); }, 3));
    Run(0.3);
    Press("_startButton");
    ASSERT_TRUE(Until(IsAtTable, 5));
    Run(1);
    UIManager::Instance().AllCloseUI();
    Run(0.5);
    Press("_inviteButton");
    ASSERT_TRUE(Until([this] { return Sees("_sendButton"); }, 5));
    Run(0.3);
    for (auto [result, sentence] :
        {std::pair{RESULT_FRIEND_NOTLOGIN, 22501}, std::pair{RESULT_FRIEND_ALREADYENTERPRIVATEROOM, 22880}}) {
        // Each refusal holds for one request, so the last press below goes through.
        server->Befall<buddy::AcNetData_CSReq_FriendPrivateRoomInvite>({.result = result, .times = 1});
        Press("_sendButton");
        ASSERT_TRUE(Until([&] { return BoxText() == Sentence(sentence); }, 5));
        // The countdown runs after a refusal too.
        EXPECT_TRUE(Sees("_sendTime"));
        PressBack();
        // The countdown starts at 00:03, so four seconds are enough for the send button to be
        // back.
        Run(4);
    }
    Press("_sendButton");
    ASSERT_TRUE(Until([this] { return Sees("_sendTime"); }, 5));
    EXPECT_EQ(TextOf("_sendTime"), "00:03");
    ASSERT_TRUE(SitsWithAsha());
    Run(0.1);
    EXPECT_FALSE(Sees("_sendButton")) << "she sits here now";
}
