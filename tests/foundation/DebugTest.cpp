/*
 * Checks which log calls still write outside development mode and which debugging calls reach a
 * developer's view. A sink turns each line into its level number, text and object name, so the
 * whole output compares as one string.
 */
#include "foundation/logging/Debug.h"
#include "support/EngineTest.h"

namespace {
class DebugTest : public EngineTest {
protected:
    void SetUp() override
    {
        Log::SetSink([this](LogLevel level, std::string_view text, std::string_view about) {
            lines += std::to_string(static_cast<int>(level)) + std::string(text) + std::string(about) + ' ';
        });
    }
    // The flag is shared by the whole process and would otherwise stay off for later tests.
    void TearDown() override { Log::isDevelopment = true; }
    std::string lines;
};
}

TEST_F(DebugTest, HidesDeveloperLinesFromPlayers)
{
    SceneObject const table{"@table"};
    auto const logAll = [&] {
        lines.clear();
        Debug::Log("a");
        Debug::LogError(1, &table);
        Debug::LogFormat("{0}", 2);
        Debug::LogFormat(&table, "{0}", 3);
        Debug::LogInfo(4.5);
        Debug::LogWarning("b", &table);
        Debug::LogWarningFormat("<{0}>", "c");
        Debug::LogErrorFormat(&table, "{1}", "d");
        Debug::LogException(std::runtime_error("e"));
        Debug::LogCat("a", 1, nullptr, "b");
        Debug::LogErrorCat();
        Debug::Assert(false, "f {0}", 1);
        return lines;
    };
    // These lines appear in both modes. A format that asks for a missing argument is written as it
    // stands, "{1}"; a null in LogCat adds nothing; LogErrorCat without arguments leaves a bare
    // level 2; the failed Assert writes no line.
    std::string const always = "04.5 1b@table 1<c> 2{1}@table 3e 0a1b 2 ";
    EXPECT_EQ(logAll(), "0a 21@table 02 03@table " + always);
    Log::isDevelopment = false;
    EXPECT_EQ(logAll(), always);
}

TEST_F(DebugTest, LeavesTheRestToADevelopersScreen)
{
    struct View : DebugView {
        void Pause() override { log += "pause "; }
        void BreakIntoDebugger() override { log += "break "; }
        void ClearConsole() override { log += "clear "; }
        void DrawLine(Vec3, Vec3 to, Colour, float seconds, bool) override
        {
            log += std::to_string(int(to.x)) + std::to_string(int(seconds));
        }
        std::string log;
    } view;
    // With no view set this does nothing, so the log below holds a single "pause".
    Debug::Break();
    DebugView::current = &view;
    Debug::Break();
    Debug::DebugBreak();
    Debug::ClearDeveloperConsole();
    // A ray is given by start and direction, so it ends at x = 1 + 2 = 3. With its 4 seconds it is
    // logged as "34".
    Debug::DrawRay({1, 0, 0}, {2, 0, 0}, {}, 4);
    Debug::SetDeveloperConsoleVisible(true);
    EXPECT_TRUE(Debug::developerConsoleVisible());
    EXPECT_EQ(view.log, "pause break clear 34");
    // The view lives on this function's stack, so the pointer must be reset before it goes.
    DebugView::current = nullptr;
}
