/*
 * Checks what the client does when one of the two players drops out of a duel. The first test
 * removes the opponent at three moments of a hand, seats another one and expects play to go on.
 * The second leaves the player idle until the game puts him out, and follows the messages back to
 * the list of channels.
 */
#include "indian_poker/DuelTable.h"
#include "support/Content.h"

using enum eRoundState;

namespace {
struct LeavingDuel : DuelTable {
    void SetUp() override
    {
        // The base SetUp only logs in, so it is replaced here to load the bundles first.
        LoadBundles({"gameobject", "parts"}); // people and cards
        LogIn();
        Enter();
    }
};
}

// While the cards fly, while they are held, and while they are shown.
TEST_F(LeavingDuel, GoesOnWithSomebodyElseWhenTheOpponentLeaves)
{
    for (double const seconds : {2.5, 4., 9.}) {
        ASSERT_TRUE(WaitForRound(STATE_ANTEBETTING)) << seconds;
        Run(seconds);
        Served().table->StandUp(1 - Seat());
        ASSERT_TRUE(Until([] { return Table().AttendPlayerCount == 1; })) << seconds;
        ASSERT_TRUE(Until([this] { return Served().table->State() == eRoomState::STATE_WAIT; }, 60)) << seconds;
        Run(2);
        EXPECT_FALSE(Sees("_playerStatePool")) << seconds;
        Served().opponents->Fill(2);
        Plan(std::deque<Move>(20, Move::Raise));
        ASSERT_TRUE(WaitForOwnTurn()) << seconds;
        Run(0.2);
        EXPECT_TRUE(Sees("_playerStatePool/_myCard")) << seconds;
        // Ends the hand, so that the next round of the loop can wait for a fresh ante.
        Press("_packButton");
    }
}

TEST_F(LeavingDuel, TellsWhoeverWasTooSlowToStay)
{
    // Nothing is pressed, so the own turns run out until the room is gone.
    ASSERT_TRUE(Until([] { return !Slot().room; }, 200));
    EXPECT_EQ(BoxText(), Sentence(110112));
    EXPECT_TRUE(UIManager::Instance().IsActiveSelf(eGameUI::GameRoomChannel_UI));
    EXPECT_TRUE(Until([] { return !IsLoading(); }, 3)) << "the list of channels has come";
    Run(0.5);
    Press("_yesButton");
    Run(0.5);
    EXPECT_TRUE(UIManager::Instance().IsActiveSelf(eGameUI::GameResult_UI));
}
