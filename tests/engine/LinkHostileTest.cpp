#include "support/LinkOnSimulatedTime.h"
#include <cstring>
#include <gtest/gtest.h>
#include <set>

#ifdef __SANITIZE_ADDRESS__
extern "C" std::size_t __sanitizer_get_current_allocated_bytes();
static std::size_t AllocatedBytes() { return __sanitizer_get_current_allocated_bytes(); }
#else
#include <malloc.h>
static std::size_t AllocatedBytes() { return mallinfo2().uordblks; }
#endif

namespace {
using Bytes = std::vector<std::uint8_t>;

ENetAddress Loopback(std::uint16_t port, const char* address = "127.0.0.1")
{
    ENetAddress result{};
    enet_address_set_host_ip(&result, address);
    result.port = port;
    return result;
}

// A plain socket with an address of its own.
class Socket {
public:
    explicit Socket(const char* address)
    {
        auto const own = Loopback(0, address);
        enet_socket_bind(_socket, &own);
        enet_socket_set_option(_socket, ENET_SOCKOPT_NONBLOCK, 1);
    }
    ~Socket() { enet_socket_destroy(_socket); }

    std::uint16_t Port() const
    {
        ENetAddress address;
        enet_socket_get_address(_socket, &address);
        return address.port;
    }

    void Send(std::uint16_t port, Bytes bytes) const
    {
        auto const to = Loopback(port);
        ENetBuffer const buffer{bytes.data(), bytes.size()};
        enet_socket_send(_socket, &to, &buffer, 1);
    }

    Bytes Receive() const
    {
        Bytes bytes(4096);
        ENetBuffer buffer{bytes.data(), bytes.size()};
        bytes.resize(std::max(0, enet_socket_receive(_socket, nullptr, &buffer, 1)));
        return bytes;
    }

private:
    ENetSocket _socket = enet_socket_create(ENET_SOCKET_TYPE_DATAGRAM);
};

// Fills in the checksum behind number and time, as whoever knows no connection's number can.
Bytes WithChecksum(Bytes bytes)
{
    constexpr std::size_t at = 4;
    if (bytes.size() < at + sizeof(enet_uint32))
        return bytes;
    std::fill_n(bytes.begin() + at, sizeof(enet_uint32), std::uint8_t{});
    ENetBuffer const buffer{bytes.data(), bytes.size()};
    enet_uint32 const checksum = enet_crc32(&buffer, 1);
    std::memcpy(&bytes[at], &checksum, sizeof checksum);
    return bytes;
}

// Speaks ENet as it comes, and says what it likes: to our server, or to our client in a server's place.
class Stranger {
public:
    Stranger()
    {
        auto const own = Loopback(0);
        _host = enet_host_create(&own, 8, LinkChannels, 0, 0);
        _host->checksum = enet_crc32;
    }
    ~Stranger() { enet_host_destroy(_host); }

    std::uint16_t Port() const { return _host->address.port; }

    void Call(std::uint16_t port)
    {
        auto const to = Loopback(port);
        enet_host_connect(_host, &to, LinkChannels, 0);
    }

    // Says goodbye in the name of its own connection, which is all that somebody off the path could know of it.
    void ForgeGoodbye()
    {
        auto const& peer = _host->peers[0];
        std::uint16_t const place =
            peer.outgoingPeerID | peer.outgoingSessionID << 12 | ENET_PROTOCOL_HEADER_FLAG_SENT_TIME;
        Bytes datagram{std::uint8_t(place >> 8), std::uint8_t(place), 0, 0, 0, 0, 0, 0,
            ENET_PROTOCOL_COMMAND_DISCONNECT, 0xff, 0, 0, 0, 0, 0, 0};
        datagram = WithChecksum(std::move(datagram));
        ENetBuffer const buffer{datagram.data(), datagram.size()};
        enet_socket_send(_host->socket, &peer.address, &buffer, 1);
    }

