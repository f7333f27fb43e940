#include "foundation_ext/processing/ReadyProcesses.h"
#include "foundation_ext/processing/Repeats.h"
#include "foundation_ext/processing/Sequences.h"
#include <cmath>
#include <gtest/gtest.h>
#include <limits>

using namespace Orvo;
using namespace Orvo::Processing;

static constexpr float infinite = std::numeric_limits<float>::infinity();

namespace {
struct Skipped : FiniteProcess {
    using FiniteProcess::FiniteProcess;
    bool OnUpdateStart() override { return true; }
};
}

static std::shared_ptr<Wait> Waiting(float seconds, std::function<void()> over = {}, std::function<void()> stopped = {})
{
    return std::make_shared<Wait>(seconds, std::move(over), std::move(stopped));
}

static auto Counting(int& count)
{
    return std::make_shared<CallFunction>([&count] { ++count; });
}

TEST(FiniteComposites, HandOnTheRestOfAStep)
{
    struct {
        const char* name;
        std::shared_ptr<IFiniteProcess> process;
        std::vector<float> steps, elapsed, normalized;
    } const cases[] = {
        {"sequence",
            std::make_shared<FiniteSequence>(std::vector<std::shared_ptr<IFiniteProcess>>{Waiting(1), Waiting(2)}),
            {0, 1.5, 1.5, 1}, {0, 1.5, 3, 3}, {0, 0.5, 1, 1}},
        {"uneven",
            std::make_shared<FiniteSequence>(std::vector<std::shared_ptr<IFiniteProcess>>{Waiting(1), Waiting(9)}),
            {0, 1.5, 1}, {0, 1.5, 2.5}, {0, 0.15f, 0.25}},
        {"repeat", std::make_shared<FiniteRepeat>(3, Waiting(1)), {0, 2.5, 1, 1}, {0, 2.5, 3, 3}, {0, 2.5f / 3, 1, 1}},
        {"repeated repeat", std::make_shared<FiniteRepeat>(2, std::make_shared<FiniteRepeat>(2, Waiting(1))),
            {0, 2.5, 1, 1}, {0, 2.5, 3.5, 4}, {0, 0.625, 0.875, 1}},
        {"endless", std::make_shared<FiniteRepeatInfinity>(Waiting(1)), {0, 2.5, 100}, {0, 2.5, 102.5}, {0, 0, 0}},
        {"endless child", std::make_shared<FiniteRepeat>(2, Waiting(infinite)), {0, 2.5, 1}, {0, 2.5, 3.5}, {0, 0, 0}},
        {"no length", std::make_shared<FiniteRepeat>(3, Waiting(0)), {1}, {0}, {1}},
    };
    for (auto const& [name, process, steps, elapsed, normalized] : cases)
        for (int run = 0; run < 2; ++run) {
            process->Start();
            for (std::size_t i = 0; i < steps.size(); ++i) {
                process->Update(steps[i]);
                EXPECT_FLOAT_EQ(process->Elapsed(), elapsed[i]) << name << " " << i;
                EXPECT_FLOAT_EQ(process->Normalized(), normalized[i]) << name << " " << i;
                EXPECT_EQ(process->IsFinished(), normalized[i] == 1) << name;
            }
            process->Stop();
        }
}

TEST(FiniteComposites, GiveTheTimeOfASkippedProcessToTheNext)
{
    FiniteSequence sequence{{std::make_shared<Skipped>(5), Waiting(1)}};
    sequence.Start();
    sequence.Update(0.4f);
    EXPECT_FLOAT_EQ(sequence.Elapsed(), 5.4f);
    sequence.Update(0.6f);
    EXPECT_TRUE(sequence.IsFinished());

    using Processes = std::vector<std::shared_ptr<IFiniteProcess>>;
    auto const inner = std::make_shared<FiniteSequence>(Processes{std::make_shared<Skipped>(5), Waiting(1)});
    auto const last = Waiting(2);
    FiniteSequence outer{Processes{inner, last}};
    outer.Start();
    outer.Update(2.5f);
    EXPECT_FLOAT_EQ(last->Elapsed(), 1.5f) << "also after one within another sequence";
}

