#include "data/TableFolder.h"
#include "support/EngineTest.h"

struct Content : EngineTest {
    Content() { Brenvik::Dalmora::Table::LoadTables(TextInFolder); }
};

TEST_F(Content, LoadsWhole)
{
    for (auto table : Brenvik::Dalmora::Table::LoadOrder())
        EXPECT_TRUE(table->IsLoaded()) << table->Name();
}
