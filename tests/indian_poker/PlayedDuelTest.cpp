/*
 * Plays whole duels against a planned opponent and checks what the client shows: hidden and open
 * cards, the history of hands, leaving, switching and coming back. The fixture stops after the
 * login, so each test calls Enter itself and may then set cards, moves and balances on the server.
 * Buttons drive the player's side, and the tests wait for rounds announced by the server before
 * they look at the screen.
 */
#include "engine/After.h"
#include "indian_poker/DuelTable.h"
#include "indian_poker/IndianPokerHistoryPanel.h"
#include "support/Content.h"
#include "table/InGameManager.h"
#include <gmock/gmock.h>

using enum eRoundState;

namespace {
struct PlayedDuel : DuelTable {
    void SetUp() override
    {
        LoadBundles({"gameobject", "parts"}); // people and cards
        LogIn();
    }
    IndianPokerHistoryPanel& History() const
    {
        return *application->Root().GetBelow<IndianPokerHistoryPanel>().front();
    }
    void Leave()
    {
        Press("_menuButton");
        Run(0.5);
        Press("_exitRoomButton");
        ASSERT_TRUE(Until([] { return InGameManager::Instance().IsLobbyShown(); }));
        Run(0.5);
    }
};
}

TEST_F(PlayedDuel, KeepsTheOwnCardSecretUntilTheShowDown)
{
    Enter();
    Deal("KS", "2D");
    ASSERT_TRUE(WaitForOwnTurn());
    Run(1);
    // The client does not know the own card before the showdown and reports -1 for it.
    EXPECT_EQ(Table().CardAt(*Table().OwnSeat()), -1);
    EXPECT_EQ(Table().CardAt(*Table().OtherSeat()), 14) << "the two of diamonds";
    EXPECT_TRUE(Sees("_playerStatePool/_myCard")) << "the opponent's";
    Plan({Move::Show});
    Press("_chaalButton");
    ASSERT_TRUE(WaitForRound(STATE_SHOWDOWN));
    // The king of spades. Both numbers fit thirteen cards a suit counted from the ace: 12 here,
    // and 13 + 1 = 14 for the two of diamonds.
    EXPECT_EQ(Table().CardAt(*Table().OwnSeat()), 12);
    ASSERT_TRUE(WaitForRound(STATE_GAMERESULT));
    EXPECT_EQ(Table().roomInfo->_winnerSlotNumberList, std::vector{Seat()});
    ASSERT_TRUE(WaitForRound(STATE_GAMEEND));
    EXPECT_FALSE(Sees("_playerStatePool/_myCard"));
}

TEST_F(PlayedDuel, ListsTheCardsOfWhoeverLeftInTheHand)
{
    Enter();
    Deal("9S", "7D");
    ASSERT_TRUE(WaitForOwnTurn());
    // The hand ends by the opponent's leaving, yet his seven must still be listed.
    Served().table->StandUp(1 - Seat());
    ASSERT_TRUE(WaitForRound(STATE_GAMEEND));
    auto const shown = [&] { return std::pair{TextOf("_historyPanel/_youCard"), TextOf("_historyPanel/_otherCard")}; };
    EXPECT_EQ(History().Count(), 1);
    EXPECT_EQ(shown(), (std::pair<std::string, std::string>{"9", "7"}));
    auto const before = Slot().room;
    facade->DisconnectServer("bye");
    // The copied pointer turns null when the old room is destroyed. Without this wait the next one
    // could be met by the old room, before the connection is lost.
    ASSERT_TRUE(Until([&] { return !before; }));
    ASSERT_TRUE(Until([this] { return Waits("03.Game") && Slot().room; }, 60));
    Run(0.5);
    // The list has to be there again in the new room.
    EXPECT_EQ(shown(), (std::pair<std::string, std::string>{"9", "7"}));
}

