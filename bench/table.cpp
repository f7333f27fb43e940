// A frame of the whole game while five people are dealt their cards, drawn in software. Its median is what counts, and
// the memory that the client and the practice server take together.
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

static void Deal(benchmark::State& state)
{
    Table table;
    table.SetUp();
    table.StartHand();
    table.WaitForRound(eRoundState::STATE_DEFAULTCARDRECEIVE);
    auto screen = std::make_unique<Screen>(Surface::OpenOffscreen(1920, 1200));
    table.application->Step(1 / 30.);
    std::vector<double> frames;
    for (auto _ : state) {
        auto const start = std::chrono::steady_clock::now();
        table.application->Step(1 / 30.);
        frames.push_back(std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count());
    }
    std::ranges::sort(frames);
    state.counters["median_ms"] = frames[frames.size() / 2];
    state.counters["worst_ms"] = frames.back();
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
