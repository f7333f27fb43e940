#include "net/AcNetworkBase.h"
#include "practice/PatchServer.h"
#include "protocol/buddy/Friend.h"
#include "protocol/lobby/User.h"
#include "protocol/relay/Login.h"
#include "protocol/relay/Server.h"
#include "support/SessionTest.h"

using namespace protocol::frontend;
using enum eGameResult;

namespace {
struct Watchdog : SessionTest {
    void Open(const char* userId = "")
    {
        setenv("CLIENT_CHECK_USER", userId, 1);
        AcNetworkBase::Instance()._webhookAdress = _web.Address() + "reports/";
        Instantiate("tools/server-watchdog", application->Scene());
        unsetenv("CLIENT_CHECK_USER");
        Run(0.1);
        Press("_startButton");
    }

    template <class Request>
    std::function<void()> Befall(practice::Fault fault)
    {
        fault.times = 1;
        return [this, fault] { server->Befall<Request>(fault); };
    }

    void Pass(double seconds) { application->Run(seconds, 2); }

    struct Mishap {
        const char* what;
        std::function<void()> begin;
        std::size_t failedChecks;
        double seconds = 0;
        std::function<void()> end = [] {};
    };
    // Each begins between two checks, and the next one so much later.
    void EndureEach(double seconds, const std::vector<Mishap>& mishaps)
    {
        for (auto& mishap : mishaps) {
            Press("_startButton");
            Pass(10);
            mishap.begin();
            Pass(mishap.seconds);
            mishap.end();
            Pass(seconds - 10 - mishap.seconds);
            ExpectReports(mishap.failedChecks, mishap.what);
        }
    }

    // Reports travel in real time, however fast the clock of the test is: those that are due get a while, and one too
    // many a moment.
    void ExpectReports(std::size_t count, const char* what = "")
    {
        std::vector<std::string> reports;
        auto const wait = [&](int milliseconds) {
            std::this_thread::sleep_for(std::chrono::milliseconds{milliseconds});
            std::ranges::move(_web.TakeReports(), std::back_inserter(reports));
        };
        for (int i = 0; i < 1000 && reports.size() < count; ++i)
            wait(5);
        wait(50);
        EXPECT_EQ(reports.size(), count) << what;
        if (!reports.empty())
            lastReport = reports.back();
    }
    std::string lastReport;

private:
    PatchServer _web{dataFolder};
};
}

TEST_F(Watchdog, ReportsStoppedServersUntilTheyAreBack)
{
    Open();
    Pass(100);
    StopServer();
    Pass(19);
    ExpectReports(0);
    Pass(32); // the next check has begun meanwhile, and its time is up
    ExpectReports(1);
    EXPECT_NE(lastReport.find(R"(\nseverCheckFail")"), std::string::npos) << lastReport;
    Pass(320);
    ExpectReports(1);
    StartServer();
    Pass(1000);
    ExpectReports(0);
}

TEST_F(Watchdog, APressTakesThePlaceOfThePlannedCheck)
{
    StopServer();
    Open();
    Pass(10);
    Press("_startButton"); // while a check is under way it changes nothing
    Pass(11);
    ExpectReports(1);
    Pass(100);
    Press("_startButton");
    Pass(21);
    ExpectReports(1);
    Pass(290); // the check that was planned first would have failed by now
    ExpectReports(0);
    Pass(30);
    ExpectReports(1);
}

TEST_F(Watchdog, ReportsEachFailedCheckOfALongDay)
{
    auto const check = [this](practice::Fault fault) {
        return Befall<relay::AcNetData_CSReq_ServerConnectionInfoCheck>(fault);
    };
    Open();
    for (int round = 0; round < 3; ++round)
        EndureEach(3600,
            {
                {"all is well", [] {}, 0},
                {"the servers stop", [this] { StopServer(); }, 2, 600, [this] { StartServer(); }},
                {"they say nothing", [this] { serverHangs = true; }, 1, 250, [this] { serverHangs = false; }},
                {"the link is cut", [this] { facade->DisconnectServer("bye"); }, 0},
                {"the answer is late", check({.delay = 25}), 1},
                {"it comes after that of the next check", check({.delay = 325}), 1},
                {"it is a failure", check({.result = RESULT_UNEXPECTED}), 1},
                {"it tells of maintenance", check({.result = RESULT_SERVERCHECK}), 1},
            });
}

TEST_F(Watchdog, LogsInAndAsksForFriendsWithAnAccount)
{
    using Login = relay::AcNetData_CSReq_Login;
    using Friends = buddy::AcNetData_CSReq_FriendList;
    server->accounts.Create("guest", eAccountLinkType::TYPE_GUEST, "Asha");
    Open("guest");
    Pass(10);
    EXPECT_EQ(TextOf("_state"), "LogOut");
    EXPECT_FALSE(AcUserInfo::Instance()._isLogin);
    EndureEach(400,
        {
            {"the login is late", Befall<Login>({.delay = 25}), 1},
            {"it is refused", Befall<Login>({.result = RESULT_LOGIN_ALREADYLOGIN}), 1},
            {"the friends do not come", Befall<Friends>({.copies = 0}), 1},
            {"nobody may see them", Befall<Friends>({.result = RESULT_CONTENTLOCK}), 0},
            {"nobody knows them", Befall<Friends>({.result = RESULT_UNEXPECTED}), 0},
            {"they are refused", Befall<Friends>({.result = RESULT_FAIL}), 1},
        });
}

TEST_F(Watchdog, ALateAnswerCountsForItsOwnStepOnly)
{
    server->accounts.Create("guest", eAccountLinkType::TYPE_GUEST, "Asha");
    server->Befall<relay::AcNetData_CSReq_Login>({.delay = 10, .times = 1});
    server->Befall<lobby::AcNetData_CSReq_UserInfo>({.copies = 0, .times = 1}); // the login gives up after 30 seconds
    Open("guest");
    Pass(24);
    ExpectReports(1);
    server->Befall<relay::AcNetData_CSReq_ServerConnectionInfoCheck>({.delay = 12, .times = 1});
    Press("_startButton");
    Pass(20);
    ExpectReports(0);
    EXPECT_EQ(TextOf("_state"), "LogOut");
}
