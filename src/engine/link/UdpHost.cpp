/*
 * Runs one ENet host over UDP, as a client or as a server, and pairs each ENet peer with the
 * UdpPeer at the same index. Step does the regular work: it finishes a lookup, tends the peers,
 * hands them ENet's events and returns how long Wait may sleep. Connect, Send and Disconnect act
 * on a single peer and flush, so that their packets leave without waiting for the next Step.
 * Failures to connect go into the inbox that Take empties.
 */
#include "UdpHost.h"
#include <algorithm>
#include <array>
#include <functional>
#include <poll.h>
#include <stdexcept>
#include <sys/eventfd.h>
#include <thread>
#include <tuple>
#include <unistd.h>

namespace {
constexpr std::size_t ClientPeers = 16; // one connects while the goodbyes of earlier ones are on their way
constexpr std::size_t ServerPeers = 256;
constexpr std::size_t PeersOfAddress = 16; // at a server, so that no single address can take every place
constexpr std::uint32_t LongestWait = 1000, LookupWait = 10; // milliseconds
constexpr int ReceiveBuffer = 1 << 20;

std::optional<ENetAddress> LookUp(const std::string& name, std::uint16_t port)
{
    ENetAddress address{};
    // Blocks while the name is resolved, so it is called only from the lookup thread.
    if (enet_address_set_host(&address, name.c_str()) != 0)
        return std::nullopt;
    address.port = port;
    return address;
}

ENetAddress ServerAddress(const LinkSettings& settings, std::uint16_t port)
{
    ENetAddress address{ENET_HOST_ANY, port};
    // Accepts only a numeric address, not a host name.
    if (enet_address_set_host_ip(&address, settings.listensAt.c_str()) != 0)
        throw std::runtime_error(settings.listensAt + " is no address to listen at.");
    return address;
}
}

UdpHost::UdpHost(const LinkSettings& settings, const LinkKey& serverKey)
    : UdpHost({.settings = settings, .key = serverKey}, Open({ENET_HOST_ANY, 0}, ClientPeers))
{
    _host->duplicatePeers = 0; // it calls, and takes no calls
}

UdpHost::UdpHost(const LinkSettings& settings, const LinkKey& secretKey, std::uint16_t port)
    : UdpHost(
        {.settings = settings, .key = secretKey, .isServer = true}, Open(ServerAddress(settings, port), ServerPeers))
{
    _host->duplicatePeers = PeersOfAddress;
}

UdpHost::UdpHost(UdpEnd end, HostPointer host)
    : _end(std::move(end))
    , _host(std::move(host))
    , _socket(*_host)
    , _bell(eventfd(0, EFD_NONBLOCK | EFD_CLOEXEC))
{
    // The destructor does not run when this throws, but the members do clean up: the host is
    // destroyed by its pointer.
    if (_bell < 0)
        throw std::runtime_error("The link cannot be woken.");
    _peers.reserve(_host->peerCount);
    // Dial and Handle find a UdpPeer by the position of its ENet peer, so the order must stay the
    // same and nothing may be removed.
    for (std::size_t i = 0; i < _host->peerCount; ++i)
        _peers.emplace_back(_host->peers[i], _end);
}

UdpHost::HostPointer UdpHost::Open(const ENetAddress& address, std::size_t peers)
{
    // The two zeros leave the bandwidth unlimited in both directions.
    HostPointer host(enet_host_create(&address, peers, LinkChannels, 0, 0));
    if (!host)
        throw std::runtime_error("UDP port " + std::to_string(address.port) + " cannot be opened.");
    enet_socket_set_option(host->socket, ENET_SOCKOPT_RCVBUF, ReceiveBuffer);
    // Without Overhead, a message of the largest size would no longer fit once it is sealed.
    host->maximumPacketSize = LargestLinkMessage + LinkCipher::Overhead;
    host->maximumWaitingData = 8 * LargestLinkMessage;
    // Both ends must set the same checksum, or they drop each other's packets.
    host->checksum = enet_crc32; // covers the connection's number, which nobody off its path can know
    return host;
}

UdpHost::~UdpHost() { close(_bell); }

void UdpHost::Connect(std::uint32_t connection, const std::string& address, std::uint16_t port)
{
    // Set before the lookup, so that Disconnect can recognise a connection that has no peer yet.
    _dialled = connection;
    ENetAddress to{ENET_HOST_ANY, port};
    if (enet_address_set_host_ip(&to, address.c_str()) == 0)
        return Dial(to);
    // Looking up a name can take long and cannot be broken off, so it has a thread that nobody waits for.
    std::packaged_task<std::optional<ENetAddress>()> lookup([address, port] { return LookUp(address, port); });
    // The future of a packaged_task does not block when it is dropped, unlike one from std::async.
    _lookup = lookup.get_future();
    std::thread(std::move(lookup)).detach();
}

