/*
 * Wins and losses are added through the history manager, then read from the stored text and, after
 * a restart, from a new manager. This shows that they are counted by preset and mode and outlast
 * the game.
 */
#include "engine/Storage.h"
#include "multi_table/AutoHistoryManager.h"
#include "support/EngineTest.h"

using namespace Brenvik::Dalmora;

namespace {
struct AutoHistory : EngineTest {
    AutoHistoryManager& Open() { return application->Scene().AddChild("history").Add<AutoHistoryManager>(); }
    static std::string Stored(int preset)
    {
        return Preferences::Instance().GetString("AutoHistory" + std::to_string(preset));
    }
};
}

TEST_F(AutoHistory, IsCountedByPresetAndModeAndStaysOnTheDevice)
{
    auto& before = Open();
    Run(0.1);
    before.AddAutoHistory(1, 10101, true);
    before.AddAutoHistory(1, 10102, false);
    before.AddAutoHistory(1, 10101, true);
    EXPECT_EQ(Stored(1),
        R"({"autoHistoryInfoList":[{"gameModeId":10101,"win":2,"lose":0},{"gameModeId":10102,"win":0,"lose":1}]})");
    Restart();
    auto& after = Open();
    Run(0.1);
    // Total adds up the modes of a preset: two wins in 10101 and one loss in 10102.
    EXPECT_EQ(after.Total(1).win, 2);
    EXPECT_EQ(after.Total(1).lose, 1);
    after.ClearHistory(1);
    // Clearing leaves an empty list where something was stored, and writes nothing for a preset
    // without history.
    after.ClearHistory(2);
    EXPECT_EQ(after.Total(1).win, 0);
    EXPECT_EQ(Stored(1), R"({"autoHistoryInfoList":[]})");
    EXPECT_EQ(Stored(2), "") << "it never had any";
}
