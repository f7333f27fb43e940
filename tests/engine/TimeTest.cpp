/*
 * Drives coroutine routines, tweens, sequences and watches through simulated seconds and checks
 * what they leave behind. Coroutine bodies and callbacks append words to one shared string, and
 * reading it through the fixture also empties it, so a check sees only what was written since the
 * last reading. The fixture clears the string and puts a player component on a fresh child object;
 * tests start work on these, run the clock for a while and compare trace, position or count.
 */
#include "engine/Routine.h"
#include "engine/Tween.h"
#include "engine/Watch.h"
#include "support/EngineTest.h"

namespace {
// Kept at namespace scope because the player's coroutines and the callbacks without captures both
// write to it.
std::string trace;

struct Player : Component {
    int count = 0;

    // Pauses after the last card too, so the full stop comes one pause later than the last "c".
    // With no cards it is written at once.
    Routine Deal(int cards, float pause)
    {
        std::string const sign(40, 'c'); // long enough to live outside the frame
        for (int card = 0; card < cards; ++card) {
            trace += sign.substr(0, 1);
            co_await Seconds{pause};
        }
        trace += ".";
    }
    Routine Nested(int times)
    {
        // AtOnce finishes without ever waiting. With 100'000 rounds, an await that kept stack
        // space for each finished child would overflow here.
        for (; times > 0; --times)
            co_await AtOnce();
        co_await Deal(2, 0.1f);
        trace += "!";
    }
    Routine AtOnce()
    {
        ++count;
        co_return;
    }
    Routine HidesItself()
    {
        // Waiting first moves the rest into a later frame, so the object is hidden while the clock
        // runs and not inside StartRoutine.
        co_await NextFrame{};
        // Hiding the owner does not cut the running step short: "hidden " is still written, and
        // only the next wait never returns.
        Object().SetActive(false);
        trace += "hidden ";
        co_await NextFrame{};
        trace += "never ";
    }
    Routine Ends()
    {
        co_await NextFrame{};
        Object().Destroy();
        // Even this wait must not come back once the owner is destroyed.
        co_await EndOfFrame{};
        trace += "never ";
    }
    Routine Throws()
    {
        co_await NextFrame{};
        throw std::runtime_error("oops");
    }
};

struct Time : EngineTest {
    // The string outlives a fixture, so words left by the previous test would otherwise show up in
    // this one.
    Time() { trace.clear(); }
    std::string Trace() { return std::exchange(trace, {}); }
    // Declared before the object because members are initialised in this order and the object is
    // taken from the player.
    Player& player = application->Scene().AddChild("player").Add<Player>();
    SceneObject& object = player.Object();
};
}

