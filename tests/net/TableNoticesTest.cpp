/*
 * Sends notices from the server to the logged-in client and checks what they change in the
 * client's picture of a table, its user and its chats. Receive() does the sending and listens
 * through After<Notice>, so its result tells whether the notice got as far as the listeners.
 * Notices that name an unknown table, seat or speaker, or a blocked one, must stop before that.
 * SetUp() builds the table directly in AcUserInfo, without asking the server for a room.
 */
#include "engine/After.h"
#include "net/PlayerDataManager.h"
#include "protocol/game/Account.h"
#include "protocol/game/Hand.h"
#include "protocol/game/RoomEntry.h"
#include "protocol/game/RoomState.h"
#include "protocol/game/Seat.h"
#include "protocol/game/Talk.h"
#include "support/SessionTest.h"

using namespace protocol::frontend::game;

namespace {
// The user at seat 2 of the table 7, among four others.
struct TableNotices : SessionTest {
    static constexpr int own = 2;

    void SetUp() override
    {
        // The login has to come first, since the seat below takes its id from the user that is
        // logged in.
        ASSERT_EQ(Login(), eGameResult::RESULT_OK);
        auto room = std::make_shared<AcNetData_RoomInfo>();
        room->_roomIndex = 7;
        room->_state = eRoomState::STATE_GAMEPLAY;
        room->_turnLimitSecond = 15;
        for (std::uint8_t number = 0; number < 5; ++number) {
            auto& seat = *room->_slotList.emplace_back(std::make_shared<AcNetData_RoomSlotInfo>());
            seat._number = number;
            seat._state = eRoomSlotState::STATE_GAMEPLAY;
            // The other seats get the ids 100, 101, 103 and 104. Tests that name a user by id rely
            // on this: 101 is the player at seat 1.
            seat._userInfo._uId = number == own ? AcUserInfo::User()._uId : 100 + number;
            seat._userInfo._nickName = "player " + std::to_string(number);
        }
        AcUserInfo::Instance().AddEnterRoom(1, 1, room);
        table = AcUserInfo::Instance().GetEnterRoom(7);
    }

    template <class Notice>
    static Notice Of(std::int64_t roomIndex, auto fill)
    {
        Notice notice;
        notice._roomIndex = roomIndex;
        // Runs after the room index is set and fills in only what is special to this kind of
        // notice.
        fill(notice);
        return notice;
    }
    // Whether it was heard.
    template <class Notice>
    bool Receive(Notice notice)
    {
        bool isHeard = false;
        After<Notice>().Add(facade, [&](auto&) { isHeard = true; });
        server->FindByAccount(*server->accounts.Find("guest"))->Notify(notice);
        // A fixed time is run instead of waiting for the listener, because not being heard is an
        // outcome that tests ask for too.
        Run(0.1);
        // The listener refers to the local isHeard, so the whole list is emptied before that goes
        // out of scope.
        After<Notice>() = {};
        return isHeard;
    }
    AcNetData_RoomSlotInfo& Seat(int number) { return *table->Seat(number); }

    std::shared_ptr<AcEnterRoomInfo> table;
};
}

