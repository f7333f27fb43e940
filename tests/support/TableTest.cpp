#include "support/TableTest.h"
#include "table/HistoryManager.h"

using namespace Brenvik::Dalmora;

void TableTest::SetUp()
{
    ASSERT_EQ(Login(), eGameResult::RESULT_OK);
    server->tables.pace = 0.1;
    OpenLobby();
}

void TableTest::OpenLobby()
{
    Show(R"(<panel component="InGameManager HistoryManager"><panel field="_outGame"/></panel>)");
    Run(0.1);
}

void TableTest::Enter(int gameModeId, int roomDataId, int order, std::int64_t buyIn)
{
    std::int64_t entered = 0;
    SendPacket_req_roomQuickEnter(
        {.multiGameOrder = order, .gameModeDataId = gameModeId, .gameRoomDataId = roomDataId, .buyIn = buyIn},
        {facade, [&](eGameResult result, std::int64_t roomIndex, int) {
             ASSERT_EQ(result, eGameResult::RESULT_OK);
             entered = roomIndex;
         }});
    ASSERT_TRUE(Until([&] { return entered != 0; }));
    MakeRoom(entered, order);
}

void TableTest::MakeRoom(std::int64_t roomIndex, int order)
{
    room = InGameManager::Instance().MakeRoom(order, roomIndex, eGameCategory::CATEGORY_TEENPATTI);
    ASSERT_TRUE(room);
}

practice::Tables::Room& TableTest::ServerRoom() { return *server->tables.At(Record()._roomIndex); }

TeenPattiPlayer& TableTest::Own() { return static_cast<TeenPattiPlayer&>(*room->mainPlayer); }

void TableTest::WaitForOwnTurn()
{
    ASSERT_TRUE(Until(
        [&] { return room->mainPlayer && room->mainPlayer->currentPlayerState == ePlayerState::STATE_TURN; }, 120));
}

static std::string Text(const AcNetData_DeckInfo& deck)
{
    std::string text;
    for (auto& card : deck._cardList)
        text += std::to_string(card.CardIndex()) + " ";
    return text;
}

void TableTest::ExpectSameTable()
{
    serverHangs = true; // what it has sent arrives meanwhile
    Run(0.2);
    auto const theirs = Table().RoomFor(OwnSeat());
    auto const& ours = Record();
    auto const round = theirs._roundState;
    SCOPED_TRACE("round " + std::to_string(int(round)));
    if (theirs._state == eRoomState::STATE_GAMEPLAY) { // between hands, a table that is entered tells of no round
        EXPECT_EQ(room->roomInfo->_currentRoundState, round);
    }
    EXPECT_EQ(room->selfSeatNumber, OwnSeat());
    if (round != eRoundState::STATE_GAMERESULT && round != eRoundState::STATE_GAMEEND) {
        EXPECT_EQ(ours._totalPot, theirs._totalPot);
    }
    if (round == eRoundState::STATE_USERTURN) {
        EXPECT_EQ(ours._stakeChip, theirs._stakeChip);
        EXPECT_EQ(ours._currentTurnSlotNumber, theirs._currentTurnSlotNumber);
        EXPECT_EQ(ours._circleCount, theirs._circleCount);
    }
    for (std::size_t i = 0; i < theirs._slotList.size(); ++i) {
        SCOPED_TRACE("seat " + std::to_string(i));
        auto const &mine = *ours._slotList.at(i), &real = *theirs._slotList[i];
        EXPECT_EQ(mine._state, real._state);
        auto const player = room->GetPlayer(static_cast<int>(i));
        ASSERT_EQ(bool(player), real._state != eRoomSlotState::STATE_WAIT);
        if (!player)
            continue;
        EXPECT_EQ(player->slotInfo.get(), &mine);
        EXPECT_EQ(mine._userInfo._uId, real._userInfo._uId);
        EXPECT_EQ(mine._userInfo._balance, real._userInfo._balance);
        if (real._state != eRoomSlotState::STATE_GAMEPLAY || round == eRoundState::STATE_GAMEEND)
            continue;
        EXPECT_EQ(mine._fold, real._fold);
        EXPECT_EQ(mine._cardSee, real._cardSee);
        EXPECT_EQ(mine._totalBettingBalance, real._totalBettingBalance);
        if (!real._deckList.empty()) {
            EXPECT_EQ(Text(room->roomInfo->_userDeckList.at(i).front()), Text(real._deckList.front()));
        }
    }
    serverHangs = false;
}
