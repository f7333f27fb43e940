#pragma once
#include "BadLink.h"
#include <enet/enet.h>
#include <map>
#include <vector>

// Stands between the socket of an ENet host and ENet, and loses, doubles and holds back what arrives, as it is told. It
// also keeps out what IsOutdated.
class BadSocket {
public:
    explicit BadSocket(ENetHost& host);

    void Set(const BadLink& link) { _dice.Set(link); }
    void Cut(double seconds) { _dice.CutUntil(Now() / 1000.0 + seconds); }

    // Lets what is due by now arrive in the next enet_host_service. Returns the milliseconds to the next one, at most
    // the number given.
    std::uint32_t Release(std::uint32_t longest);

private:
    struct Datagram {
        ENetAddress from;
        std::vector<enet_uint8> data;
    };

    static int ENET_CALLBACK Intercept(ENetHost* host, ENetEvent*);
    bool Receive();
    bool ReceiveLate();
    std::int64_t Now();

    ENetHost& _host;
    BadLinkDice _dice;
    std::multimap<std::int64_t, Datagram> _late; // by the millisecond in which they are due
    enet_uint32 _lastTime = enet_time_get();
    std::int64_t _now = 0;
};
