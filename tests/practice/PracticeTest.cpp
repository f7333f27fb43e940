#include "practice/PracticeTest.h"
#include "data/LoadOrder.h"
#include "engine/Storage.h"
#include "protocol/lobby/Account.h"
#include "protocol/system/Handshake.h"
#include "protocol/system/Relay.h"

using namespace protocol;

constexpr std::uint16_t port = 51'000;

ScriptedClient::ScriptedClient(MemoryNetwork& network, Wait wait)
    : _wait(std::move(wait))
    , _link(network.MakeLink({.application = system::RelayApplication}))
{
    _link->Connect("127.0.0.1", port);
    _wait([this] { return Poll(), !heard.empty(); });
    _key = static_cast<std::int64_t>(
        Ask<system::AcNetData_sc_app_certification_res>(system::AcNetData_cs_app_certification_req{}).session_key);
}

void ScriptedClient::LogIn(const std::string& userId)
{
    frontend::relay::AcNetData_CSReq_Login request;
    request._userId = userId;
    login = Ask<frontend::relay::AcNetData_SCRes_Login>(request);
    frontend::lobby::AcNetData_CSReq_Login lobby;
    lobby._userId = userId;
    lobby._loginToken = login._loginToken;
    EXPECT_EQ(Ask<frontend::lobby::AcNetData_SCRes_Login>(lobby)._result, eGameResult::RESULT_OK);
}

void ScriptedClient::Send(std::uint32_t id, AcNetData_base& request)
{
    request._proxy_guid = _key;
    if (!request._server_session_key)
        request._server_session_key = tableKey;
    WireWriter writer;
    writer(id);
    request.Packing(writer);
    _link->Send(writer.Finish());
}

void ScriptedClient::Poll()
{
    LinkMessage message;
    while (_link->Poll(message))
        if (message.kind == LinkMessage::Kind::Data)
            heard.push_back(message.data);
}

std::uint32_t ScriptedClient::IdOf(const Bytes& message)
{
    WireReader wire{message};
    return static_cast<std::uint32_t>(wire.Bits(32));
}

std::size_t ScriptedClient::Find(std::uint32_t id, std::size_t from) const
{
    while (from < heard.size() && IdOf(heard[from]) != id)
        ++from;
    return from;
}

PracticeTest::PracticeTest()
{
    Brenvik::Dalmora::Table::LoadTables([](const std::string& name) -> std::optional<std::string> {
        std::string text;
        return ReadWhole(SOURCE_FOLDER "/content/tables/" + name + ".csv", text) ? std::optional{text} : std::nullopt;
    });
    server = std::make_unique<practice::PracticeServer>(
        _network.MakeServer({.application = system::RelayApplication}, std::vector{port}),
        practice::PracticeServer::Settings{.clock = [this] { return _now; },
            .date = [this] { return application->LocalTime().AddSeconds(_now); },
            .say = [this](const std::string& line) { said.push_back(line); }});
}

void PracticeTest::TearDown()
{
    server.reset();
    EngineTest::TearDown();
}

void PracticeTest::Pass(double seconds)
{
    Until([] { return false; }, seconds);
}

bool PracticeTest::Until(const std::function<bool()>& holds, double seconds)
{
    for (double const end = _now + seconds; !holds() && _now < end; _now += 0.05)
        server->Step();
    return holds();
}

ScriptedClient& PracticeTest::Client(const std::string& userId)
{
    auto& accounts = server->accounts;
    if (!accounts.Find(userId))
        accounts.Create(userId, eAccountLinkType::TYPE_GUEST, userId);
    auto& client = _clients.emplace_back(_network, [this](auto& holds) { EXPECT_TRUE(Until(holds, 5)); });
    client.LogIn(userId);
    client.uid = accounts.Find(userId)->user._uId;
    return client;
}
