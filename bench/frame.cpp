/*
 * Times one step of a thirtieth of a second over a scene that is filled beforehand, so the making
 * of objects, tweens and watches does not count.
 */
#include "engine/Application.h"
#include "engine/Tween.h"
#include "engine/Watch.h"
#include <benchmark/benchmark.h>

namespace {
struct Moving : Component {
    int frames = 0;
    void Update() override { ++frames; }
};
}

// A busy scene: 2,000 objects of which every tenth has an update, 200 tweens, 200 watches.
static void Frame(benchmark::State& state)
{
    Application application;
    WatchGroup watches;
    int value = 0;
    for (int i = 0; i < 2000; ++i) {
        auto& object = application.Scene().AddChild("object");
        i % 10 == 0 ? object.Add<Moving>() : object.Add<Component>();
        // Objects 1, 11, 21 and so on get a tween and a watch, so none of them is a Moving one,
        // which are at 0, 10, 20.
        if (i % 10 != 1)
            continue;
        Tween::Position(&object, {100, 100}, 1).Loop(Endless, Loops::BackAndForth);
        watches.Watch([&] { return value; }, [](int) {});
    }
    for (auto _ : state)
        application.Step(1 / 30.0);
}
BENCHMARK(Frame)->Unit(benchmark::kMicrosecond);
BENCHMARK_MAIN();
