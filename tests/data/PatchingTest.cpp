#include "data/PatchTest.h"
#include "engine/device/Device.h"
#include <httplib.h>

using Files = std::vector<std::string>;

namespace {
struct Gauge final : Component, PatchGauge {
    std::vector<float> values;
    void OnGage() override { values.push_back(0); }
    void OnFakeGage() override { values.push_back(-1); }
    void SetPatchGage(float value) override { values.push_back(value); }
};

struct Patching : PatchTest {
    Patching()
    {
        Publish("cards/cards.txt", "cards");
        Publish("cards/needs", "felt");
        Publish("felt/felt.txt", "felt");
        Publish("sound/click.txt", "click");
        Publish("tables/GameRoom.csv", "id");
    }

    // What the client asked for on its way through the title.
    Files PassTitle()
    {
        StartClient();
        auto& gauge = application->Root().AddChild("Gauge").Add<Gauge>();
        manager->gauge = &gauge;
        Finish(manager->CheckAsset());
        if (manager->Succeeded())
            Finish(manager->LoadObject());
        gaugeValues = gauge.values;
        return server->TakeRequests();
    }
    std::string Cached(const std::string& name)
    {
        auto const bundle = manager->Open(name);
        return bundle ? *bundle->Find(name + ".txt") : "none";
    }

    std::vector<float> gaugeValues;
};
}

TEST_F(Patching, FetchesAllAtFirstAndThenWhatChanged)
{
    EXPECT_EQ(PassTitle(),
        (Files{"Android/version.txt", "Android/Android", "Android/cards", "Android/felt", "Android/sound"}));
    EXPECT_EQ(gaugeValues, (std::vector{0.f, 0.25f, 0.5f, 0.75f, 1.f}));
    EXPECT_EQ(manager->AssetList(), (Files{"felt", "cards", "sound", "tables"}));

    EXPECT_EQ(PassTitle(), Files{"Android/version.txt"}) << "nothing has changed";
    EXPECT_EQ(gaugeValues, std::vector{-1.f});
    EXPECT_EQ(manager->AssetList().size(), 4u);

    Publish("cards/cards.txt", "better cards");
    EXPECT_EQ(PassTitle(), (Files{"Android/version.txt", "Android/Android", "Android/cards"}));
    EXPECT_EQ(Cached("cards"), "better cards");

    std::filesystem::remove(dataFolder / "AssetBundles/felt.bundle");
    EXPECT_EQ(PassTitle(), (Files{"Android/version.txt", "Android/felt"}));
}

TEST_F(Patching, KeepsTheGoodFilesAndGoesOnAtTheNextStart)
{
    PassTitle();
    Publish("cards/cards.txt", "better cards");
    Publish("felt/felt.txt", "better felt");
    for (auto const fault :
        {PatchFault::Gone, PatchFault::Broken, PatchFault::BreaksOff, PatchFault::Damaged, PatchFault::Exchanged}) {
        server->SetFault("Android/felt", fault);
        PassTitle();
        EXPECT_FALSE(manager->Succeeded()) << int(fault);
        EXPECT_EQ(Cached("felt"), "felt") << int(fault);
        EXPECT_LT(gaugeValues.back(), 1) << "the title must not go on";
    }
    EXPECT_EQ(Cached("cards"), "better cards");
    server->SetFault("Android/felt", PatchFault::Slow);
    EXPECT_EQ(PassTitle(), (Files{"Android/version.txt", "Android/Android", "Android/felt"}));
    EXPECT_EQ(Cached("felt"), "better felt");
}

TEST_F(Patching, RefusesAManifestThatIsNotAsItShouldBe)
{
    for (auto const fault : {PatchFault::Gone, PatchFault::BreaksOff, PatchFault::Damaged, PatchFault::Exchanged,
             PatchFault::NamesOutside}) {
        server->SetFault("Android/Android", fault);
        PassTitle();
        EXPECT_FALSE(manager->Succeeded()) << int(fault);
        EXPECT_FALSE(std::filesystem::exists(dataFolder / "AssetBundles")) << int(fault);
    }
    server->SetFault("Android/Android", PatchFault::None);
    PassTitle();
    EXPECT_TRUE(manager->Succeeded()) << "nothing of it was kept";
}

