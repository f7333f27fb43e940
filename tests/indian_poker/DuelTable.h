/*
 * Brings a logged-in player to a table for two and gives tests a hold on both ends of it. Slot,
 * Table and Record read the client's state, while Served finds the matching room on the practice
 * server by its index, so they need a room that has been entered. Enter has to run first; Plan and
 * Deal then steer the opponent and the cards, and the Wait methods let time run until a round or
 * turn comes.
 */
#pragma once
#include "indian_poker/IndianPokerInput.h"
#include "indian_poker/IndianPokerRoom.h"
#include "practice/tables/Cards.h"
#include "practice/tables/Move.h"
#include "support/GameTest.h"
#include "table/BaseGameSlot.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;
using practice::Move;

// The whole game at an Indian Poker table, played by its buttons.
struct DuelTable : GameTest {
    static constexpr int duel = 10502, smallest = 401;

    void SetUp() override { LogIn(); }

    static BaseGameSlot& Slot() { return *UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_INDIANPOKER); }
    static const IndianPokerRoom& Table() { return IndianPokerRoom::Of(*Slot().room); }
    static const AcNetData_RoomInfo& Record() { return *Table().roomInfo->_netData_room; }
    // Looked up anew at each call, so it follows the player to another table.
    practice::Tables::Room& Served() { return *server->tables.At(Record()._roomIndex); }
    int Seat() { return Served().table->SeatOf(AcUserInfo::User()._uId); }

    void Enter()
    {
        server->tables.pace = 1; // so that cards can be chosen for the first hand
        Slot().gameModeId = duel;
        Slot().RoomQuickEnter(smallest);
        ASSERT_TRUE(Until([] { return Slot().room && Slot().room->AttendMe; }));
        Run(0.5);
        // Keeps chance visitors away, so that the opponent stays until a test removes him.
        Served().opponents->comeAndGo = false;
        Served().opponents->Fill(2);
        Plan(std::deque<Move>(200, Move::Raise));
        UIManager::Instance().AllCloseUI(); // the rules
        Run(0.5);
    }
    // The seats are 0 and 1, so 1 - Seat() is the opponent.
    void Plan(std::deque<Move> moves) { Served().opponents->Plan(1 - Seat(), std::move(moves)); }
    void Deal(const std::string& own, const std::string& other) // in the next hand
    {
        Served().table->SetNextCards(Seat(), practice::ReadCards(own));
        Served().table->SetNextCards(1 - Seat(), practice::ReadCards(other));
    }
    bool WaitForRound(eRoundState round)
    {
        return Until([round] { return Table().roomInfo->_currentRoundState == round; }, 200);
    }
    bool IsOwnTurn()
    {
        // The server may await the player before the client shows the turn; buttons need both.
        return Served().table->IsAwaited(Seat()) && Table().mainPlayer->currentPlayerState == ePlayerState::STATE_TURN;
    }
    bool WaitForOwnTurn()
    {
        return Until([this] { return IsOwnTurn(); }, 200);
    }
    bool WaitForOwnTurnOr(const std::function<bool()>& other) // false if the other thing has come
    {
        EXPECT_TRUE(Until([&] { return other() || IsOwnTurn(); }, 200));
        // If both have come, the other thing wins.
        return !other();
    }
};
