/*
 * Times LoadTables on texts held in memory. Texts reads each table of LoadOrder once,
 * GrowSentences lengthens one of them before the timing starts, and LoadAll hands the loader each
 * text by its name. The count of rows is kept alongside, for a rate of rows a second.
 */
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Application.h"
#include "tests/data/TableFolder.h"
#include <benchmark/benchmark.h>

using namespace Brenvik::Dalmora::Table;

// The shipped texts, read beforehand, so that loading alone is measured.
struct Texts {
    std::map<std::string, std::string> byName;
    std::int64_t rows = 0;

    Texts()
    {
        for (auto table : LoadOrder())
            byName[table->Name()] = *TextInFolder(table->Name());
        // The first line of a table names its columns and is not counted: four line ends make
        // three rows.
        for (auto& [name, text] : byName)
            rows += std::ranges::count(text, '\n') - 1;
    }

    void GrowSentences(int count)
    {
        auto& text = byName.at("LocalizationSentence");
        auto const shipped = text.substr(text.find('\n') + 1);
        std::istringstream lines{shipped};
        for (int id = 1'000'000; id < 1'000'000 + count; ++id, ++rows) {
            std::string line;
            if (!std::getline(lines, line)) {
                lines = std::istringstream{shipped};
                std::getline(lines, line);
            }
            // Puts a new id before the first comma, so "17,Hello" becomes "1000000,Hello". When
            // the shipped lines run out, they are used again from the top.
            text += std::to_string(id) + line.substr(line.find(',')) + "\n";
        }
    }
};

static void LoadAll(benchmark::State& state)
{
    Application application;
    Texts texts;
    texts.GrowSentences(static_cast<int>(state.range(0)));
    for (auto _ : state)
        LoadTables([&](auto& name) { return texts.byName.at(name); });
    if (LocalizationSentenceTable::Instance().Count() < state.range(0))
        state.SkipWithError("the sentences did not load");
    state.counters["rows"] =
        benchmark::Counter(static_cast<double>(texts.rows), benchmark::Counter::kIsIterationInvariantRate);
}
BENCHMARK(LoadAll)->Name("shipped tables")->Arg(0)->Unit(benchmark::kMillisecond);
BENCHMARK(LoadAll)->Name("with many sentences")->Arg(100'000)->Unit(benchmark::kMillisecond);

BENCHMARK_MAIN();
