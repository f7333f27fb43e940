// A frame of the whole game while five people are dealt their cards, drawn in software. Its median is what counts, and
// the memory that the client and the practice server take together. On a busy machine compare the processor time: that
// of the main thread, which prepares each triangle, and that of all threads.
#include "table_view/TableIn3D.h"
#include <benchmark/benchmark.h>
#include <fstream>

namespace {
struct Table : TableIn3D {
    void TestBody() override { }
    using TableIn3D::application;
    using TableIn3D::SetUp;
    using TableIn3D::StartHand;
    using TableIn3D::TearDown;
    using TableIn3D::WaitForRound;
};
}

static double Megabytes()
{
    std::ifstream status{"/proc/self/status"};
    for (std::string word; status >> word;)
        if (word == "VmRSS:") {
            double kilobytes = 0;
            status >> kilobytes;
            return kilobytes / 1024;
        }
    return 0;
}

static double Milliseconds(clockid_t clock)
{
    timespec time{};
    clock_gettime(clock, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}

static void Deal(benchmark::State& state)
{
    Table table;
    table.SetUp();
    table.StartHand();
    table.WaitForRound(eRoundState::STATE_DEFAULTCARDRECEIVE);
    auto screen = std::make_unique<Screen>(Surface::OpenOffscreen(1920, 1200));
    table.application->Step(1 / 30.);
    struct {
        const char* name;
        clockid_t clock;
        std::vector<double> frames{};
    } measures[] = {{"median", CLOCK_MONOTONIC}, {"main_thread", CLOCK_THREAD_CPUTIME_ID},
        {"all_threads", CLOCK_PROCESS_CPUTIME_ID}};
    for (auto _ : state) {
        for (auto& [name, clock, frames] : measures)
            frames.push_back(-Milliseconds(clock));
        table.application->Step(1 / 30.);
        for (auto& [name, clock, frames] : measures)
            frames.back() += Milliseconds(clock);
    }
    for (auto& [name, clock, frames] : measures) {
        std::ranges::sort(frames);
        state.counters[std::string{name} + "_ms"] = frames[frames.size() / 2];
    }
    state.counters["worst_ms"] = measures[0].frames.back();
    state.counters["MB"] = Megabytes();
    screen.reset();
    table.TearDown();
}
BENCHMARK(Deal)->Unit(benchmark::kMillisecond)->Iterations(100)->MeasureProcessCPUTime();

int main(int count, char** arguments)
{
    KeepMemoryForDrawing();
    testing::InitGoogleTest(&count, arguments);
    benchmark::Initialize(&count, arguments);
    benchmark::RunSpecifiedBenchmarks();
}
