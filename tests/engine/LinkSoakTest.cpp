#include "support/LinkOnSimulatedTime.h"
#include <algorithm>
#include <cstring>
#include <gtest/gtest.h>

namespace {
// A numbered message whose length and content follow from its number.
std::vector<std::uint8_t> Numbered(std::uint32_t number)
{
    static std::vector<std::uint8_t> const noise = [] {
        std::vector<std::uint8_t> bytes(512 << 10);
        std::generate(bytes.begin(), bytes.end(), std::mt19937(1));
        return bytes;
    }();
    std::uint32_t const dice = number * 2654435761u >> 8;
    std::size_t const largest = number % 1000 == 999 ? 256 << 10 : 1 << 10;
    auto const from = noise.begin() + dice % (256 << 10);
    std::vector<std::uint8_t> bytes(from, from + 4 + dice % (largest - 4));
    std::memcpy(bytes.data(), &number, 4);
    return bytes;
}

constexpr BadLink Terrible{.delay = 1, .jitter = 0.1, .loss = 0.25, .doubled = 0.25, .reordered = 0.25};

struct Soak : LinkOnSimulatedTime, testing::Test {
    explicit Soak() : LinkOnSimulatedTime({.application = "soak", .timeoutSeconds = 3600})
    {
        BadLink link = Terrible;
        link.seed = std::random_device()();
        RecordProperty("seed", std::to_string(link.seed));
        server->SetBadLink(link);
        ++link.seed;
        client->SetBadLink(link);
    }
};
}

TEST_F(Soak, EveryMessageArrivesOnceInOrderAndIntact)
{
    std::uint32_t const count = 100'100;
    std::uint32_t sent = 0;
    std::uint32_t received = 0;
    LinkMessage message;
    for (Connect(); received < count;) {
        Step(20);
        while (client->Poll(message)) { }
        while (server->Poll(message))
            if (message.kind == LinkMessage::Kind::Data) {
                ASSERT_EQ(message.data, Numbered(received));
                ++received;
            }
        while (client->Status() == LinkStatus::Connected && sent < count && sent < received + 500) {
            ASSERT_TRUE(client->Send(Numbered(sent)));
            ++sent;
        }
    }
    printf("%f s\n", Now());
}
