#include "engine/device/Device.h"
#include "net/Operations.h"
#include "support/SessionTest.h"

using enum eGameResult;

namespace {
struct Loss : SessionTest {
    struct Disaster {
        const char* name;
        std::function<void()> strike;
        bool endsTheLink;
    };
    std::vector<Disaster> const disasters{
        {"the line is cut",
            [this] {
                server->NetLink().Cut(60);
                facade->NetPeer().Cut(60);
            },
            true},
        {"the server has gone", [this] { StopServer(); }, true},
        {"forced out", [this] { server->EndAll("ForceLogout"); }, true},
        {"the server hangs", [this] { serverHangs = true; }, false},
        {"paused and resumed",
            [this] {
                application->Pause(true);
                Run(1);
                application->Pause(false);
            },
            false},
        {"another network",
            [] { Device::Instance().reachability = NetworkReachability::ReachableViaCarrierDataNetwork; }, false},
    };

    void Begin(const Operation& operation)
    {
        server->NetLink().SetBadLink({.delay = 0.03});
        facade->NetPeer().SetBadLink({.delay = 0.03});
        ASSERT_EQ(Login(), RESULT_OK);
        if (!operation.needsLogin) {
            facade->DisconnectServer("bye");
            Run(0.1);
        }
    }
    void StartAnew()
    {
        RestartClient();
        StartServer();
        serverHangs = false;
    }
};
}

// Whatever strikes, and in whichever frame, the caller hears of the end once, and of the link's loss once.
TEST_F(Loss, EndsEveryOperationOfTheSession)
{
    for (auto& operation : operations)
        for (auto& disaster : disasters)
            for (int const frame : {0, 1, 2, 4, 8}) {
                SCOPED_TRACE(std::string{operation.name} + ", " + disaster.name + " at frame " + std::to_string(frame));
                StartAnew();
                Begin(operation);
                int ends = 0, losses = 0;
                facade->RegisterServerDisconnectionCallBack({facade, [&](std::string) { ++losses; }});
                windows->StartLoading("Loading...");
                operation.start(*facade, [&](eGameResult) {
                    ++ends;
                    windows->FinishLoading();
                });
                for (int i = 0; i < frame; ++i)
                    application->Step(1.0 / 30);
                disaster.strike();
                Until([&] { return ends > 0; });
                application->Run(12, 5); // the link takes a while to find out that it is lost
                ASSERT_EQ(ends, 1);
                ASSERT_LE(losses, 1);
                ASSERT_TRUE(losses || !disaster.endsTheLink || !operation.needsLogin);
                ASSERT_FALSE(IsLoading());
            }
}