// Ten hands a deck, each ended in another way.
TEST_F(PlayedDuel, GoesOnToTheReshuffleAndBeyond)
{
    Enter();
    server->tables.pace = 0.1;
    // The length of the history at the end of each hand.
    std::vector<int> listed;
    After<game::AcNetData_SCNotify_RoundState>().Add(&application->Root(), [&](auto& notice) {
        if (notice._roundState == STATE_GAMEEND)
            listed.push_back(History().Count());
    });
    // Twelve hands, so that two fall behind the reshuffle after the tenth.
    for (int hand = 0; hand < 12; ++hand) {
        // Refilled for each hand, since an all-in could leave one side with nothing. The opponent
        // has three times as much and can match the player's whole balance.
        Served().table->SetBalance(Seat(), 1'000'000);
        Served().table->SetBalance(1 - Seat(), 3'000'000);
        Plan(std::deque<Move>(20, hand % 3 ? Move::Raise : Move::Show));
        Deal(hand % 4 == 3 ? "KD" : "AS", "KS"); // a draw, or all that was put in
        ASSERT_TRUE(WaitForOwnTurn()) << hand;
        Run(0.1);
        // Remembered before the move, so that a hand which ends at once is noticed too.
        auto const end = listed.size();
        if (hand % 4 == 1)
            Press("_packButton");
        else if (hand % 4 == 2)
            Press("_allInButton"), Press("_chaalButton");
        else
            Press("_chaalButton");
        while (listed.size() == end) {
            // The hand may come back to the player, for instance after a raise. He then asks for
            // the show, until the end of the hand is noted.
            if (WaitForOwnTurnOr([&] { return listed.size() > end; }))
                Press("_showButton");
            Run(0.1);
        }
    }
    ASSERT_GE(listed.size(), 12u);
    for (int hand = 0; hand < std::ssize(listed); ++hand)
        EXPECT_EQ(listed[hand], hand % 10 + 1);
}

TEST_F(PlayedDuel, IsLeftForTheLobbyAndForAnotherTable)
{
    Enter();
    ASSERT_TRUE(WaitForOwnTurn());
    auto const before = Record()._roomIndex;
    Press("_menuButton");
    Run(0.5);
    Press("_switchRoomButton");
    // The room is missing for a while during the switch, so it is checked before its index is
    // read.
    ASSERT_TRUE(Until([&] { return Slot().room && Record()._roomIndex != before; }));
    Run(0.5);
    UIManager::Instance().AllCloseUI();
    Run(0.5);
    EXPECT_FALSE(InGameManager::Instance().isSwitching);
    EXPECT_TRUE(Slot().room->AttendMe);
    ASSERT_TRUE(WaitForOwnTurn());
    Press("_packButton");
    Leave();
    EXPECT_FALSE(Slot().room);
    EXPECT_TRUE(UIManager::Instance().IsActiveSelf(eGameUI::GameRoomChannel_UI));
}

// Whoever comes in the middle of a hand sees what those see who were there, but for the opponent's last bet.
TEST_F(PlayedDuel, ShowsTheSameToWhoeverComesBackInAnyRound)
{
    // Maps the rounded place of each active text to its words, so tiny shifts do not count. A
    // multimap keeps texts that share a place. The four names left out may differ after coming
    // back.
    auto const shown = [] {
        std::multimap<std::pair<int, int>, std::string> all;
        for (auto& text : Slot().room->roomInfoList.front()->Object().GetBelow<Text>(SceneObject::Which::Active)) {
            auto const place = text->Object().WorldPosition();
            auto const& name = text->Object().name;
            if (name != "_remainTimeText" && name != "_starting" && name != "_bet" && name != "_labels")
                all.emplace(std::pair{int(std::round(place.x)), int(std::round(place.y))}, text->GetText());
        }
        return all;
    };
    Enter();
    for (auto const round : {STATE_READY, STATE_DECKSHUFFLECARDRECEIVE, STATE_USERTURN, STATE_SHOWDOWN}) {
        // The showdown does not come by waiting alone: the opponent is told to ask for it and the
        // player has to bet first.
        if (round == STATE_SHOWDOWN) {
            Plan({Move::Show});
            ASSERT_TRUE(WaitForOwnTurn());
            Press("_chaalButton");
        }
        ASSERT_TRUE(WaitForRound(round)) << static_cast<int>(round);
        serverHangs = true; // it stays this round
        Run(9); // and all movement ends
        // Taken after the movement has ended, and compared after an equally long wait, so that
        // both pictures are at rest.
        auto const before = shown();
        Slot().LeaveGame(false);
        Run(0.2);
        EXPECT_TRUE(InGameManager::Instance().IsLobbyShown());
        Slot().RoomQuickEnter();
        Run(0.2);
        UIManager::Instance().AllCloseUI();
        Run(9);
        EXPECT_THAT(shown(), testing::ContainerEq(before)) << static_cast<int>(round);
        // Lets the server go on, or the next round would never come.
        serverHangs = false;
    }
}
