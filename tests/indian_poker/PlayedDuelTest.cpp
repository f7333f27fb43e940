#include "indian_poker/DuelTable.h"

TEST_F(DuelTable, IsPlayedToTheShowDown)
{
    Enter();
    Deal("KS", "2D");
    ASSERT_TRUE(WaitForOwnTurn());
    Run(0.3);
    Press("_chaalButton");
}
