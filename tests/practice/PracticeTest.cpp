/*
 * Sets up the practice server on an in-memory network and moves its clock by hand. Time passes
 * only inside Until, which Pass and each client's waiting also use, so server and clients advance
 * together in one thread.
 */
#include "practice/PracticeTest.h"
#include "data/LoadOrder.h"
#include "engine/Storage.h"
#include "protocol/system/Relay.h"

using namespace protocol;

PracticeTest::PracticeTest()
{
    // The tables are read from the source folder before the server is built; an unreadable one is
    // reported as absent.
    Brenvik::Dalmora::Table::LoadTables([](const std::string& name) -> std::optional<std::string> {
        std::string text;
        return ReadWhole(SOURCE_FOLDER "/content/tables/" + name + ".csv", text) ? std::optional{text} : std::nullopt;
    });
    server = std::make_unique<practice::PracticeServer>(
        _network.MakeServer({.application = system::RelayApplication}, std::vector{system::FirstRelayPort}),
        practice::PracticeServer::Settings{.clock = [this] { return _now; },
            .date = [this] { return application->LocalTime().AddSeconds(_now); },
            .say = [this](const std::string& line) { said.push_back(line); }});
}

void PracticeTest::TearDown()
{
    // The server uses _network and the base's state through its callbacks. As a member it would be
    // destroyed after the network, so it goes here.
    server.reset();
    EngineTest::TearDown();
}

void PracticeTest::Pass(double seconds)
{
    Until([] { return false; }, seconds);
}

bool PracticeTest::Until(const std::function<bool()>& holds, double seconds)
{
    // Steps only while the condition fails, 0.05 at a time, so 60 seconds take about 1200 steps.
    // The condition is asked once more at the end.
    for (double const end = _now + seconds; !holds() && _now < end; _now += 0.05)
        server->Step();
    return holds();
}

ScriptedClient& PracticeTest::Client(const std::string& userId)
{
    auto& client = _clients.emplace_back(_network, [this](auto& holds) { EXPECT_TRUE(Until(holds, 5)); });
    client.LogIn(server->accounts, userId);
    return client;
}