    void Step(const std::vector<Bytes>& greetings)
    {
        for (ENetEvent event; enet_host_service(_host, &event, 0) > 0;)
            if (event.type == ENET_EVENT_TYPE_CONNECT)
                for (auto const& bytes : greetings)
                    enet_peer_send(
                        event.peer, 0, enet_packet_create(bytes.data(), bytes.size(), ENET_PACKET_FLAG_RELIABLE));
            else if (event.type == ENET_EVENT_TYPE_RECEIVE)
                enet_packet_destroy(event.packet);
    }

private:
    ENetHost* _host;
};

// With this a client asks for a connection.
Bytes FirstDatagram()
{
    Stranger stranger;
    Socket const socket("127.0.0.1");
    stranger.Call(socket.Port());
    stranger.Step({});
    return socket.Receive();
}

Bytes Noise(std::mt19937& random, std::size_t size)
{
    Bytes bytes(size);
    std::generate(bytes.begin(), bytes.end(), std::ref(random));
    return bytes;
}

class HostileLink : public testing::Test {
protected:
    void SetUp() override
    {
        _link.Connect();
        _link.Run(0.1);
        ASSERT_TRUE(AnswersStill());
    }

    // The guest that was there before is served as ever, and nobody else was let in.
    bool AnswersStill()
    {
        _link.client->Poll(_message);
        _link.client->Send(Bytes{1, 2, 3});
        _link.Run(0.1);
        std::size_t data = 0;
        while (_link.server->Poll(_message)) {
            data += _message.kind == LinkMessage::Kind::Data;
            _guests.insert(_message.connection);
        }
        return data == 1 && _guests.size() == 1;
    }

    LinkKey _secretKey = MakeSecretLinkKey();
    LinkOnSimulatedTime _link{TestLinkSettings, TestLinkSettings, _secretKey};
    std::mt19937 _random{1};
    std::set<std::uint32_t> _guests;
    LinkMessage _message;
};
}

