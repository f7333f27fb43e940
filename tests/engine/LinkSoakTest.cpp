#include "support/LinkOnSimulatedTime.h"
#include <algorithm>
#include <cstring>
#include <gtest/gtest.h>
#include <map>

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

class Soak : public testing::Test {
protected:
    explicit Soak(double timeoutSeconds = 3600) : _link({.application = "soak", .timeoutSeconds = timeoutSeconds}) { }

    void SetUp() override
    {
        BadLink link = Terrible;
        link.seed = _seed;
        _link.client->SetBadLink(link);
        ++link.seed;
        _link.server->SetBadLink(link);
    }

    std::uint32_t _seed = std::random_device()();
    testing::ScopedTrace _trace{__FILE__, __LINE__, "seed " + std::to_string(_seed)};
    LinkOnSimulatedTime _link;
    LinkMessage _message;
};

struct SoakWithReconnects : Soak {
    SoakWithReconnects() : Soak(30) { }
};
}

TEST_F(Soak, EveryMessageArrivesOnceInOrderAndIntact)
{
    std::uint32_t const count = 100'100;
    std::uint32_t sent = 0;
    std::uint32_t received = 0;
    for (_link.Connect(); received < count;) {
        _link.Step(20);
        while (_link.client->Poll(_message))
            ASSERT_EQ(_message.status, LinkStatus::Connected);
        while (_link.server->Poll(_message))
            if (_message.kind == LinkMessage::Kind::Data) {
                ASSERT_EQ(_message.data, Numbered(received));
                ++received;
            }
        while (sent < count && sent < received + 500 && _link.client->Send(Numbered(sent)))
            ++sent;
    }
}

// Either side closes at random and the client connects anew; on each connection both count up from 0.
TEST_F(SoakWithReconnects, WhatArrivesOnAConnectionIsAnUnbrokenBeginningOfWhatWasSent)
{
    std::mt19937 random(_seed);
    std::map<std::uint32_t, std::uint32_t> atServer; // received so far, by connection
    std::uint32_t sent = 0;
    std::uint32_t atClient = 0;
    std::uint32_t total = 0;
    while (atServer.size() < 200) {
        _link.Step(20);
        while (_link.client->Poll(_message)) {
            if (_message.kind == LinkMessage::Kind::Status)
                sent = atClient = 0;
            else {
                ASSERT_EQ(_message.data, Numbered(atClient));
                ++atClient;
            }
        }
        while (_link.server->Poll(_message))
            if (_message.kind == LinkMessage::Kind::Data) {
                ASSERT_EQ(_message.data, Numbered(atServer[_message.connection]));
                ++atServer[_message.connection];
                _link.server->Send(_message.connection, _message.data);
                ++total;
                if (random() % 100 == 0)
                    _link.server->Disconnect(_message.connection, "server");
            } else
                atServer[_message.connection];
        if (_link.client->Status() == LinkStatus::Disconnected)
            _link.Connect();
        if (random() % 5 == 0 && _link.client->Send(Numbered(sent)))
            ++sent;
        if (random() % 2000 == 0)
            _link.client->Disconnect("client");
    }
    EXPECT_GT(total, 1000u);
}