TEST_F(Patching, StartsAnewWithoutASavedManifestThatCannotBeRead)
{
    PassTitle();
    std::ofstream{dataFolder / "AssetBundles/Android.bundle"} << "half a";
    PassTitle();
    EXPECT_TRUE(Device::Instance().wantsRelaunch);
    EXPECT_EQ(PassTitle(), (Files{"Android/version.txt", "Android/Android"}));
    EXPECT_FALSE(Device::Instance().wantsRelaunch);
    EXPECT_TRUE(manager->Succeeded());
}

TEST_F(Patching, AFullDiskStopsNobody)
{
    StartClient();
    std::ofstream{dataFolder / "AssetBundles"} << "no folder can be made here";
    Finish(manager->DownloadTables());
    EXPECT_TRUE(manager->Succeeded());
    EXPECT_TRUE(manager->Open("tables"));
    Finish(manager->CheckAsset());
    Finish(manager->LoadObject());
    EXPECT_TRUE(manager->Succeeded());
    EXPECT_EQ(Cached("cards"), "cards");
}

TEST_F(Patching, RefusesNamesThatTakeAnotherPlace)
{
    StartClient();
    for (auto const name :
        {"Android.bundle/x", "./tables", "tables.bundle/x", "a//b", "../x", "/x", ".hidden", "a/./b"}) {
        auto const manifest = BundleManifest{{{name, {}, {}}}}.Pack();
        std::ofstream{patch / "Android/Android"} << manifest;
        Finish(manager->CheckAsset());
        EXPECT_FALSE(manager->Succeeded()) << name;
    }
}

TEST_F(Patching, FetchesAManifestAnewThatListsWhatIsNotThere)
{
    PassTitle();
    auto manifest = BundleManifest{{{"felt", {{1}}, {}}}}.Pack();
    std::ofstream{dataFolder / "AssetBundles/Android.bundle"} << manifest; // as a false server gave it
    PassTitle();
    EXPECT_FALSE(manager->Succeeded());
    PassTitle();
    EXPECT_TRUE(manager->Succeeded());
}

TEST_F(Patching, FetchesWhatCannotBeUsedOnceMoreForEachVersion)
{
    PassTitle();
    auto const isFetched = [this] {
        manager->Forget("felt");
        return std::ranges::count(PassTitle(), "Android/felt") > 0;
    };
    EXPECT_TRUE(isFetched());
    EXPECT_FALSE(isFetched());
    Publish("felt/felt.txt", "darker felt");
    PassTitle();
    EXPECT_TRUE(isFetched());
    EXPECT_FALSE(isFetched());
}

TEST_F(Patching, TakesTablesForTablesOnly)
{
    StartClient();
    Finish(manager->DownloadTables());
    EXPECT_TRUE(manager->Succeeded());
    std::filesystem::copy_file(
        patch / "Android/cards", patch / "Android/tables", std::filesystem::copy_options::overwrite_existing);
    Finish(manager->DownloadTables());
    EXPECT_FALSE(manager->Succeeded());
    EXPECT_TRUE(manager->Open("tables")->Find("GameRoom.csv"));
}

TEST_F(Patching, ASilentServerIsGivenUpWithinSecondsForWhatIsStored)
{
    PassTitle();
    httplib::Server silent;
    silent.Get(".*", [](auto&, auto&) { std::this_thread::sleep_for(std::chrono::seconds{9}); });
    auto const port = silent.bind_to_any_port("127.0.0.1");
    std::jthread const serving{[&] { silent.listen_after_bind(); }};
    manager->patchAddress = "http://127.0.0.1:" + std::to_string(port) + "/";
    auto const start = std::chrono::steady_clock::now();
    for (auto const running = manager->StartRoutine(manager->DownloadTables()); running.Running(); Run(0.05))
        std::this_thread::sleep_for(std::chrono::milliseconds{5});
    EXPECT_FALSE(manager->Succeeded());
    EXPECT_TRUE(manager->IsServerSilent());
    Finish(manager->CheckAsset());
    EXPECT_TRUE(manager->Succeeded());
    EXPECT_EQ(manager->AssetList().size(), 4u);
    std::filesystem::remove(dataFolder / "AssetBundles/felt.bundle");
    Finish(manager->CheckAsset());
    EXPECT_FALSE(manager->Succeeded()) << "nobody plays without felt";
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds{8});
    silent.stop();
}
