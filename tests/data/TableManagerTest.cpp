#include "data/TableManager.h"
#include "data/TableFolder.h"
#include "data/tables/GameRoomTable.h"
#include "data/tables/GameSoundTable.h"
#include "engine/Bundle.h"
#include "support/EngineTest.h"

using namespace Brenvik::Dalmora;
using Table::GameRoomTable;

namespace {
struct FakeBundle final : DataBundle {
    bool isDownTable = false;
    int fetches = 0;
    std::string served, cached;

    bool IsDownTable() const override { return isDownTable; }
    Routine Fetch() override
    {
        co_await NextFrame{};
        ++fetches;
        cached = served;
    }
    std::shared_ptr<const Bundle> Open() const override { return Bundle::FromBytes(cached); }
    std::string ContentAddress() const override { return "http://patch"; }
};
}

struct TableLoading : EngineTest {
    TableManager& manager = application->Root().AddChild("Tables").Add<TableManager>();
    std::shared_ptr<FakeBundle> source = std::make_shared<FakeBundle>();

    void Load(std::vector<std::string> names)
    {
        Bundle::Assets assets;
        for (auto& name : names)
            assets["tables/" + name + ".csv"] = TextInFolder(name).value();
        source->served = Bundle::Pack(assets);
        manager.dataBundle = source;
        auto const loading = manager.StartRoutine(manager.LoadTable());
        Run(0.2);
        EXPECT_FALSE(loading.Running());
    }
};

TEST_F(TableLoading, LoadsWhatTheBundleHolds)
{
    Load({"GameRoom"});
    EXPECT_EQ(TakeErrors().size(), 48u) << "one for each table without a text";
    EXPECT_FALSE(Table::GameSoundTable::Instance().IsLoaded());
    ASSERT_TRUE(GameRoomTable::Instance().GetData(101));
    EXPECT_EQ(
        GameRoomTable::Instance().GetData(101)->BootUpPushShopGoodsUrl, "http://patch/pictures/offer_boot_up.png");
}

TEST_F(TableLoading, KeepsTheRowsWithoutAWholeBundle)
{
    Load({"GameRoom"});
    TakeErrors();
    source->cached = "half a file";
    source->isDownTable = true;
    Load({"GameSound"});
    EXPECT_EQ(source->fetches, 1) << "the cached bundle serves while a new one waits";
    EXPECT_TRUE(GameRoomTable::Instance().GetData(101));
}
