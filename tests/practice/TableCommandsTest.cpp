/*
 * Types text commands to the practice server, then lets the table play the hand they have set up,
 * so the result shows that each command took effect. Bad lines have to throw instead of changing
 * the table.
 */
#include "practice/TableCommands.h"
#include "practice/TableTest.h"
#include "protocol/game/Hand.h"
#include <sstream>

using namespace protocol::frontend::game;

namespace {
struct TableCommands : ServerTableTest {
    std::string Type(const std::string& line)
    {
        std::istringstream words{line};
        return practice::RunTableCommand(*server, words);
    }
};
}

TEST_F(TableCommands, PutASituationOnTheTableOnPurpose)
{
    auto& asha = Client("asha");
    SitWithOpponent(asha, classic, 101);
    auto const index = std::to_string(table->RoomIndex()) + " ";
    EXPECT_NE(Type("list").find("0 asha 5000000"), std::string::npos);
    // Three aces against three kings: seat 0 has to win the show that the plan makes seat 1 ask
    // for.
    Type("cards " + index + "0 AS AH AD");
    Type("cards " + index + "1 KS KH KD");
    Type("balance " + index + "1 700");
    Type("plan " + index + "1 see show");
    Type("pace 0");
    ASSERT_TRUE(Until([&] { return table->IsAwaited(0); }, 5));
    EXPECT_EQ(Bet(asha, eBettingType::TYPE_CALL, 50), eGameResult::RESULT_OK);
    ASSERT_TRUE(Until([&] { return !asha.All<AcNetData_SCNotify_GameResult>().empty(); }, 2));
    EXPECT_EQ(asha.All<AcNetData_SCNotify_GameResult>()[0]._winnerSlotNumberList, std::vector{0});
    // Of the 700 set above, 50 and then 100 went into the pot and nothing came back to the loser,
    // which leaves 550.
    EXPECT_EQ(table->FindPlayer(table->RoomFor(0)._slotList[1]->_userInfo._uId)->purse->Balance(), 700 - 50 - 100);

    for (auto const wrong : {"cards 99 0 AS", "balance x", "plan", "pace"})
        EXPECT_THROW(Type(wrong), std::invalid_argument) << wrong;
    EXPECT_THROW(Type("cards " + index + "0 1S"), std::invalid_argument);
    EXPECT_THROW(Type("cards " + index + "0 AS KS QS JS"), std::invalid_argument) << "a hand has three";
    // Seat 4 is empty, as only seats 0 and 1 are taken.
    EXPECT_THROW(Type("balance " + index + "4 5"), std::invalid_argument);
}