TEST_F(TableNotices, AHandLeavesItsMarksOnTheTable)
{
    auto& room = *table->_netData_room;
    // Marks of an earlier hand, so that the start of the next one has something to clear.
    Seat(1)._fold = Seat(1)._cardSee = true;
    Receive(Of<AcNetData_SCNotify_RoundState>(7, [](auto& n) { n._roundState = eRoundState::STATE_GAMESTART; }));
    EXPECT_FALSE(Seat(1)._fold || Seat(1)._cardSee);
    ASSERT_EQ(table->_userDeckList.size(), 5u);
    EXPECT_EQ(table->_userDeckList[4].front()._cardList.size(), 3u); // face down
    EXPECT_EQ(table->_userJokerDeckList.size(), 5u);

    Receive(Of<AcNetData_SCNotify_CardReceive>(7, [](auto& n) {
        n._slotNumber = own;
        n._deckInfo._genealogyType = eGenealogyType::TYPE_ONEPAIR;
        n._deckInfo._cardList.resize(3);
        n._deckInfo._cardList[0]._number = 14;
    }));
    // The player's own cards take the place of the face-down ones: there is still one deck, now
    // with the card 14 in front.
    ASSERT_EQ(table->_userDeckList[own].size(), 1u);
    EXPECT_EQ(table->_userDeckList[own][0]._cardList[0]._number, 14);

    // The same numbers go out with each type of bet, so the checks show which of them are added up
    // and which replace the old value.
    auto const bet = [](eBettingType type) {
        return Of<AcNetData_SCNotify_Betting>(7, [type](auto& n) {
            n._slotNumber = 1;
            n._bettingType = type;
            n._totalPot = 900;
            n._bettingBalance = 200;
            n._bettingUserBalance = 5000;
            n._allInChipSlotList = {1, 2, 3, 4, 5};
            n._sideShowDstSlotNumber = 3;
        });
    };
    Receive(bet(eBettingType::TYPE_CALL));
    Receive(bet(eBettingType::TYPE_SIDESHOW));
    EXPECT_EQ(room._totalPot, 900);
    EXPECT_EQ(room._sideShowDstSlotNumber, 3);
    // Each of the two notices adds its 200 to what the seat has bet, which makes 400. The pot of
    // 900 and the balance of 5000 are taken over as they were sent.
    EXPECT_EQ(Seat(1)._totalBettingBalance, 400);
    EXPECT_EQ(Seat(1)._userInfo._balance, 5000);
    // Set by hand to show that an all-in of seat 1 withdraws the acceptance that seat 4 had given
    // before.
    Seat(4)._allInAccept = true;
    Receive(bet(eBettingType::TYPE_ALLIN));
    EXPECT_TRUE(Seat(1)._allInAccept && !Seat(4)._allInAccept);
    EXPECT_EQ(room._allInChipSlotList.size(), 5u);
    Receive(bet(eBettingType::TYPE_FOLD));
    EXPECT_TRUE(Seat(1)._fold);

    Receive(Of<AcNetData_SCNotify_CurrentTurn>(7, [](auto& n) { n._currentTurnSlotNumber = 4; }));
    EXPECT_EQ(room._currentTurnSlotNumber, 4);
    // The limit of 15 seconds from SetUp() counts from the server's time, not the local clock, and
    // gives an end about 15'000 ms ahead.
    EXPECT_NEAR(room._turnEndDateTime - AcUserInfo::ServerDateTime(), 15'000, 200);

    auto& user = AcUserInfo::User();
    auto const end = [](int winner) {
        return Of<AcNetData_SCNotify_GameResult>(7, [winner](auto& n) { n._winnerSlotNumberList = {winner, 99}; });
    };
    // One hand won by the own seat and two won by seat 0 make one win and two losses. The winners'
    // list holds the last result only.
    Receive(end(own));
    Receive(end(0));
    Receive(end(0));
    EXPECT_EQ(user._winCount, 1);
    EXPECT_EQ(user._loseCount, 2);
    EXPECT_EQ(table->_winnerSlotNumberList, std::vector{0}); // there is no seat 99
    // In this state the seat takes no part in the hand, so the result must leave the count of
    // losses at 2.
    Seat(own)._state = eRoomSlotState::STATE_ATTEND;
    Receive(end(0));
    EXPECT_EQ(user._loseCount, 2); // only watched
}

TEST_F(TableNotices, AboutNoSuchTableOrSeatAreHeardByNobody)
{
    auto const bet = [](int table, int seat) {
        return Of<AcNetData_SCNotify_Betting>(
            table, [seat](auto& n) { n._slotNumber = static_cast<std::uint8_t>(seat); });
    };
    // The table has the seats 0 to 4, so 4 is the last number that is accepted and 5 the first
    // that is not. Table 8 was never entered.
    EXPECT_TRUE(Receive(bet(7, 4)));
    EXPECT_FALSE(Receive(bet(7, 5)));
    EXPECT_FALSE(Receive(bet(8, 4)));
    EXPECT_FALSE(Receive(Of<AcNetData_SCNotify_RoomSlotAutoStandUp>(7, [](auto& n) { n._slotNumber = 200; })));
    EXPECT_FALSE(Receive(Of<AcNetData_SCNotify_RoomSlotInfo>(7, [](auto& n) { n._roomSlotInfo->_number = 9; })));
    EXPECT_FALSE(Receive(Of<AcNetData_SCNotify_Animation>(7, [](auto& n) { n._animationId = 123'456; })));
    // This comes last because it takes table 7 out of AcUserInfo, and the notices above need the
    // table to be there.
    EXPECT_TRUE(Receive(Of<AcNetData_SCNotify_RoomForceLeave>(7, [](auto&) {})));
    EXPECT_FALSE(AcUserInfo::Instance().GetEnterRoom(7));
}

TEST_F(TableNotices, KeepWhatSeatedPlayersSayUnlessTheyAreBlocked)
{
    auto& chats = PlayerDataManager::Instance();
    auto const say = [](int user) {
        return Of<AcNetData_SCNotify_RoomTalk>(7, [user](auto& n) { n._talkInfo = {{}, user, "hello"}; });
    };
    chats.AddBlockChatList(101);
    // 100 sits at seat 0, 101 at seat 1 but is blocked, and 999 has no seat. Only the first is
    // heard, and only that line is kept.
    EXPECT_TRUE(Receive(say(100)));
    EXPECT_FALSE(Receive(say(101)));
    EXPECT_FALSE(Receive(say(999)));
    auto const lines = chats.GetFriendChatList(table->_multiGameOrder)->_chatInfoList;
    ASSERT_EQ(lines.size(), 1u);
    // The notice carries just the id and the text; the name is the one that SetUp() gave to the
    // seat of user 100.
    EXPECT_EQ(lines[0]._nickName, "player 0");
}

TEST_F(TableNotices, OfBalancesReachTheAccountThatTheyName)
{
    auto& user = AcUserInfo::User();
    // This notice names an account and not a room, so it is built here and not with Of().
    auto const change = [&](eUserUpdateType type, int safe, std::int64_t uId) {
        AcNetData_SCNotify_UserStatChange notice;
        notice._userUId = uId;
        notice._updateType = type;
        notice._updateValue = 321;
        notice._safeNumber = static_cast<std::uint8_t>(safe);
        Receive(notice);
    };
    // An id that is one too high belongs to somebody else, so the diamonds stay at 500.
    change(eUserUpdateType::TYPE_DIAMOND, 0, user._uId + 1);
    EXPECT_EQ(user.Diamond(), 500);
    change(eUserUpdateType::TYPE_DIAMOND, 0, user._uId);
    // For chips the number 1 selects a safe. For points it selects the buy-in, so QuovaPoint()
    // keeps its 2'500'000. The value sent replaces the old one: diamonds end at 321, not at 821.
    change(eUserUpdateType::TYPE_CHIP, 1, user._uId);
    change(eUserUpdateType::TYPE_QUOVAPOINT, 1, user._uId);
    EXPECT_EQ(user.Diamond(), 321);
    EXPECT_EQ(user._safeInfoList[1].Chip(), 321);
    EXPECT_EQ(user.QuovaPoint(), 2'500'000);
    EXPECT_EQ(user.QuovaPointBuyIn(), 321);
}
