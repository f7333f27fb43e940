/*
 * Puts a player at two tables, lets a friend call from a third and checks what is left once the
 * call is accepted. SetUp enters both tables, makes the friendship, has the friend call and waits
 * for the accept button, so a test starts with the press. The tests then compare the client's
 * table list, the server's places and the two-table view.
 */
#include "data/PlayerPrefsManager.h"
#include "devtools/GalleryPage.h"
#include "multi_table/TwoTables.h"
#include "net/FriendRequests.h"
#include "practice/Company.h"
#include "practice/Friendship.h"
#include "practice/People.h"
#include "protocol/game/RoomEntry.h"
#include "table/InGameManager.h"
#include "table/Player.h"

using namespace Brenvik::Dalmora;

namespace {
struct CalledFromTwoTables : TwoTables {
    practice::Account& Account() { return *server->accounts.Find(AcUserInfo::User()._userId); }
    static auto const& Tables() { return AcUserInfo::Instance()._enterRoomDic; }

    void SetUp() override
    {
        PrepareGallery();
        OpenTwoTables();
        Enter(0);
        Enter(1);
        practice::Befriend(*server, Account(), practice::FirstFriendly);
        // The call goes out once the client itself lists the friend, not merely the server.
        ASSERT_TRUE(Until([] { return FindFriend(practice::FirstFriendly) != nullptr; }, 5));
        practice::CallFriends(*server, practice::FirstFriendly);
        ASSERT_TRUE(Until([this] { return Sees("_acceptButton"); }, 5));
        Run(0.3);
    }
    bool SitsWithFriend() // in the full view
    {
        return Until(
            [] {
                // A slot without a room counts as not seated yet, so the wait goes on while the
                // tables change.
                auto const slot = UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI);
                return slot->room && slot->room->roomInfo->SeatOf(practice::FirstFriendly);
            },
            5);
    }
};
}

TEST_F(CalledFromTwoTables, BothAreLeft)
{
    Press("_acceptButton");
    ASSERT_TRUE(SitsWithFriend());
    // Client and server have to agree: the friend's table is the single one left on both sides.
    EXPECT_EQ(Tables().size(), 1u);
    EXPECT_EQ(server->tables.PlacesOf(Account()).size(), 1u);
    EXPECT_FALSE(PlayerPrefsManager::Instance().isPlayMulti);
    EXPECT_FALSE(UIManager::Instance().IsActiveSelf(eGameUI::MultiBigRoom_UI));
}

// The second is asked first.
TEST_F(CalledFromTwoTables, OneThatCannotBeLeftIsShownBesideTheNewOne)
{
    // Read before the press, since the slots may hold other rooms afterwards.
    auto const second = Slot(1).room->roomInfo->_netData_room->_roomIndex;
    // With times = 1 the first request to leave is refused and the next goes through, so the
    // refused table and the friend's make two.
    server->Befall<protocol::frontend::game::AcNetData_CSReq_RoomLeave>(
        {.result = eGameResult::RESULT_UNEXPECTED, .times = 1});
    Press("_acceptButton");
    ASSERT_TRUE(SitsWithFriend());
    EXPECT_EQ(Tables().size(), 2u);
    EXPECT_TRUE(InGameManager::Instance().GetRoom(second));
    EXPECT_TRUE(PlayerPrefsManager::Instance().isPlayMulti);
    Run(0.5);
    EXPECT_TRUE(Sees("_multiPanel"));
}
