#include "engine/link/UdpHost.h"
#include "engine/link/UdpLink.h"
#include <atomic>
#include <chrono>
#include <gtest/gtest.h>
#include <sys/time.h>

// The real link as the program uses it, with its threads and on real time.
namespace {
using Kind = LinkMessage::Kind;

std::vector<std::uint16_t> FreePorts(std::size_t count)
{
    std::vector<std::unique_ptr<UdpHost>> hosts;
    std::vector<std::uint16_t> ports;
    while (ports.size() < count) {
        hosts.push_back(std::make_unique<UdpHost>(LinkSettings{}, LinkKey{}, 0));
        ports.push_back(hosts.back()->Port());
    }
    return ports;
}

struct LinkThread : testing::Test {
    template <typename Side>
    bool Await(Side& side, Kind kind)
    {
        auto const end = std::chrono::steady_clock::now() + std::chrono::seconds(10);
        while (std::chrono::steady_clock::now() < end) {
            if (side.Poll(_message) && _message.kind == kind)
                return true;
            std::this_thread::sleep_for(std::chrono::microseconds(50)); // a busy loop would starve the link's threads
        }
        return false;
    }

    LinkSettings const _settings{.application = "test"};
    LinkKey const _secretKey = MakeSecretLinkKey();
    std::vector<std::uint16_t> const _ports = FreePorts(3);
    std::unique_ptr<LinkServer> _server = MakeUdpServer(_settings, _secretKey, _ports);
    LinkMessage _message;
};
}

TEST_F(LinkThread, EveryPortServesAndTheEndIsTold)
{
    std::vector<std::unique_ptr<Link>> clients;
    for (std::uint16_t const port : _ports) {
        auto& client = *clients.emplace_back(MakeUdpLink(_settings, PublicLinkKey(_secretKey)));
        client.Connect("localhost", port);
        ASSERT_TRUE(Await(client, Kind::Status));
        ASSERT_EQ(_message.status, LinkStatus::Connected);
        std::vector<std::uint8_t> const data(50'000, static_cast<std::uint8_t>(port));
        ASSERT_TRUE(client.Send(data));
        ASSERT_TRUE(Await(*_server, Kind::Data));
        ASSERT_TRUE(_server->Send(_message.connection, _message.data));
        ASSERT_TRUE(Await(client, Kind::Data));
        EXPECT_EQ(_message.data, data);
    }
    clients.pop_back();
    ASSERT_TRUE(Await(*_server, Kind::Status));
    EXPECT_EQ(_message.text, LinkReason::Ended);
    _server.reset();
    for (auto& client : clients) {
        ASSERT_TRUE(Await(*client, Kind::Status));
        EXPECT_EQ(_message.text, LinkReason::Ended);
    }
}

// Stands before the system's own, for every library too: a wall clock that somebody sets.
static std::atomic<int> clockSetBy = 0; // seconds

extern "C" int gettimeofday(timeval* time, void*) noexcept
{
    timespec now{};
    clock_gettime(CLOCK_REALTIME, &now);
    *time = {now.tv_sec + clockSetBy, now.tv_nsec / 1000};
    return 0;
}

TEST_F(LinkThread, TheWallClockMayBeSet)
{
    auto const client = MakeUdpLink(_settings, PublicLinkKey(_secretKey));
    client->Connect("127.0.0.1", _ports[0]);
    ASSERT_TRUE(Await(*client, Kind::Status));
    std::vector<std::uint8_t> const data(1000);
    for (int const seconds : {-3600, 3600}) {
        clockSetBy = seconds;
        for (int i = 0; i < 20; ++i) {
            ASSERT_TRUE(client->Send(data)) << seconds;
            ASSERT_TRUE(Await(*_server, Kind::Data)) << seconds;
            ASSERT_TRUE(_server->Send(_message.connection, data)) << seconds;
            ASSERT_TRUE(Await(*client, Kind::Data)) << seconds;
        }
    }
}

TEST_F(LinkThread, AnUnknownNameAndATakenPortAreReported)
{
    auto const client = MakeUdpLink(_settings, PublicLinkKey(_secretKey));
    client->Connect("no.such.host.invalid", 1);
    ASSERT_TRUE(Await(*client, Kind::Status));
    EXPECT_EQ(_message.text, LinkReason::Unreachable);
    EXPECT_THROW(MakeUdpServer(_settings, _secretKey, _ports), std::runtime_error);
}
