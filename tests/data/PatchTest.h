#pragma once
#include "data/AssetBundleManager.h"
#include "practice/PatchFolder.h"
#include "practice/PatchServer.h"
#include "support/EngineTest.h"
#include <fstream>

// A client and a patch server with content of the test's making.
struct PatchTest : EngineTest {
    std::filesystem::path bundles = dataFolder / "bundles", patch = dataFolder / "patch",
                          assets = dataFolder / "assets";
    std::unique_ptr<PatchServer> server;
    AssetBundleManager* manager = nullptr;

    void Publish(const std::string& file, const std::string& content)
    {
        std::filesystem::create_directories((bundles / file).parent_path());
        std::ofstream{bundles / file} << content;
        WritePatchFolder(bundles, patch);
        if (!server)
            server = std::make_unique<PatchServer>(patch);
    }

    // A new run of the client, on what the last one stored.
    void StartClient()
    {
        application.reset();
        application = std::make_unique<Application>(ApplicationSettings{assets, dataFolder});
        manager = &application->Root().AddChild("Bundles").Add<AssetBundleManager>();
        manager->patchAddress = server->Address();
        server->TakeRequests();
    }

    // The server answers in real time, while pauses pass as fast as the frames do.
    void Finish(Routine routine)
    {
        auto const running = manager->StartRoutine(std::move(routine));
        for (int i = 0; i < 2000 && running.Running(); ++i) {
            std::this_thread::sleep_for(std::chrono::milliseconds{1});
            Run(0.05);
        }
        EXPECT_FALSE(running.Running());
    }
};
