#include "foundation/csv/CsvReader.h"
#include <benchmark/benchmark.h>

// A data table of 20 MB: numbers, names and some quoted sentences. The mark to hold is 200 MB a second.
static std::string Table()
{
    std::string csv = "id,name,modeId,bootChip,minChip,maxChip,rate,description\r\n";
    for (int i = 0; csv.size() < 20'000'000; ++i) {
        csv += std::to_string(i) + ",GameRoom_" + std::to_string(i % 97) + ",3,100000,2500000,0,0.125,";
        csv += i % 4 ? "A table for four players\r\n" : "\"Say \"\"pack\"\", then leave\"\r\n";
    }
    return csv;
}

static void ReadTable(benchmark::State& state)
{
    auto reader = Orvo::Csv::CsvReader::Create(Table(), Orvo::Csv::CsvReaderSettings{','});
    std::size_t size = 0;
    for (auto _ : state) {
        for (reader->Reset(); reader->Read();)
            benchmark::DoNotOptimize((*reader)[0].data());
        size += 20'000'000;
    }
    state.SetBytesProcessed(static_cast<std::int64_t>(size));
}
BENCHMARK(ReadTable)->Unit(benchmark::kMillisecond);

BENCHMARK_MAIN();
