#include "support/SessionTest.h"
#include "data/LoadOrder.h"
#include "data/PlayerPrefsManager.h"
#include "engine/Layout.h"
#include "engine/link/UdpLink.h"
#include "engine/Storage.h"
#include "net/AcNetworkBase.h"
#include "net/AdvertisementManager.h"
#include "net/AppEventManager.h"
#include "net/FacebookManager.h"
#include "net/FireBaseManager.h"
#include "net/PlayerDataManager.h"
#include "protocol/relay/Server.h"
#include <thread>
#include <unistd.h>

using namespace Brenvik::Dalmora;

// Read once for all tests of the program.
static std::optional<std::string> TableText(const std::string& name)
{
    static std::map<std::string, std::string> texts;
    auto const [text, isNew] = texts.try_emplace(name);
    if (isNew)
        ReadWhole(SOURCE_FOLDER "/content/tables/" + name + ".csv", text->second);
    return text->second;
}

SessionTest::SessionTest()
{
    StartClient();
    StartServer();
}

void SessionTest::TearDown()
{
    ScreenTest::TearDown();
    server.reset();
}

void SessionTest::StartClient()
{
    Table::LoadTables(TableText);
    application->SetLocalTime(application->LocalTime().AddSeconds(_now));
    auto& network = AcNetworkBase::Instance();
    if (_isReal) { // a range of its own, since other tests run at the same time
        network._listenPort_L4_Min = static_cast<std::uint16_t>(20'000 + getpid() % 8'000 * 5);
        network._listenPort_L4_Max = network._listenPort_L4_Min + 4;
    }
    network.makeLink = [this](const LinkSettings& settings) {
        return _isReal ? MakeUdpLink(settings, PublicLinkKey(_serverKey)) : _network.MakeLink(settings);
    };
    auto& scene = application->Scene();
    scene.AddChild("settings").Add<PlayerPrefsManager>();
    scene.AddChild("player data").Add<PlayerDataManager>();
    windows = Instantiate("ui/UIManager", scene).Get<UIManager>();
    Instantiate("ui/Managers", scene);
    reconnection = &scene.AddChild("reconnection").Add<ReconnectManager>();
    facade = &scene.AddChild("net").Add<AcNetFacade>();
    auto& social = scene.AddChild("social");
    social.Add<FacebookManager>();
    social.Add<FireBaseManager>();
    social.Add<AppEventManager>();
    social.Add<AdvertisementManager>();
    application->At(Stage::Link).Add(facade, [this, before = _now] {
        _now = before + application->RealNow();
        if (server && !serverHangs)
            server->Step();
    });
}

void SessionTest::StartServer()
{
    auto const& network = AcNetworkBase::Instance();
    std::vector<std::uint16_t> ports;
    for (int port = network._listenPort_L4_Min; port <= network._listenPort_L4_Max; ++port)
        ports.push_back(static_cast<std::uint16_t>(port));
    LinkSettings const settings{.application = protocol::system::RelayApplication};
    server.reset();
    server = std::make_unique<practice::PracticeServer>(
        _isReal ? MakeUdpServer(settings, _serverKey, ports) : _network.MakeServer(settings, ports),
        practice::PracticeServer::Settings{.accounts = dataFolder / "accounts",
            .clock = [this] { return _now; },
            .date = [this] { return application->LocalTime().AddSeconds(3600); },
            .say = [this](const std::string& line) { said.push_back(line); }});
}

void SessionTest::UseRealLink()
{
    _isReal = true;
    RestartClient();
    StartServer();
}

void SessionTest::RestartClient()
{
    Restart();
    StartClient();
}

bool SessionTest::Until(const std::function<bool()>& holds, double seconds)
{
    for (double const end = _now + seconds; !holds() && _now < end;) {
        application->Step(1.0 / 30);
        if (_isReal)
            std::this_thread::sleep_for(std::chrono::milliseconds{5});
    }
    return holds();
}

eGameResult SessionTest::Login(const std::string& userId)
{
    auto result = eGameResult::RESULT_NONE;
    auto const wait = [&] { Until([&] { return result != eGameResult::RESULT_NONE; }); };
    auto const login = [&] {
        result = eGameResult::RESULT_NONE;
        facade->SendPacket_login(
            userId, eAccountLinkType::TYPE_GUEST, "", {facade, [&](auto answer, auto) { result = answer; }});
        wait();
    };
    login();
    if (result != eGameResult::RESULT_NOTEXIST)
        return result;
    result = eGameResult::RESULT_NONE;
    facade->SendPacket_account(
        userId, eAccountLinkType::TYPE_GUEST, "", {facade, [&](auto answer) { result = answer; }});
    wait();
    login();
    return result;
}

ScriptedClient& SessionTest::OtherClient(const std::string& userId)
{
    auto& client = _others.emplace_back(_network, [this](auto& holds) { EXPECT_TRUE(Until(holds, 5)); });
    client.LogIn(server->accounts, userId);
    return client;
}
