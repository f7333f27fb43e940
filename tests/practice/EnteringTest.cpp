/*
 * Tests the ways to a table and away from it: choosing a stake level, paying with chips, points or
 * a ticket, switching, coming back after a lost connection, and what returns to the account at the
 * end. Scripted clients send the requests, and the answers are compared with the server's own
 * accounts and tables. Later requests depend on the client's tableKey and on the fixture's
 * `table`, so tests that enter with a request of their own set both before they go on.
 */
#include "practice/Belongings.h"
#include "practice/TableTest.h"
#include "protocol/game/Account.h"
#include "protocol/game/Hand.h"
#include "protocol/game/RoomEntry.h"
#include "protocol/game/Seat.h"
#include "protocol/game/Talk.h"
#include "protocol/lobby/Inventory.h"
#include "protocol/lobby/Safe.h"

using namespace protocol::frontend;
using enum eGameResult;

namespace {
struct Entering : ServerTableTest {
    practice::Account& AccountOf(const std::string& name) { return *server->accounts.Find(name); }
    std::int64_t Safe(const std::string& name, int number) { return AccountOf(name).user._safeInfoList[number].Chip(); }
    void OpenSecondTable(const std::string& name)
    {
        // A further table needs its slot open until some later date; one day ahead is enough for a
        // test.
        AccountOf(name).user._multiSlotInfoList[1]->_multiEndDateTime = server->Date().AddDays(1);
    }
    game::AcNetData_SCRes_RoomLeave Leave(ScriptedClient& client)
    {
        game::AcNetData_CSReq_RoomLeave request;
        // The room is taken from `table`, which therefore has to be the one where this client
        // sits.
        request._roomIndex = table->RoomIndex();
        return client.Ask<game::AcNetData_SCRes_RoomLeave>(request);
    }
};
}

TEST_F(Entering, SeatsThePlayerBeforeAnythingElseIsTold)
{
    auto& asha = Client("asha");
    // The number of packets heard so far is also the position of the next one. That has to be the
    // answer to the entry, ahead of any notice from the room.
    auto const before = asha.heard.size();
    auto const answer = Enter(asha);
    ASSERT_EQ(answer._result, RESULT_OK);
    EXPECT_EQ(ScriptedClient::IdOf(asha.heard[before]), Entry::_packet_id_());
    // The position in the list is the seat's number.
    auto const& seat = *answer._roomInfo->_slotList[table->SeatOf(asha.uid)];
    EXPECT_EQ(seat._userInfo._uId, asha.uid);
    EXPECT_EQ(seat._userInfo._balance, 5'000'000);
    EXPECT_EQ(seat._userInfo._userId, std::to_string(asha.uid)) << "one could log in with a guest's id";
    EXPECT_GE(table->PlayerCount(), 3);
}

