#include "data/TableManager.h"
#include "data/LoadOrder.h"
#include "data/PatchTest.h"
#include "data/tables/GameRoomTable.h"

using namespace Brenvik::Dalmora;
using Table::GameRoomTable;

namespace {
struct TableLoading : PatchTest {
    TableLoading()
    {
        std::filesystem::create_directories(bundles);
        std::filesystem::copy(SOURCE_FOLDER "/content/tables", bundles / "tables");
        Publish("tables/needs", "");
    }

    bool LoadTable()
    {
        StartClient();
        auto& tables = application->Root().AddChild("Tables").Add<TableManager>();
        Finish(tables.LoadTable());
        return tables.Succeeded();
    }
};
}

TEST_F(TableLoading, LoadsEveryTableFromTheDataBundle)
{
    EXPECT_TRUE(LoadTable());
    EXPECT_EQ(Table::LoadOrder().size(), 49u);
    for (auto table : Table::LoadOrder())
        EXPECT_TRUE(table->IsLoaded()) << table->Name();
    EXPECT_EQ(GameRoomTable::Instance().GetData(101)->BootUpPushShopGoodsUrl,
        server->Address() + "pictures/offer_boot_up.png");
}

TEST_F(TableLoading, FallsBackOnOlderTables)
{
    server->SetFault("Android/tables", PatchFault::Damaged);
    EXPECT_FALSE(LoadTable());
    EXPECT_FALSE(GameRoomTable::Instance().IsLoaded());
    std::filesystem::create_directory(assets);
    std::filesystem::copy(patch / "Android/tables", assets / "tables.bundle");
    EXPECT_FALSE(LoadTable()) << "the title must not go on";
    EXPECT_TRUE(GameRoomTable::Instance().IsLoaded()) << "those that came with the client";

    server->SetFault("Android/tables", PatchFault::None);
    EXPECT_TRUE(LoadTable());
    std::filesystem::remove_all(assets);
    server->SetFault("Android/tables", PatchFault::Broken);
    EXPECT_FALSE(LoadTable());
    EXPECT_TRUE(GameRoomTable::Instance().IsLoaded()) << "those of the last time";
}
