// A stranger sends datagrams and, over ENet, packets of his choice to a server that also has an honest guest. The guest
// must be served before and after.
#include "engine/link/Link.h"
#include "engine/link/LinkServer.h"
#include "engine/link/UdpHost.h"
#include <algorithm>
#include <cstdlib>
#include <cstring>

namespace {
// Shared by server, guest and stranger: the latter two derive the public key from it.
LinkKey const secretKey{1, 2, 3};
LinkSettings const settings{.application = "fuzz"};

// Takes the input apart: what to do next, and with which bytes.
class Script {
public:
    Script(const std::uint8_t* data, std::size_t size) : _left(data, size) { }

    bool IsAtEnd() const { return _left.empty(); }

    // Gives 0 once the input is used up, so a script that ends in the middle of an act still
    // completes it.
    std::uint8_t Byte()
    {
        if (_left.empty())
            return 0;
        std::uint8_t const byte = _left.front();
        _left = _left.subspan(1);
        return byte;
    }

    std::span<const std::uint8_t> Bytes()
    {
        // The length byte counts in eights and is cut to what is left: 3 asks for 24 bytes, but
        // gets 10 if no more remain.
        std::size_t const size = std::min<std::size_t>(Byte() * 8, _left.size());
        auto const bytes = _left.first(size);
        _left = _left.subspan(size);
        return bytes;
    }

private:
    std::span<const std::uint8_t> _left;
};

class Table {
public:
    Table()
    {
        enet_time_set(_now);
        auto host = std::make_unique<UdpHost>(settings, secretKey, 0);
        _serverHost = host.get();
        std::vector<std::unique_ptr<LinkCarrier>> ports;
        ports.push_back(std::move(host));
        _server = std::make_unique<LinkServer>(std::move(ports));
        auto guest = std::make_unique<UdpHost>(settings, PublicLinkKey(secretKey));
        _guestHost = guest.get();
        _guest = std::make_unique<Link>(std::move(guest));
        _guest->Connect("127.0.0.1", _serverHost->Port());
    }

    ENetAddress Address() const
    {
        ENetAddress address{};
        enet_address_set_host_ip(&address, "127.0.0.1");
        address.port = _serverHost->Port();
        return address;
    }

    void Step(std::uint32_t milliseconds)
    {
        // ENet's clock also runs on by itself. Taking the later of the two keeps time from going
        // backwards: from 1000, a step of 5 gives 1005, or 1012 if ENet is already there.
        _now = std::max(_now + milliseconds, enet_time_get());
        enet_time_set(_now);
        _serverHost->Step();
        _guestHost->Step();
        // The server echoes data to whoever sent it. This echo is what ServeTheGuest waits for.
        for (LinkMessage message; _server->Poll(message);)
            if (message.kind == LinkMessage::Kind::Data)
                _server->Send(message.connection, message.data);
    }

    // Returns at the first data the guest receives. Aborts if the guest is disconnected, or has no
    // echo after 2000 steps of at least 5 ms each.
    void ServeTheGuest()
    {
        std::uint8_t const question[] = {42};
        bool asked = false;
        LinkMessage message;
        for (int i = 0; i < 2000; ++i, Step(5)) {
            while (_guest->Poll(message)) {
                if (message.kind == LinkMessage::Kind::Data)
                    return;
                if (message.kind == LinkMessage::Kind::Status && message.status == LinkStatus::Disconnected)
                    std::abort();
            }
            // Tried again in each round until Send accepts it, as the connection may not be open
            // yet; after that nothing more is sent.
            asked = asked || _guest->Send(question);
        }
        std::abort();
    }

private:
    // Both hosts are owned by _server and _guest. The bare pointers stay here because Step drives
    // the hosts directly.
    UdpHost* _serverHost;
    UdpHost* _guestHost;
    std::unique_ptr<LinkServer> _server;
    std::unique_ptr<Link> _guest;
    std::uint32_t _now = 1000;
};

class Stranger {
public:
    explicit Stranger(const ENetAddress& server) : _server(server)
    {
        // Gives the host's own datagrams a CRC32; AddChecksum does the same by hand for the forged
        // ones.
        _host->checksum = enet_crc32;
        Call();
    }
    ~Stranger() { enet_host_destroy(_host); }

