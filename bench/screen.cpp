// Our own share of a frame for a table-like tree: 200 plain objects, 300 pictures and 50 texts in panels. The picture
// rests, so the frame holds the layout and the building of the lists, but no drawing.
#include "engine/Screen.h"
#include "engine/Layout.h"
#include <benchmark/benchmark.h>

static std::string Table()
{
    std::string xml = "<panel>";
    for (int seat = 0; seat < 50; ++seat) {
        xml += "<column style='tile' size='180 120' padding='8' gap='4' at='" + std::to_string(seat % 10 * 190 - 860)
            + ' ' + std::to_string(seat / 10 * 130 - 400) + "'><text style='small' text='Player " + std::to_string(seat)
            + "'/><row gap='2'>";
        for (int picture = 0; picture < 6; ++picture)
            xml += "<image sprite='gem' size='24'/>";
        xml += "</row><panel size='1'/><panel size='1'/><panel size='1'/><panel size='1'/></column>";
    }
    return xml + "</panel>";
}

static void FrameAtRest(benchmark::State& state)
{
    Application application{{BUILD_FOLDER "/assets", {}}};
    Screen screen{Surface::OpenOffscreen(1920, 1200)};
    application.Scene().Add(BuildLayoutText(Table()));
    application.Run(0.5);
    for (auto _ : state)
        application.Step(1 / 30.);
}
BENCHMARK(FrameAtRest)->Unit(benchmark::kMillisecond);

BENCHMARK_MAIN();