TEST_F(HostileLink, DatagramsThatNoClientSendsDoNothing)
{
    Socket const socket("127.0.0.1");
    Bytes const call = FirstDatagram();
    std::size_t const before = AllocatedBytes();
    for (int i = 0; i < 20'000; ++i) {
        Bytes bytes = i % 2 ? call : Noise(_random, _random() % 1500);
        if (i % 2)
            for (int changes = _random() % 4; changes >= 0; --changes)
                bytes[_random() % bytes.size()] = static_cast<std::uint8_t>(_random());
        socket.Send(_link.Port(), WithChecksum(std::move(bytes)));
        if (i % 50 == 0)
            _link.Step(1);
    }
    EXPECT_TRUE(AnswersStill());
    _link.Run(10);
    EXPECT_TRUE(AnswersStill());
    EXPECT_LT(AllocatedBytes(), before + 100'000);
}

TEST_F(HostileLink, AFloodOfHalfOpenConnectionsTakesNoPlaceForLong)
{
    Socket const flood("127.0.0.2");
    Bytes call = FirstDatagram();
    std::size_t const before = AllocatedBytes();
    for (int i = 0; i < 5000; ++i) {
        call[call.size() - 8] = static_cast<std::uint8_t>(i); // the connection's number
        call[call.size() - 7] = static_cast<std::uint8_t>(i >> 8);
        flood.Send(_link.Port(), WithChecksum(call));
        if (i % 50 == 0)
            _link.Step(1);
    }
    EXPECT_TRUE(AnswersStill());
    _link.Connect(); // from another address there is still a place
    _link.Run(0.1);
    while (_link.client->Poll(_message)) { }
    EXPECT_EQ(_link.client->Status(), LinkStatus::Connected);
    _link.Run(10);
    EXPECT_LT(AllocatedBytes(), before + 100'000);
}

TEST_F(HostileLink, OnlyAProperGreetingOpensAConnection)
{
    Bytes const hello = ClientHandshake(PublicLinkKey(_secretKey)).Hello("test");
    std::vector<Bytes> const cases[] = {
        {},
        {Bytes()},
        {Noise(_random, 60)},
        {Noise(_random, LargestLinkMessage)},
        {Bytes(hello.begin(), hello.end() - 1)},
        {ClientHandshake(PublicLinkKey(MakeSecretLinkKey())).Hello("test")},
        {ClientHandshake(PublicLinkKey(_secretKey)).Hello("another")},
        {ClientHandshake(PublicLinkKey(_secretKey)).Hello(std::string(100'000, 'x'))},
    };
    std::size_t const before = AllocatedBytes();
    for (auto const& greetings : cases) {
        Stranger stranger;
        for (int i = 0; i < 8; ++i)
            stranger.Call(_link.Port());
        for (int i = 0; i < 1000; ++i) {
            stranger.Step(greetings);
            _link.Step(10);
        }
        EXPECT_TRUE(AnswersStill()) << (&greetings - cases);
    }
    EXPECT_LT(AllocatedBytes(), before + 100'000);
}

TEST_F(HostileLink, AGreetedStrangerWhoGoesOnWithNoiseIsPutOut)
{
    Stranger stranger;
    stranger.Call(_link.Port());
    for (int i = 0; i < 100; ++i) {
        stranger.Step({ClientHandshake(PublicLinkKey(_secretKey)).Hello("test"), Noise(_random, 100)});
        _link.Step(10);
    }
    std::vector<std::string> told;
    while (_link.server->Poll(_message))
        told.push_back(_message.text);
    EXPECT_EQ(told, (std::vector<std::string>{"", LinkReason::Damaged, LinkReason::Damaged}));
    EXPECT_TRUE(AnswersStill());
}

TEST_F(HostileLink, AForgedGoodbyeEndsNoConnection)
{
    Stranger other;
    other.Call(_link.Port());
    for (int i = 0; i < 100; ++i) {
        other.Step({ClientHandshake(PublicLinkKey(_secretKey)).Hello("test")});
        if (i == 50)
            other.ForgeGoodbye();
        _link.Step(10);
    }
    int told = 0;
    while (_link.server->Poll(_message))
        ++told;
    EXPECT_EQ(told, 1) << _message.text;
}

TEST_F(HostileLink, AClientTakesNoCalls)
{
    Bytes call = FirstDatagram();
    for (auto const address : {"127.0.0.2", "127.0.0.3", "127.0.0.4"})
        for (Socket const stranger(address); ++call[call.size() - 8] % 20;)
            stranger.Send(_link.ClientPort(), WithChecksum(call));
    _link.Step(5);
    _link.client->Disconnect("");
    _link.Connect();
    _link.Run(0.1);
    while (_link.client->Poll(_message)) { }
    EXPECT_EQ(_link.client->Status(), LinkStatus::Connected);
}

TEST_F(HostileLink, TheClientTrustsNobodyButTheServer)
{
    for (auto const& answer : {Bytes(), Noise(_random, 49), Noise(_random, 100'000)}) {
        Stranger impostor;
        _link.client->Connect("127.0.0.1", impostor.Port());
        for (int i = 0; i < 100; ++i) {
            impostor.Step({answer});
            _link.Step(10);
        }
        std::string reason;
        while (_link.client->Poll(_message))
            reason = _message.text;
        EXPECT_EQ(reason, LinkReason::Unproven);
    }
}

TEST(HostileServer, WithAnotherKeyIsRefusedAtOnce)
{
    LinkOnSimulatedTime link(
        TestLinkSettings, TestLinkSettings, PublicLinkKey(MakeSecretLinkKey()), MakeSecretLinkKey());
    link.Connect();
    link.Run(0.1);
    LinkMessage message;
    ASSERT_TRUE(link.client->Poll(message));
    EXPECT_EQ(message.status, LinkStatus::Disconnected);
    EXPECT_EQ(message.text, LinkReason::Unproven);
}
