#pragma once
#include "LinkHandshake.h"
#include "LinkInbox.h"
#include <enet/enet.h>

// What all connections of one end share.
struct UdpEnd {
    LinkSettings settings{};
    LinkKey key{}; // a client's: the server's public key; a server's: its own secret key
    bool isServer = false;
    LinkInbox inbox{};
    std::uint32_t accepted = 0; // connections so far
};

// What we know of one of ENet's peers: how far its connection is, and the cipher of what it carries. ENet uses a peer
// for one connection after the other.
class UdpPeer {
public:
    UdpPeer(ENetPeer& peer, UdpEnd& end) : _peer(&peer), _end(&end) { }

    std::uint32_t Connection() const { return _connection; } // 0 while nobody was told of it, and after its end
    bool IsLeaving() const { return _phase == Phase::Leaving; }

    void Call(std::uint32_t connection);
    void Greet();
    void Receive(std::uint8_t channel, std::span<const std::uint8_t> packet);
    void Send(std::uint8_t channel, std::span<const std::uint8_t> data);
    void Disconnect(const std::string& reason);
    void Lost();

    // Before each round of ENet. Returns after how many milliseconds it is needed again, at most the number given.
    std::uint32_t Tend(std::uint32_t now, std::uint32_t longest);

private:
    enum class Phase { Free, Calling, Greeting, Open, Leaving };
    using Bytes = std::span<const std::uint8_t>;

    void Enter(Phase phase);
    bool IsOverdue(std::uint32_t now) const;
    std::uint32_t NextLook(std::uint32_t now) const;
    void ReadHello(Bytes hello);
    void ReadAnswer(Bytes answer);
    void ReadMessage(std::uint8_t channel, Bytes packet);
    void SendOpen(std::uint8_t channel, Bytes bytes); // greetings only
    void SendSealed(LinkCipher::Kind kind, std::uint8_t channel, Bytes data);
    void Post(std::uint8_t channel, ENetPacket* packet);
    void TellConnected(std::uint32_t connection);
    void TellDisconnected(std::string reason);
    void Drop(const char* reason);

    ENetPeer* _peer;
    UdpEnd* _end;
    Phase _phase = Phase::Free;
    enet_uint32 _since = 0;
    std::uint32_t _connection = 0;
    ClientHandshake _handshake;
    LinkCipher _cipher;
    std::array<bool, LinkChannels> _answered{}; // the channels on which the server's answer has arrived
    int _closedChannels = 0;
};