void UdpHost::FinishLookup()
{
    // Taking the result makes the future invalid, so each lookup is finished once.
    if (!_lookup.valid() || _lookup.wait_for(std::chrono::seconds(0)) != std::future_status::ready)
        return;
    if (auto const address = _lookup.get())
        Dial(*address);
    else
        _end.inbox.Push(Disconnected(std::exchange(_dialled, 0), LinkReason::Unreachable));
}

void UdpHost::Dial(const ENetAddress& address)
{
    auto const connection = std::exchange(_dialled, 0);
    // Gives null when no peer is free, which is told as unreachable.
    if (ENetPeer* peer = enet_host_connect(_host.get(), &address, LinkChannels, 0))
        _peers[peer - _host->peers].Call(connection);
    else
        _end.inbox.Push(Disconnected(connection, LinkReason::Unreachable));
    enet_host_flush(_host.get());
}

void UdpHost::Send(std::uint32_t connection, std::uint8_t channel, std::span<const std::uint8_t> data)
{
    // A connection that is already gone is passed over without a word.
    if (auto* peer = Find(connection))
        peer->Send(channel, data);
    enet_host_flush(_host.get());
}

void UdpHost::Disconnect(std::uint32_t connection, const std::string& reason)
{
    // With the name still being looked up, dropping the future is enough: FinishLookup then finds
    // nothing and never dials. The thread ends by itself.
    if (connection == _dialled)
        _lookup = {};
    else if (auto* peer = Find(connection))
        peer->Disconnect(reason);
    enet_host_flush(_host.get());
}

void UdpHost::DisconnectAll(const std::string& reason)
{
    for (auto& peer : _peers)
        if (peer.Connection())
            peer.Disconnect(reason);
    enet_host_flush(_host.get());
}

bool UdpHost::HasGoodbyes() const
{
    return std::any_of(_peers.begin(), _peers.end(), std::mem_fn(&UdpPeer::IsLeaving));
}

UdpPeer* UdpHost::Find(std::uint32_t connection)
{
    auto const found = std::find_if(
        _peers.begin(), _peers.end(), [connection](const UdpPeer& peer) { return peer.Connection() == connection; });
    return found == _peers.end() ? nullptr : &*found;
}

std::uint32_t UdpHost::Step()
{
    FinishLookup();
    Tend();
    ENetEvent event;
    // One peer that cannot be sent to must not keep the others from being served.
    for (std::size_t failures = 0; failures <= _peers.size();) {
        // With a timeout of 0 this does not block: it gives one event, 0 when there is none, or
        // less on an error. Errors are counted, so a host of 256 peers stops after 257 of them
        // instead of looping for good.
        int const result = enet_host_service(_host.get(), &event, 0);
        if (result == 0)
            break;
        if (result > 0)
            Handle(event);
        else
            ++failures;
    }
    return Tend(); // what was just sent can be due again soon
}

std::uint32_t UdpHost::Tend()
{
    // A finished lookup does not ring the bell, so while one is running the wait is short enough
    // to notice it soon. The wait then passes through every peer in turn.
    std::uint32_t wait = _socket.Release(_lookup.valid() ? LookupWait : LongestWait);
    enet_uint32 const now = enet_time_get();
    for (auto& peer : _peers)
        wait = peer.Tend(now, wait);
    return wait;
}

bool UdpHost::Wait(std::uint32_t milliseconds) const
{
    std::array<pollfd, 2> ends{{{_host->socket, POLLIN, 0}, {_bell, POLLIN, 0}}};
    poll(ends.data(), ends.size(), static_cast<int>(milliseconds));
    std::uint64_t rings;
    // Reading sets the bell back to zero, however often it rang; otherwise each later poll would
    // return at once.
    if (ends[1].revents)
        std::ignore = read(_bell, &rings, sizeof rings);
    // False after a ring or a timeout. If a signal breaks off the poll, it is false as well, since
    // the array starts with no events.
    return ends[0].revents;
}

void UdpHost::Wake() const
{
    // Adds to the bell's counter, which stays until it is read, so a Wake that comes just before a
    // Wait still ends it.
    std::uint64_t const ring = 1;
    std::ignore = write(_bell, &ring, sizeof ring);
}

void UdpHost::Handle(const ENetEvent& event)
{
    auto& peer = _peers[event.peer - _host->peers];
    if (event.type == ENET_EVENT_TYPE_CONNECT)
        peer.Greet();
    else if (event.type == ENET_EVENT_TYPE_DISCONNECT)
        peer.Lost();
    else {
        peer.Receive(event.channelID, {event.packet->data, event.packet->dataLength});
        // ENet leaves a received packet to its receiver. Receive gets a view into it, so it can be
        // freed only afterwards.
        enet_packet_destroy(event.packet);
    }
}