TEST_F(Time, ARoutineRunsToItsFirstWaitAtOnceAndThenByTheClock)
{
    player.StartRoutine(player.Deal(15, 0.1f));
    EXPECT_EQ(Trace(), "c");
    // The 15 pauses of 0.1 fill the 1.5 seconds exactly. The final stop is reached in time only if
    // what a frame overshoots is carried into the next wait.
    application->Run(1.5, 25);
    EXPECT_EQ(Trace(), "cccccccccccccc.") << "the frames' remainders do not add up";

    player.StartRoutine(player.Nested(100'000));
    // Already complete when StartRoutine returns, since nothing before Deal waits. Deal has then
    // written its first "c" as well.
    EXPECT_EQ(player.count, 100'000);
    Run(1);
    EXPECT_EQ(Trace(), "cc.!");
}

TEST_F(Time, ARoutineEndsWithItsOwnersShowing)
{
    auto const handle = player.StartRoutine(player.HidesItself());
    Run(0.2);
    EXPECT_FALSE(handle.Running());
    // Deal writes its "c" before its first wait, so the missing letter proves that a routine
    // started on a hidden object does not run even that far. Showing the object again does not
    // revive it.
    player.StartRoutine(player.Deal(1, 0));
    object.SetActive(true);
    Run(0.2);
    EXPECT_EQ(Trace(), "hidden ") << "neither goes on, nor starts while hidden";
    player.StartRoutine(player.Throws());
    Run(0.2);
    // An exception ends up as an error line headed by the owning object's name.
    EXPECT_EQ(TakeErrors(), std::vector<std::string>{"player: oops"});
    auto const last = player.StartRoutine(player.Ends());
    Run(0.2);
    EXPECT_FALSE(last.Running());
    EXPECT_EQ(Trace(), "");
}

TEST_F(Time, KillLeavesATweenWhereItIsAndCompletePutsItAtItsEnd)
{
    // Starts again from zero each time. Being linear over one second, the tween stands at 50 after
    // half of it.
    auto const move = [&] {
        object.position = {};
        return Tween::PositionX(&object, 100, 1)
            .Ease(Easing::Linear)
            .Then(&player, [] { trace += "then "; })
            .Finally(&player, [] { trace += "finally "; });
    };
    auto tween = move();
    Run(0.5);
    // Killing skips Then but still runs Finally. The tolerance of 2 below allows for the length of
    // a frame.
    tween.Kill();
    Run(1);
    EXPECT_NEAR(object.position.x, 50, 2);
    EXPECT_EQ(Trace(), "finally ");

    move().Complete();
    EXPECT_EQ(object.position.x, 100);
    EXPECT_EQ(Trace(), "then finally ");

    tween = move();
    Run(1.1);
    EXPECT_EQ(Trace(), "then finally ");
    tween.Complete();
    EXPECT_EQ(Trace(), "") << "it is over";

    move();
    // The player sits on this same object, so the callbacks' owner goes together with the tween's
    // target and not even Finally is heard.
    object.Destroy();
    Run(2);
    EXPECT_EQ(Trace(), "") << "silent when its target is gone";
}

TEST_F(Time, APausedTweenIsKilledLikeAnyOther)
{
    auto const paused = Tween::PositionX(&object, 100, 1).Id("x").Finally(&player, [] { trace += "finally "; });
    Run(0.5);
    paused.Pause();
    Run(0.5);
    // The id must find the tween although it is paused, and Finally runs as for a moving one.
    Tween::KillId("x");
    // Playing a killed tween must not bring it back, which the unchanged x proves.
    paused.Play();
    float const x = object.position.x;
    Run(1);
    EXPECT_EQ(object.position.x, x);
    EXPECT_EQ(Trace(), "finally ");

    // Made first but played last. It aims at 1 and the endless one at 2, so a position above 1
    // shows whose value was written last.
    auto const older = Tween::PositionX(&object, 1, 0.1f).Paused();
    Tween::PositionX(&object, 2, 0.1f).Loop(Endless);
    Run(0.2);
    older.Play();
    Run(0.1);
    EXPECT_GT(object.position.x, 1) << "the one made later wins, whenever they are played";
}

TEST_F(Time, ALongFrameSkipsNoMovement)
{
    Tween::PositionX(&object, 100, 0.2f).Ease(Easing::Linear);
    auto const before = application->LocalTime();
    // LocalTime takes the whole hour, 3600 seconds as 3'600'000 milliseconds, while the tween is
    // moved by less than 0.12 of its 0.2 seconds and stays below 60.
    application->Step(3600);
    EXPECT_LT(object.position.x, 60);
    EXPECT_EQ(application->LocalTime() - before, 3'600'000);
}

TEST_F(Time, ASlowMovementShowsFewerPicturesAndArrivesInTime)
{
    int pictures = 0;
    auto& other = application->Scene().AddChild("other");
    // At 15 pictures a second, three seconds give about 45 updates for each of the two objects.
    for (auto* const moved : {&object, &other})
        Tween::PositionX(moved, 90, 3).Ease(Easing::Linear).Pictures(15).OnUpdate(moved, [&] { ++pictures; });
    application->Run(0.5);
    float const begun = other.position.x;
    // The speed is 90 / 3 = 30 a second, so half a second gives 15. One picture covers 30 / 15 = 2
    // units, hence the tolerance.
    EXPECT_NEAR(begun, 15, 2.1f);
    // Both objects must change in the same frames, or one would be a picture ahead.
    EXPECT_EQ(object.position.x, begun);
    application->Run(2.6);
    EXPECT_EQ(object.position.x, 90);
    EXPECT_NEAR(pictures, 2 * 45, 4);
}

TEST_F(Time, ASequenceRunsItsPartsFromWhereTheyFindTheirTargets)
{
    object.position = {5, 0};
    // On the sequence's clock x moves during the first second, with y joined for its first half.
    // The wait lasts until 2, where the call runs, and x goes back to 0 by 3.
    auto const sequence = Tween::Sequence()
                              .Append(Tween::PositionX(&object, 10, 1))
                              .Join(Tween::PositionY(&object, 10, 0.5f))
                              .Wait(1)
                              .Call(&player, [] { trace += "call "; })
                              .Append(Tween::PositionX(&object, 0, 1))
                              .Then(&player, [] { trace += "end "; })
                              .Paused();
    Run(1);
    EXPECT_EQ(object.position.x, 5);
    sequence.Play();
    // This stops inside the wait: both movements are over and the call is still to come.
    Run(1.5);
    EXPECT_EQ(object.position, Vec3(10, 10));
    EXPECT_EQ(Trace(), "");
    Run(2);
    EXPECT_EQ(object.position, Vec3(0, 10));
    EXPECT_EQ(Trace(), "call end ");
    // The first part begins at the remembered 5, not at the 0 where the last run left x.
    sequence.Restart();
    Run(0.01);
    EXPECT_NEAR(object.position.x, 5, 1) << "from its first values";
    // Jumping to the end still runs the call and Then that lie on the way.
    sequence.Complete();
    EXPECT_EQ(Trace(), "call end ");
    EXPECT_EQ(object.position.x, 0);
    sequence.Rewind();
    EXPECT_EQ(object.position, Vec3(5, 0));
}

TEST_F(Time, EveryPartOfASequenceComesToItsEnd)
{
    auto const count = [this] { ++player.count; };
    // Multiples of 0.37 are not exact in floating point, so part ends and sequence ends may differ
    // by a rounding. Neither that nor the second part's zero length may lose a Then: 300 sequences
    // with two each make 600.
    for (int i = 0; i < 300; ++i)
        Tween::Sequence()
            .Wait(static_cast<float>(i) * 0.37f)
            .Append(Tween::PositionX(&object, 1, 0.1f).Then(&player, count))
            .Append(Tween::PositionY(&object, 1, 0).Loop(2).Then(&player, count))
            .Complete();
    EXPECT_EQ(player.count, 600);
}

TEST_F(Time, LoopsRestartOrSwing)
{
    // The tween passes 10 units a second. After 1.3 seconds a restarted loop stands at 3 and a
    // swinging one at 10 - 3 = 7; after 2.3 the swing goes forward again, at 3. Killing it keeps
    // the endless tween out of the next round.
    auto const at = [&](float seconds, Loops loops) {
        object.position = {};
        auto const tween = Tween::PositionX(&object, 10, 1).Ease(Easing::Linear).Loop(Endless, loops);
        application->Run(seconds, 100);
        tween.Kill();
        return object.position.x;
    };
    EXPECT_NEAR(at(1.3f, Loops::Restart), 3, 0.2);
    EXPECT_NEAR(at(1.3f, Loops::BackAndForth), 7, 0.2);
    EXPECT_NEAR(at(2.3f, Loops::BackAndForth), 3, 0.2);
}

TEST_F(Time, ACallbackMayRestartOrKillItsTween)
{
    // The callback holds the variable by reference, so it restarts the tween through the handle
    // assigned here. Two restarts make three endings.
    Tween tween = Tween::PositionX(&object, 10, 0.1f).Then(&player, [&] {
        if (++player.count < 3)
            tween.Restart();
    });
    Run(1);
    EXPECT_EQ(player.count, 3);

    auto const swing = Tween::Scale(&object, 2, 0.1f).Loop(Endless).OnLoop(&player, [&] {
        ++player.count;
        // Kills the tween from inside its own report, so the count rises once, from 3 to 4,
        // despite the endless loop.
        Tween::KillTarget(&object);
    });
    Run(1);
    EXPECT_EQ(player.count, 4);
    EXPECT_FALSE(swing.Playing());
}

TEST_F(Time, AWatchReportsTheFirstValueAtOnceAndThenChanges)
{
    WatchGroup group;
    int chips = 5;
    group.Watch([&] { return chips; }, [](int value) { trace += std::to_string(value) + " "; });
    EXPECT_EQ(Trace(), "5 ");
    // Unlike Watch, this does not report the present value; otherwise the group would be cleared
    // right here.
    group.WatchChanges([&] { return chips; }, [&](int) { group.Clear(); });
    Run(0.2);
    EXPECT_EQ(Trace(), "");
    // The first watch still reports 7, then the second clears the group while a report is running.
    chips = 7;
    Run(0.2);
    EXPECT_EQ(Trace(), "7 ");
    chips = 8;
    Run(0.2);
    EXPECT_EQ(Trace(), "") << "cleared inside a report";

    // The group can be used again after being cleared. Within one second "again" falls at 0.4 and
    // 0.8, with "once" between them at 0.5.
    group.After(0.5f, [] { trace += "once "; });
    group.Every(0.4f, [] { trace += "again "; });
    Run(1);
    EXPECT_EQ(Trace(), "again once again ");
}

TEST_F(Time, TenIdleMinutesPassInAMoment)
{
    for (int i = 0; i < 500; ++i)
        object.AddChild("idle").Add<Component>();
    // Measures real time, while Run below advances 600 simulated seconds.
    auto const start = std::chrono::steady_clock::now();
    Run(600);
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds{1});
}
