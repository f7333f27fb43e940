#pragma once
#include "engine/link/Link.h"
#include "engine/link/LinkServer.h"
#include "engine/link/UdpHost.h"
#include <algorithm>

inline const LinkSettings TestLinkSettings{.application = "test"};

// A client and a server over real sockets, both stepped in one thread on a clock that the test moves.
class LinkOnSimulatedTime {
public:
    explicit LinkOnSimulatedTime(const LinkSettings& settings = TestLinkSettings)
        : LinkOnSimulatedTime(settings, settings, MakeSecretLinkKey())
    {
    }

    LinkOnSimulatedTime(const LinkSettings& ofClient, const LinkSettings& ofServer, const LinkKey& secretKey)
        : LinkOnSimulatedTime(ofClient, ofServer, PublicLinkKey(secretKey), secretKey)
    {
    }

    LinkOnSimulatedTime(
        const LinkSettings& ofClient, const LinkSettings& ofServer, const LinkKey& serverKey, const LinkKey& secretKey)
    {
        enet_time_set(_now);
        auto clientHost = std::make_unique<UdpHost>(ofClient, serverKey);
        auto serverHost = std::make_unique<UdpHost>(ofServer, secretKey, 0);
        _clientHost = clientHost.get();
        _serverHost = serverHost.get();
        client = std::make_unique<Link>(std::move(clientHost));
        std::vector<std::unique_ptr<LinkCarrier>> ports;
        ports.push_back(std::move(serverHost));
        server = std::make_unique<LinkServer>(std::move(ports));
    }

    std::uint16_t Port() const { return _serverHost->Port(); }
    std::uint16_t ClientPort() const { return _clientHost->Port(); }
    void Connect() { client->Connect("127.0.0.1", Port()); }

    void Step(std::uint32_t milliseconds)
    {
        Settle();
        Advance(milliseconds);
    }

    // To the moment in which something is due.
    void StepToNext()
    {
        Settle();
        Advance(std::max(1u, _wait));
    }

    void Run(double seconds)
    {
        for (double end = Now() + seconds; Now() < end;)
            Step(5);
    }

    double Now() const { return _now / 1000.0; }

    std::unique_ptr<Link> client;
    std::unique_ptr<LinkServer> server;

private:
    // ENet's clock also goes on by itself, and it must never go back: ENet ignores what was acknowledged before it was
    // sent.
    void Advance(std::uint32_t milliseconds)
    {
        _now = std::max(_now + milliseconds, enet_time_get());
        enet_time_set(_now);
        Settle();
    }

    // Until everything that was sent up to now has arrived.
    void Settle()
    {
        do
            _wait = std::min(_clientHost->Step(), _serverHost->Step());
        while (_clientHost->Wait(0) || _serverHost->Wait(0));
    }

    UdpHost* _clientHost;
    UdpHost* _serverHost;
    std::uint32_t _now = 1000;
    std::uint32_t _wait = 0;
};