TEST_F(Entering, PicksTheStakeLevelThatFitsAndRefusesWhatIsTooDear)
{
    auto& asha = Client("asha");
    // A level of 0 leaves the choice to the server, which goes by the chips in the main safe.
    EXPECT_EQ(Enter(asha, classic, 0)._roomInfo->_roomDataId, 104) << "five times its least balance";
    Leave(asha);
    // 60'000 is too little for level 103 but is more than five times the 10'000 that level 101
    // asks for.
    AccountOf("asha").user._safeInfoList[0].SetChip(60'000);
    EXPECT_EQ(Enter(asha, classic, 103)._result, RESULT_LACKCHIP);
    EXPECT_EQ(Enter(asha, classic, 0)._roomInfo->_roomDataId, 101);
    Leave(asha);
    // Exactly the least balance of the lowest level. Five times that would be 50'000, but this
    // rule gives way when there is no lower level. One chip less, below, is refused.
    AccountOf("asha").user._safeInfoList[0].SetChip(10'000);
    EXPECT_EQ(Enter(asha, classic, 0)._roomInfo->_roomDataId, 101) << "nothing is cheaper";
    Leave(asha);
    EXPECT_EQ(Enter(asha, classic, 201)._result, RESULT_NOTEXIST) << "a level of another mode";
    AccountOf("asha").user._safeInfoList[0].SetChip(9'999);
    EXPECT_EQ(Enter(asha, classic, 0)._result, RESULT_LACKCHIP);
    // The safe still holds 9'999, so this answer also shows that the lock is checked before the
    // chips.
    server->locked.insert(eContentMainLockType::TYPE_CLASSIC);
    EXPECT_EQ(Enter(asha)._result, RESULT_CONTENTLOCK);
}

TEST_F(Entering, BuysAFurtherTablesChipsFromTheMainSafe)
{
    auto& asha = Client("asha");
    lobby::AcNetData_CSReq_RoomQuickEnter request;
    request._gameModeDataInfoId = classic;
    // Order 1 is the second table, whose chips lie in safe 1 and are bought from safe 0.
    request._multiGameOrder = 1;
    request._buyInBalance = 200'000;
    // The chips would suffice; it is the slot that isn't open yet.
    EXPECT_EQ(asha.Ask<Entry>(request)._result, RESULT_SAFE_LACKTIME);
    OpenSecondTable("asha");
    // One chip more than the main safe holds.
    request._buyInBalance = 5'000'001;
    EXPECT_EQ(asha.Ask<Entry>(request)._result, RESULT_LACKCHIP);
    request._buyInBalance = 200'000;
    auto const answer = asha.Ask<Entry>(request);
    ASSERT_EQ(answer._result, RESULT_OK);
    EXPECT_EQ(answer._roomInfo->_roomDataId, 101);
    EXPECT_EQ(Safe("asha", 0), 4'800'000);
    EXPECT_EQ(Safe("asha", 1), 200'000);
    // This entry did not go through Enter(), so the key and the table that Leave() needs are set
    // here.
    asha.tableKey = answer._game_server_session_key;
    table = server->tables.At(answer._roomInfo->_roomIndex)->table.get();
    EXPECT_EQ(Leave(asha)._result, RESULT_OK);
    // On leaving, the 200'000 go back from safe 1 to the main safe.
    EXPECT_EQ(Safe("asha", 0), 5'000'000);
}

TEST_F(Entering, TellsWhatTheStayHasBrought)
{
    auto& asha = Client("asha");
    SitWithOpponent(asha, classic, 101);
    game::AcNetData_CSReq_DealerTip tip;
    EXPECT_EQ((Ask<game::AcNetData_SCRes_DealerTip>(asha, tip)), RESULT_OK);
    game::AcNetData_CSReq_Animation tomato;
    tomato._animationId = 2;
    tomato._dstSlotNumber = 1;
    EXPECT_EQ((Ask<game::AcNetData_SCRes_Animation>(asha, tomato)), RESULT_OK);
    // The refused throw must cost nothing; the sums below would show it.
    tomato._dstSlotNumber = 3;
    EXPECT_EQ((Ask<game::AcNetData_SCRes_Animation>(asha, tomato)), RESULT_FAIL) << "nobody sits there";
    // By now the bet that opens the hand has been taken, so leaving here gives it up.
    ASSERT_TRUE(Until([&] { return table->Round() == eRoundState::STATE_USERTURN; }));
    auto const left = Leave(asha);
    // The tip and the throw cost 150 together, which is what the house holds at the end. The other
    // 50 are the opening bet, and they alone earn points: 50 / 10 = 5.
    EXPECT_EQ(left._totalChangeBalance, -50 - 100 - 50);
    EXPECT_EQ(left._totalChangeQP, 5) << "a tenth of what was bet";
    EXPECT_EQ(Safe("asha", 0), 5'000'000 - 200);
    EXPECT_EQ(table->house, 150);
}

TEST_F(Entering, TellsTheTableWhatAPlayerGetsAndSpendsElsewhere)
{
    auto& asha = Client("asha");
    SitWithOpponent(asha, classic, 101);
    practice::Belongings belongings{*server, AccountOf("asha")};
    lobby::AcNetData_CSReq_SafeDeposit deposit;
    deposit._safeSlotNumber = 1;
    deposit._depositChip = 200'000;
    // Three ways to change the main safe from outside the table: a gift, a payment and a deposit
    // into another safe. The table must be told of each.
    std::function<void()> const changes[] = {
        [&] { belongings.Give(practice::ChipItem, 1'000); },
        [&] { belongings.Pay(eItemType::TYPE_CHIP, 5'000); },
        [&] { EXPECT_EQ(asha.Ask<lobby::AcNetData_SCRes_SafeDeposit>(deposit)._result, RESULT_OK); },
    };
    auto const told = [&] { return asha.All<game::AcNetData_SCNotify_RoomSlotUserBalanceInfo>(); };
    // Lets the notices about sitting down arrive first, so that they are not counted as told by a
    // change.
    Pass(0.1);
    for (auto const& change : changes) {
        auto const before = told().size();
        change();
        Pass(0.2);
        // Exactly one notice for each change, neither none nor two.
        ASSERT_EQ(told().size(), before + 1);
        auto const balances = told().back()._roomSlotUserBalanceInfoList;
        auto const own = std::ranges::find(balances, asha.uid, &AcNetData_RoomSlotUserBalanceInfo::_userUId);
        ASSERT_NE(own, balances.end());
        EXPECT_EQ(own->_balance, Safe("asha", 0));
    }
}

TEST_F(Entering, SwitchesWithTwoAnswersOrKeepsTheSeat)
{
    auto& asha = Client("asha");
    Enter(asha);
    auto const old = table->RoomIndex();
    game::AcNetData_CSReq_RoomSwitchingEnter request;
    request._roomIndex = old;
    // Too little for the switch. The refusal is then the only answer, and the old seat must still
    // be hers.
    AccountOf("asha").user._safeInfoList[0].SetChip(100);
    EXPECT_EQ(asha.Ask<game::AcNetData_SCRes_RoomSwitchingEnterEnable>(request)._result, RESULT_LACKCHIP);
    EXPECT_GE(table->SeatOf(asha.uid), 0);
    EXPECT_TRUE(asha.All<game::AcNetData_SCRes_RoomSwitchingEnter>().empty());

    AccountOf("asha").user._safeInfoList[0].SetChip(1'000'000);
    game::AcNetData_CSReq_EnableEnterHighGradeChannel mayMoveUp;
    mayMoveUp._roomIndex = old;
    EXPECT_EQ(asha.Ask<game::AcNetData_SCRes_EnableEnterHighGradeChannel>(mayMoveUp)._gameDataId, 104);
    request._gradeUpSwitching = true;
    EXPECT_EQ(asha.Ask<game::AcNetData_SCRes_RoomSwitchingEnterEnable>(request)._result, RESULT_OK);
    // Ask() has waited for the first answer only; the one with the new room follows separately.
    Pass(0.1);
    auto const answers = asha.All<game::AcNetData_SCRes_RoomSwitchingEnter>();
    ASSERT_EQ(answers.size(), 1u);
    EXPECT_EQ(answers[0]._leaveRoomIndex, old);
    EXPECT_EQ(answers[0]._roomInfo->_roomDataId, 104);
    // `table` is still the old one, and a negative seat means that she no longer sits there.
    EXPECT_LT(table->SeatOf(asha.uid), 0);
}

TEST_F(Entering, BringsPointsAlongAndTakesThemHome)
{
    auto& asha = Client("asha");
    SitWithOpponent(asha, points, 301);
    auto& user = AccountOf("asha").user;
    // Sitting down moves all 2'500'000 points into the buy-in. The opening bet of 500 comes from
    // there, and leaving moves the remaining 2'499'500 back.
    EXPECT_EQ(user.QuovaPoint(), 0);
    EXPECT_EQ(user.QuovaPointBuyIn(), 2'500'000);
    ASSERT_TRUE(Until([&] { return table->Round() == eRoundState::STATE_USERTURN; }));
    EXPECT_EQ(user.QuovaPointBuyIn(), 2'500'000 - 500);
    EXPECT_EQ(Leave(asha)._totalChangeBalance, -500);
    EXPECT_EQ(user.QuovaPoint(), 2'500'000 - 500);
    EXPECT_EQ(user.QuovaPointBuyIn(), 0);
}

TEST_F(Entering, TakesATicketForItsPoints)
{
    auto& asha = Client("asha");
    auto& account = AccountOf("asha");
    auto ticket = std::make_shared<AcNetData_ItemInfo>();
    ticket->_uId = "t1";
    ticket->_itemDataId = 6;
    ticket->_count = 1;
    // The inventory shares the ticket object with the test, so the changes made to it below reach
    // the server's account directly.
    account.inventory._itemList = {ticket};
    lobby::AcNetData_CSReq_RoomQuickEnter request;
    request._gameModeDataInfoId = points;
    request._gameDataId = 302;
    request._ticketItemUId = "t1";
    EXPECT_EQ(asha.Ask<Entry>(request)._result, RESULT_NOTEXIST) << "it opens another level";
    request._gameDataId = 301;
    // The ticket now has a time limit, but no end was ever set, so it counts as run out.
    ticket->_timeLimitOn = true;
    EXPECT_EQ(asha.Ask<Entry>(request)._result, RESULT_ITEM_DATEEXPIRE);
    ticket->_timeLimitOn = false;
    auto const answer = asha.Ask<Entry>(request);
    ASSERT_EQ(answer._result, RESULT_OK);
    EXPECT_TRUE(account.inventory._itemList.empty());
    // The ticket is used up and gives 100'000 points for the table, while the player's own
    // 2'500'000 stay untouched.
    EXPECT_EQ(account.user.QuovaPointBuyIn(), 100'000);
    EXPECT_EQ(account.user.QuovaPoint(), 2'500'000);
    asha.tableKey = answer._game_server_session_key;
    table = server->tables.At(answer._roomInfo->_roomIndex)->table.get();
    // Standing up and sitting down again must not turn the ticket's points into the player's own.
    table->StandUp(table->SeatOf(asha.uid));
    game::AcNetData_CSReq_RoomSlotAttend sit;
    sit._attendSlotNumber = static_cast<std::uint8_t>(table->FreeSeat());
    EXPECT_EQ((Ask<game::AcNetData_SCRes_RoomSlotAttend>(asha, sit)), RESULT_OK);
    EXPECT_TRUE(table->FindPlayer(asha.uid)->shown._ticketBalance);
    EXPECT_EQ(table->TipDealer(table->SeatOf(asha.uid)), RESULT_OK);
    // The tip was paid with points from the ticket, so it is no loss to the player and the change
    // is 0.
    EXPECT_EQ(Leave(asha)._totalChangeBalance, 0) << "the ticket's points are the house's";
    EXPECT_EQ(account.user.QuovaPoint(), 2'500'000) << "only winnings stay";
}

TEST_F(Entering, LetsTheMasterStartAndStopAPrivateTable)
{
    auto const players = Gather({"asha", "ravi", "tara"});
    // Three players are enough for a game, yet however long they wait, a private table does not
    // start until its master says so.
    Pass(20);
    EXPECT_EQ(table->State(), eRoomState::STATE_WAIT);
    game::AcNetData_CSReq_RoomPrivatePlayStateChange request;
    request._privateRoomPlayState = ePrivateRoomPlayState::STATE_PLAY;
    using Answer = game::AcNetData_SCRes_RoomPrivatePlayStateChange;
    // The master is asha, who came first; ravi may not start the game yet.
    EXPECT_EQ((Ask<Answer>(*players[1], request)), RESULT_FAIL);
    EXPECT_EQ((Ask<Answer>(*players[0], request)), RESULT_OK);
    EXPECT_TRUE(Until([&] { return table->State() == eRoomState::STATE_GAMEPLAY; }));
    Leave(*players[0]);
    Pass(0.1);
    // When asha leaves, the role passes on, and tara is told of it once. That ravi has it now is
    // shown by his request to stop, which succeeds.
    ASSERT_EQ(players[2]->All<game::AcNetData_SCNotify_RoomMasterChange>().size(), 1u);
    request._privateRoomPlayState = ePrivateRoomPlayState::STATE_STOP;
    EXPECT_EQ((Ask<Answer>(*players[1], request)), RESULT_OK);
    // Kept beforehand, because the room is gone once the last player has left, and the index is
    // then all there is to ask with.
    auto const index = table->RoomIndex();
    Leave(*players[1]);
    Leave(*players[2]);
    Pass(0.1);
    EXPECT_FALSE(server->tables.At(index));
}

TEST_F(Entering, GivesTheSeatBackAfterANewLogin)
{
    auto const players = Gather({"asha", "ravi"});
    Deal({"2C 3D 9H", "AS AH AD"});
    // Ravi has looked at his cards before the connection is lost, which is why they are shown to
    // him again on his return.
    Ask<game::AcNetData_SCRes_CardSee>(*players[1], game::AcNetData_CSReq_CardSee{});
    players[1]->Close();
    Pass(1);
    auto& again = Client("ravi");
    // The login names the rooms where the account still has a seat, each with the key that is
    // needed to return there.
    ASSERT_EQ(again.login._room_indexs.size(), 1u);
    game::AcNetData_CSReq_ReconnectionInfo request;
    request._room_index = again.login._room_indexs[0]._room_index;
    EXPECT_EQ(again.Ask<game::AcNetData_SCRes_ReconnectionInfo>(request)._result, RESULT_NOTEXIST) << "without its key";
    again.tableKey = again.login._room_indexs[0]._game_server_session_key;
    auto const answer = again.Ask<game::AcNetData_SCRes_ReconnectionInfo>(request);
    ASSERT_EQ(answer._result, RESULT_OK);
    auto const& seats = answer._reconnectionInfo._roomInfoList[0]->_slotList;
    ASSERT_EQ(seats[1]->_deckList.size(), 1u);
    EXPECT_EQ(seats[1]->_deckList[0]._genealogyType, eGenealogyType::TYPE_THREEKIND);
    EXPECT_TRUE(seats[0]->_deckList.empty()) << "another's hand";
    EXPECT_EQ(Bet(again, eBettingType::TYPE_FOLD), table->IsAwaited(1) ? RESULT_OK : RESULT_FAIL);
}

TEST_F(Entering, GivesAllMoneyBackWhenTheServerEnds)
{
    auto const players = Gather({"asha", "ravi"});
    Deal({"", ""});
    // The opening bet has left the safe and lies in the pot.
    EXPECT_EQ(Safe("asha", 0), 5'000'000 - 50);
    // Closing ends the hand without a winner: both players get their 50 back, and neither gains
    // from the other.
    server->tables.Close();
    EXPECT_EQ(Safe("asha", 0), 5'000'000);
    EXPECT_EQ(Safe("ravi", 0), 5'000'000);
}
