/*
 * Checks the life of processes: started, updated with time steps, then finished and stopped. The
 * test types log each hook into notes, with the time it received, so one string comparison covers
 * calls, order and values. Start comes before Update, and a finished process still counts as
 * running until Stop. Through act a test can also stop, restart or release a process from within a
 * hook.
 */
#include "foundation/Format.h"
#include "foundation_ext/processing/ReadyProcesses.h"
#include <gtest/gtest.h>
#include <limits>

using namespace Orvo;
using namespace Orvo::Processing;

namespace {
// Writes down which hooks ran, with the time they got, and lets a test act in one of them.
template <class Base>
struct Noted : Base {
    using Base::Base;
    std::string notes;
    std::string actsIn;
    std::function<void()> act;
    bool skips = false;

    void Note(const std::string& hook)
    {
        notes += hook + " ";
        // The prefix match picks the hook, also by its time text such as "0". The function is
        // moved out before the call, so it runs once and survives a change of act meanwhile.
        if (hook.starts_with(actsIn) && act)
            std::exchange(act, {})();
    }
    void OnStart() override { Note("start"); }
    void OnFinished() override { Note("finished"); }
    void OnStopped() override { Note("stopped"); }
};

struct Timed : Noted<FiniteProcess> {
    using Noted::Noted;
    bool OnUpdateStart() override { return Note("first"), skips; }
    void OnUpdate(float time) override { Note(ToText(time)); }
};

struct Open : Noted<Process> {
    int updates = 2;
    bool OnUpdateStart() override { return Note("first"), skips; }
    bool OnUpdate(float time) override { return Note(ToText(time)), --updates == 0; }
};

struct Interval : Noted<IntervalProcess> {
    void OnUpdate(float part) override { Note(ToText(part)); }
};
}

TEST(FiniteProcess, GivesItsStepsExactlyItsDuration)
{
    Timed process{2};
    process.Start();
    // The first update after a start passes 0 whatever the step, so elapsed time stays 0. The next
    // passes 1.5, and the last is cut from 1 to the 0.5 still left: 0 + 1.5 + 0.5 = 2, exactly the
    // duration.
    process.Update(0.5);
    EXPECT_EQ(process.Elapsed(), 0);
    process.Update(1.5);
    EXPECT_EQ(process.Elapsed(), 1.5);
    EXPECT_EQ(process.Normalized(), 0.75);
    process.Update(1);
    EXPECT_EQ(process.notes, "start first 0 1.5 0.5 finished ");
    EXPECT_EQ(process.Elapsed(), 2);
    EXPECT_TRUE(process.IsRunning() && process.IsFinished());
    EXPECT_THROW(process.Start(), InvalidOperationError);
    process.Stop();
    process.Stop();
    process.notes.clear();
    // With true the first update passes its real step, 0.5, instead of 0.
    process.Start(true);
    process.Update(0.5);
    EXPECT_EQ(process.notes, "start first 0.5 ");
}

TEST(Processes, EndEarlyOrAtOnce)
{
    // A duration of 0 still gets one update before it finishes. Returning true from OnUpdateStart
    // finishes the process without an update.
    struct {
        float duration;
        bool skips;
        const char* notes;
    } const cases[] = {{0, false, "start first 0 finished "}, {5, true, "start first finished "}};
    for (auto const& [duration, skips, notes] : cases) {
        Timed process{duration};
        process.skips = skips;
        process.Start();
        process.Update(1);
        EXPECT_EQ(process.notes, notes);
        EXPECT_TRUE(process.IsFinished());
    }
    Open open;
    open.Start();
    open.Update(3);
    open.Update(3);
    EXPECT_EQ(open.notes, "start first 0 3 finished ");
    Process plain;
    plain.Start();
    plain.Update(1);
    EXPECT_TRUE(plain.IsFinished());
}

TEST(Processes, CanBeStoppedStartedAgainAndLetGoByTheirHooks)
{
    for (std::string const hook : {"start", "first", "0", "finished", "stopped"}) {
        auto process = std::make_shared<Timed>(0);
        process->actsIn = hook;
        process->act = [&process] { process.reset(); };
        // Start and Update may release the last shared pointer from a hook, so process is tested
        // before it is used again.
        auto* const it = process.get();
        process->Start();
        if (process)
            it->Update(1);
        if (process)
            it->Stop();
        EXPECT_FALSE(process) << hook;
    }
    Timed stopped{0};
    stopped.actsIn = "0";
    stopped.act = [&stopped] { stopped.Stop(); };
    stopped.Start();
    stopped.Update(1);
    EXPECT_EQ(stopped.notes, "start first 0 stopped ");
    // Restarted inside its own update, the process belongs to a new run. The old update must not
    // finish that run, even though the duration is 0.
    stopped.act = [&stopped] {
        stopped.Stop();
        stopped.Start();
    };
    stopped.Start();
    stopped.Update(1);
    EXPECT_TRUE(stopped.IsRunning());
    EXPECT_FALSE(stopped.IsFinished()) << "it has only begun";
}

TEST(Processes, RefuseMisuse)
{
    Timed process{1};
    EXPECT_THROW(process.Update(1), InvalidOperationError);
    EXPECT_THROW(Interval{}.Update(1), InvalidOperationError);
    EXPECT_THROW(Timed{-1}, ArgumentOutOfRangeError);
    // NaN fails every ordering comparison, so a plain test for a value below 0 would let it
    // through.
    EXPECT_THROW(Timed{std::numeric_limits<float>::quiet_NaN()}, ArgumentOutOfRangeError);
    EXPECT_THROW(CallFunction{{}}, ArgumentNullError);
    EXPECT_THROW(TimeScale{nullptr}, ArgumentNullError);
}

TEST(IntervalProcess, MovesFromOutside)
{
    Interval process;
    // Setting the position calls OnUpdate at once, even before the start, and Start leaves the
    // position at 0.5.
    process.SetNormalized(0.5);
    process.Start();
    EXPECT_EQ(process.Normalized(), 0.5);
    process.Finish();
    EXPECT_EQ(process.notes, "0.5 start finished ");
    EXPECT_TRUE(process.IsFinished());
}

TEST(ReadyProcesses, CallAndWait)
{
    std::string said;
    CallFunction call{[&said] { said += "called "; }};
    call.Start();
    call.Update(1);
    EXPECT_EQ(said, "called ");
    auto const wait = std::make_shared<Wait>(
        1, [&said] { said += "over "; }, [&said] { said += "stopped "; });
    TimeScale scaled{wait};
    EXPECT_THROW(scaled.SetScale(-1), ArgumentOutOfRangeError);
    scaled.SetScale(0);
    scaled.Start();
    // At scale 0 even 300 units of time bring the wait no further, but they use up its first
    // update. At scale 2 a step of 0.5 then counts as 1, the whole duration.
    for (int i = 0; i < 3; ++i)
        scaled.Update(100);
    EXPECT_FALSE(scaled.IsFinished());
    scaled.SetScale(2);
    scaled.Update(0.5);
    scaled.Stop();
    EXPECT_EQ(said, "called over stopped ");
    Wait silent{0};
    silent.Start();
    silent.Update(0);
    silent.Stop();
}