    void Act(Script& script)
    {
        // The same byte picks the act and, for a packet, its flags: 25 % 4 = 1 sends a packet, bit
        // 3 makes it unreliable and bit 4 puts it on channel 1.
        std::uint8_t const what = script.Byte();
        if (what % 4 == 0)
            SendDatagram(script.Bytes());
        else if (what % 4 == 1)
            SendPacket(what, script.Bytes());
        else if (what % 4 == 2)
            Greet();
        else
            Call();
        Service();
    }

private:
    // An earlier peer is not closed first and keeps its place among the host's 8. When none is
    // free ENet returns null, which is why the senders check _peer.
    void Call() { _peer = enet_host_connect(_host, &_server, LinkChannels, 0); }

    void Greet()
    {
        ClientHandshake const handshake(PublicLinkKey(secretKey));
        SendPacket(0, handshake.Hello(settings.application));
    }

    // Fills in what a guesser would soon find: the place and the session of the stranger's own connection.
    void SendDatagram(std::span<const std::uint8_t> bytes)
    {
        std::vector<std::uint8_t> datagram(bytes.begin(), bytes.end());
        // ENet holds the maximum as the outgoing peer id until the server has answered the
        // connection request. Before that there is nothing to fill in.
        if (_peer && datagram.size() > 2 && _peer->outgoingPeerID < ENET_PROTOCOL_MAXIMUM_PEER_ID) {
            // Keeps the two flag bits of the input and puts the session into the two below: 0x9a
            // with session 2 becomes 0xa0.
            datagram[0] = static_cast<std::uint8_t>((datagram[0] & 0xc0) | (_peer->outgoingSessionID & 3) << 4);
            datagram[1] = static_cast<std::uint8_t>(_peer->outgoingPeerID);
            AddChecksum(datagram, _peer->connectID);
        }
        ENetBuffer const buffer{datagram.data(), datagram.size()};
        // Goes straight to the socket, past ENet's own framing, so the datagram may be malformed.
        enet_socket_send(_host->socket, &_server, &buffer, 1);
    }

    // ENet computes the checksum with the connection id in the checksum's place, so the id must be
    // written first and then overwritten by the result. A datagram too short for the field stays
    // as it is.
    static void AddChecksum(std::vector<std::uint8_t>& datagram, enet_uint32 connection)
    {
        std::size_t const at = datagram[0] & 0x80 ? 4 : 2; // behind the time, if there is one
        if (datagram.size() < at + sizeof connection)
            return;
        std::memcpy(&datagram[at], &connection, sizeof connection);
        ENetBuffer const buffer{datagram.data(), datagram.size()};
        enet_uint32 const checksum = enet_crc32(&buffer, 1);
        std::memcpy(&datagram[at], &checksum, sizeof checksum);
    }

    void SendPacket(std::uint8_t flags, std::span<const std::uint8_t> bytes)
    {
        if (!_peer)
            return;
        auto* packet = enet_packet_create(bytes.data(), bytes.size(), flags & 8 ? 0 : ENET_PACKET_FLAG_RELIABLE);
        // ENet takes over the packet only if sending succeeds; otherwise it still has to be
        // destroyed here.
        if (enet_peer_send(_peer, flags >> 4 & 1, packet) != 0)
            enet_packet_destroy(packet);
    }

    void Service()
    {
        // A timeout of 0 sends and receives what is due without waiting.
        for (ENetEvent event; enet_host_service(_host, &event, 0) > 0;)
            if (event.type == ENET_EVENT_TYPE_RECEIVE)
                enet_packet_destroy(event.packet);
            else if (event.type == ENET_EVENT_TYPE_DISCONNECT)
                _peer = nullptr;
    }

    ENetAddress _server;
    ENetHost* _host = enet_host_create(nullptr, 8, LinkChannels, 0, 0);
    ENetPeer* _peer = nullptr;
};
}

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size)
{
    // Lives on across inputs, so whatever one input leaves behind in the server meets the next.
    static Table table;
    table.ServeTheGuest();
    Stranger stranger(table.Address());
    Script script(data, size);
    for (int steps = 0; !script.IsAtEnd() && steps < 200; ++steps) {
        stranger.Act(script);
        table.Step(1);
    }
    table.ServeTheGuest();
    // That is at least 5 seconds of ENet's time. The stranger's host is no longer serviced and
    // falls silent, while Step keeps the guest's host going.
    for (int i = 0; i < 50; ++i) // until the stranger's places are free again
        table.Step(100);
    return 0;
}
