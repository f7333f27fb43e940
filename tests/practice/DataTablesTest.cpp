/*
 * Packs the tables from the content folder into a bundle and checks that they load, and that a
 * slot machine table without rows is named in the error.
 */
#include "practice/DataTables.h"
#include "engine/Bundle.h"
#include "engine/Storage.h"
#include <gmock/gmock.h>
#include <gtest/gtest.h>

TEST(ServersTables, NameAMachineThatHasNothingToDraw)
{
    Bundle::Assets tables;
    for (auto& file : std::filesystem::directory_iterator{SOURCE_FOLDER "/content/tables"})
        ReadWhole(file.path(), tables[file.path().filename()]);
    auto const bundle = std::filesystem::path{testing::TempDir()} / "tables";
    // Packs `tables` anew on each call, so the change below takes effect.
    auto const load = [&] {
        WriteWhole(bundle, Bundle::Pack(tables));
        practice::DataTables const loaded{bundle};
    };
    EXPECT_NO_THROW(load());
    auto& symbols = tables.at("SlotMachineSymbolProb.csv");
    // Keeps only the header line.
    symbols.resize(symbols.find('\n') + 1);
    EXPECT_THAT(load, testing::ThrowsMessage<std::runtime_error>(testing::HasSubstr("SlotMachineSymbolProb")));
}
