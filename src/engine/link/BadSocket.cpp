#include "BadSocket.h"
#include "EnetRemedies.h"
#include <algorithm>
#include <cmath>

namespace {
// ENet only asks for datagrams that its socket has received. So the host sends itself a bell of one byte, which no ENet
// datagram is short enough to be, for each late one, and the late one takes its place.
constexpr std::size_t BellSize = 1;

void Ring(const ENetHost& host)
{
    ENetAddress self{};
    enet_address_set_host_ip(&self, "127.0.0.1");
    self.port = host.address.port;
    char bell = 0;
    ENetBuffer const buffer{&bell, BellSize};
    enet_socket_send(host.socket, &self, &buffer, 1);
}
}

BadSocket::BadSocket(ENetHost& host) : _host(host)
{
    host.peers[0].data = this; // a host has no place for such data of its own
    host.intercept = Intercept;
}

std::uint32_t BadSocket::Release(std::uint32_t longest)
{
    auto const now = Now();
    auto const end = _late.upper_bound(now);
    for (auto late = _late.begin(); late != end; ++late)
        Ring(_host);
    return end == _late.end() ? longest : static_cast<std::uint32_t>(std::min<std::int64_t>(longest, end->first - now));
}

int BadSocket::Intercept(ENetHost* host, ENetEvent*)
{
    auto& socket = *static_cast<BadSocket*>(host->peers[0].data);
    bool const arrived = host->receivedDataLength == BellSize ? socket.ReceiveLate() : socket.Receive();
    return arrived && !IsOutdated(*host) ? 0 : 1;
}

bool BadSocket::Receive()
{
    auto const now = Now();
    bool arrived = false;
    for (int copies = _dice.Copies(now / 1000.0); copies; --copies) {
        auto const arrival = std::llround(_dice.Arrival(now / 1000.0) * 1000);
        if (arrival <= now && !arrived)
            arrived = true;
        else
            _late.emplace(arrival,
                Datagram{_host.receivedAddress, {_host.receivedData, _host.receivedData + _host.receivedDataLength}});
    }
    return arrived;
}

bool BadSocket::ReceiveLate()
{
    if (_late.empty() || _late.begin()->first > Now())
        return false;
    auto const late = std::move(_late.extract(_late.begin()).mapped());
    _host.receivedAddress = late.from;
    _host.receivedDataLength = late.data.size();
    std::copy(late.data.begin(), late.data.end(), _host.receivedData); // ENet reads past the end, within its own buffer
    return true;
}

// ENet's clock counts milliseconds too, but starts anew every 49 days.
std::int64_t BadSocket::Now()
{
    enet_uint32 const time = enet_time_get();
    _now += static_cast<std::int32_t>(time - _lastTime);
    _lastTime = time;
    return _now;
}