TEST(Composites, RunWhatTakesNoTime)
{
    int count = 0;
    struct {
        std::shared_ptr<IProcess> process;
        int afterOne, afterThree;
    } const cases[] = {
        {std::make_shared<Sequence>(std::vector<std::shared_ptr<IProcess>>{Counting(count), Counting(count)}), 2, 4},
        {std::make_shared<Repeat>(2, Counting(count)), 2, 4},
        {std::make_shared<RepeatInfinity>(Counting(count)), 1, 3},
        {std::make_shared<FiniteRepeatInfinity>(Counting(count)), 1, 3},
        {std::make_shared<FiniteRepeatInfinity>(std::make_shared<Skipped>(1)), 0, 0},
    };
    for (auto const& [process, afterOne, afterThree] : cases) {
        count = 0;
        process->Start();
        process->Update(1);
        EXPECT_EQ(count, afterOne);
        process->Update(1); // a finished one takes its last step once more
        process->Update(1);
        EXPECT_EQ(count, afterThree);
    }
    Sequence empty{{}};
    empty.Start();
    EXPECT_TRUE(empty.IsFinished());
    empty.Update(1);
}

TEST(Composites, StartEachProcessAfresh)
{
    int rounds = 0;
    RepeatInfinity repeat{Waiting(1, [&rounds] { ++rounds; })};
    repeat.Start();
    for (int i = 0; i < 7; ++i)
        repeat.Update(1);
    EXPECT_EQ(rounds, 6); // the very first update gets no time
}

TEST(Composites, StopWithTheirProcessAndItWithThem)
{
    std::shared_ptr<Sequence> sequence;
    std::shared_ptr<Wait> second;
    std::string said;
    auto const build = [&](std::function<void()> over) {
        second = Waiting(0, over, [&said] { said += "stopped "; });
        sequence = std::make_shared<Sequence>(std::vector<std::shared_ptr<IProcess>>{Waiting(0), second, Waiting(0)});
        sequence->Start();
        sequence->Update(1);
    };
    build([&] { sequence->Stop(); });
    EXPECT_FALSE(sequence->IsRunning() || second->IsRunning());
    build([&] { second->Stop(); });
    EXPECT_FALSE(sequence->IsRunning());
    build([&] { sequence.reset(); });
    EXPECT_FALSE(sequence);
    EXPECT_EQ(said, "stopped stopped stopped ");

    Repeat repeat{2, second = Waiting(1)};
    repeat.Start();
    second->Stop();
    EXPECT_THROW(repeat.Update(1), InvalidOperationError);
}

TEST(Composites, StopWithAProcessThatStopsAsItStarts)
{
    struct Shy : FiniteProcess {
        using FiniteProcess::FiniteProcess;
        void OnStart() override { Stop(); }
    };
    FiniteSequence sequence{{Waiting(1), std::make_shared<Shy>(1)}};
    sequence.Start();
    sequence.Update(0);
    sequence.Update(1.5f);
    EXPECT_FALSE(sequence.IsRunning());
    Repeat repeat{2, std::make_shared<Shy>(1)};
    repeat.Start();
    EXPECT_FALSE(repeat.IsRunning());
}

TEST(Composites, RefuseWhatCannotRun)
{
    auto const running = Waiting(1);
    running->Start();
    auto const message = [](auto make) -> std::string {
        try {
            make();
        } catch (const ArgumentError& error) {
            return error.what();
        }
        return "";
    };
    EXPECT_EQ(message([&] { Sequence{{Waiting(1), running}}; }), "실행 중인 프로세스를 추가할 수 없습니다.");
    EXPECT_EQ(message([&] { FiniteSequence{{nullptr, running}}; }), "null 값을 가질 수 없습니다.");
    EXPECT_EQ(message([] { Repeat{0, Waiting(1)}; }), "1보다 작을 수 없습니다.");
    EXPECT_EQ(message([] { FiniteRepeat{-1, Waiting(1)}; }), "1보다 작을 수 없습니다.");
    EXPECT_THROW(RepeatInfinity{nullptr}, ArgumentNullError);
}
