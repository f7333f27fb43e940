#include "net/AcNetworkBase.h"
#include "net/DeveloperRequests.h"
#include "support/SessionTest.h"
#include <httplib.h>
#include <thread>

namespace {
struct Developer : SessionTest { };
}

TEST_F(Developer, ReportsReachTheChatInPlainLetters)
{
    std::string received;
    httplib::Server chat;
    chat.Post("/services/token", [&](auto& request, auto&) { received = request.body; });
    int const port = chat.bind_to_any_port("127.0.0.1");
    std::jthread const thread{[&] { chat.listen_after_bind(); }};
    while (!chat.is_running())
        std::this_thread::yield();
    AcNetworkBase::Instance()._webhookAdress = "http://127.0.0.1:" + std::to_string(port) + "/services/";
    auto const report =
        facade->StartRoutine(SendPacket_req_slackMessage("token", "#ff0000", "client", "Down", "서버 \"1\""));
    for (int i = 0; i < 1000 && report.Running(); ++i) {
        application->Step(0.001);
        std::this_thread::sleep_for(std::chrono::milliseconds{2});
    }
    chat.stop();
    EXPECT_EQ(received,
        R"({"attachments":[{"fallback":"Plan a vacation","author_name":"client","title":"Down",)"
        R"("text":"2024-05-15 12:00:00\n?? \"1\"","color":"#ff0000"}]})");
}
