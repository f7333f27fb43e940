// Request-to-answer times of the link and of plain ENet over the same bad network, on simulated time.
#include "tests/support/LinkOnSimulatedTime.h"
#include <cstdio>

namespace {
constexpr int Requests = 20'000;
constexpr double Pause = 0.01; // seconds between an answer and the next request
constexpr std::size_t Size = 100;

// The callers give the two directions different seeds, 1 and 2, so their losses do not run in
// step, and both links get the same pair.
BadLink Network(double loss, std::uint64_t seed) { return {.delay = 0.045, .loss = loss, .seed = seed}; }

class OurLink {
public:
    OurLink()
    {
        _link.Connect();
        // Connects before Measure calls SetLoss, so the chosen loss does not touch the handshake.
        while (_link.client->Status() != LinkStatus::Connected)
            Step();
    }

    void SetLoss(double loss)
    {
        _link.client->SetBadLink(Network(loss, 1));
        _link.server->SetBadLink(Network(loss, 2));
    }

    void Request() { _link.client->Send(std::vector<std::uint8_t>(Size)); }
    double Now() const { return _link.Now(); }

    bool Step() // true when an answer has come
    {
        _link.StepToNext();
        LinkMessage message;
        // The server sends data straight back; messages of other kinds are dropped.
        while (_link.server->Poll(message))
            if (message.kind == LinkMessage::Kind::Data)
                _link.server->Send(message.connection, message.data);
        bool answered = false;
        while (_link.client->Poll(message))
            answered |= message.kind == LinkMessage::Kind::Data;
        return answered;
    }

private:
    LinkOnSimulatedTime _link;
};

// Offers the same four calls as OurLink, so that Measure can take either.
class PlainENet {
public:
    PlainENet()
    {
        ENetAddress address{};
        enet_address_set_host_ip(&address, "127.0.0.1");
        address.port = _server.host->address.port;
        _peer = enet_host_connect(_client.host, &address, 2, 0);
        while (_peer->state != ENET_PEER_STATE_CONNECTED)
            Step();
        // As it comes, ENet gives this link up within minutes at 10 % loss.
        constexpr enet_uint32 hour = 3'600'000;
        enet_peer_timeout(_peer, 0, hour, hour);
        enet_peer_timeout(_server.host->peers, 0, hour, hour);
    }

    void SetLoss(double loss)
    {
        _client.socket.Set(Network(loss, 1));
        _server.socket.Set(Network(loss, 2));
    }

    void Request() { Send(_peer); }
    double Now() const { return _now / 1000.0; }

    bool Step()
    {
        bool const answered = Settle();
        // Jumps by the shorter of the two waits, but at least 1 ms, so that time cannot stand
        // still: from 1000, waits of 10 and 4 lead to 1004, and a wait of 0 to 1001. ENet's clock
        // also runs on in real time; if it is further already, its value is taken.
        _now = std::max(_now + std::max(1u, std::min(_client.Wait(), _server.Wait())), enet_time_get());
        enet_time_set(_now);
        return Settle() || answered;
    }

private:
    struct End {
        ~End() { enet_host_destroy(host); }

        static ENetHost* Open()
        {
            // Port 0 lets the system choose a free one, which the client then reads from the
            // server's host.
            ENetAddress const any{ENET_HOST_ANY, 0};
            ENetHost* const host = enet_host_create(&any, 1, 2, 0, 0);
            host->checksum = enet_crc32; // as in ours, and as BadSocket expects
            return host;
        }

        std::uint32_t Wait()
        {
            auto const& peer = host->peers[0];
            // While a reliable command is unacknowledged, the wait ends at its timeout: one at
            // 1007 seen at 1000 leaves 7 ms. Otherwise, and at most, it is 10.
            bool const waits = !enet_list_empty(&peer.sentReliableCommands);
            return socket.Release(waits ? std::min(10u, peer.nextTimeout - enet_time_get()) : 10);
        }

        bool HasMore() const
        {
            enet_uint32 condition = ENET_SOCKET_WAIT_RECEIVE;
            enet_socket_wait(host->socket, &condition, 0);
            return condition;
        }

        bool Service(void (*answer)(ENetPeer*))
        {
            socket.Release(0);
            bool received = false;
            for (ENetEvent event; enet_host_service(host, &event, 0) > 0;)
                if (event.type == ENET_EVENT_TYPE_RECEIVE) {
                    // The receiver has to free the packet. Its content is not needed for the
                    // answer, which is a new packet of the same size.
                    enet_packet_destroy(event.packet);
                    answer(event.peer);
                    received = true;
                }
            return received;
        }

        ENetHost* host = Open();
        BadSocket socket{*host};
    };

    bool Settle()
    {
        bool answered = false;
        // Goes round until neither socket has anything waiting, since serving one end can put data
        // on the other's socket.
        do {
            answered |= _client.Service([](ENetPeer*) {});
            _server.Service(Send);
        } while (_client.HasMore() || _server.HasMore());
        return answered;
    }

    static void Send(ENetPeer* peer)
    {
        // No content is given, so the bytes are unset and just the size matters. The flush sends
        // the packet now; otherwise it would stay queued until the host is next served.
        enet_peer_send(peer, 1, enet_packet_create(nullptr, Size, ENET_PACKET_FLAG_RELIABLE));
        enet_host_flush(peer->host);
    }

    std::uint32_t _now = enet_time_get();
    End _client;
    End _server;
    ENetPeer* _peer = nullptr;
};

template <typename Side>
void Measure(const char* name, double loss)
{
    Side side;
    side.SetLoss(loss);
    std::vector<double> times;
    while (times.size() < Requests) {
        // The next request waits for the answer and the pause, so requests do not queue behind
        // each other.
        double const asked = side.Now();
        side.Request();
        while (!side.Step()) { }
        double const answered = side.Now();
        times.push_back((answered - asked) * 1000);
        while (side.Now() < answered + Pause)
            side.Step();
    }
    std::sort(times.begin(), times.end());
    // Of the 20,000 sorted times these are the entries at 10000, 19800 and 19980, and the last.
    std::printf("%6.0f %%   %-10s %6.0f %6.0f %6.0f %6.0f\n", loss * 100, name, times[Requests / 2],
        times[Requests * 99 / 100], times[Requests * 999 / 1000], times.back());
}
}

int main()
{
    std::printf("%d requests over 45 ms each way, milliseconds to the answer\n", Requests);
    std::printf("    loss   %-10s %6s %6s %6s %6s\n", "", "p50", "p99", "p99.9", "max");
    for (double const loss : {0.0, 0.05, 0.1}) {
        Measure<OurLink>("this link", loss);
        Measure<PlainENet>("plain ENet", loss);
    }
}
