/*
 * Carries messages between links and servers of one process by putting them into the other end's
 * inbox under the time at which they arrive. That time is settled at the moment of sending; Take
 * later gives out what the clock has reached. A connection is a pair of wires, one in each
 * carrier, that point at each other and are made and removed together. Nothing runs by itself, so
 * pings are caught up on whenever Take is called.
 */
#include "MemoryNetwork.h"
#include <algorithm>
#include <optional>

class MemoryCarrier final : public LinkCarrier {
public:
    MemoryCarrier(MemoryNetwork& network, const LinkSettings& settings) : _network(network), _settings(settings) { }
    ~MemoryCarrier() override;

    void Listen(std::uint16_t port) { _network._servers[port] = this; }

    void Connect(std::uint32_t connection, const std::string& address, std::uint16_t port) override;
    void Send(std::uint32_t connection, std::uint8_t channel, std::span<const std::uint8_t> data) override;
    void Disconnect(std::uint32_t connection, const std::string& reason) override;
    bool Take(LinkMessage& message) override;
    void SetBadLink(const BadLink& link) override { _dice.Set(link); }
    void Cut(double seconds) override { _dice.CutUntil(Now() + seconds); }

private:
    struct Wire {
        MemoryCarrier* other;
        std::uint32_t there; // the connection's number on the other side
        // Nothing sent from here arrives before this time, which keeps the order.
        double lastArrival;
        double nextPing;
    };

    double Now() const { return _network._clock(); }
    std::optional<double> Arrival(double sent);
    void Accept(MemoryCarrier& client, std::uint32_t connection, double asked, double answered);
    void Deliver(std::uint32_t connection, LinkMessage message);
    void Ping();
    void Lose(std::uint32_t connection, double time);
    void Forget(std::uint32_t connection);

    MemoryNetwork& _network;
    LinkSettings _settings;
    std::map<std::uint32_t, Wire> _wires;
    // Messages with the same time keep the order in which they were put in.
    std::multimap<double, LinkMessage> _inbox; // by the time of arrival
    BadLinkDice _dice;
    std::uint32_t _accepted = 0;
};

MemoryCarrier::~MemoryCarrier()
{
    // Each Disconnect removes the wire at both ends, so the loop ends and no other carrier is left
    // pointing at this one.
    while (!_wires.empty())
        Disconnect(_wires.begin()->first, LinkReason::Ended);
    std::erase_if(_network._servers, [this](const auto& server) { return server.second == this; });
}

void MemoryCarrier::Connect(std::uint32_t connection, const std::string&, std::uint16_t port)
{
    double const now = Now();
    auto const server = _network._servers.find(port);
    // Each way is drawn by the receiving carrier: the request by the server's dice, the answer by
    // the client's.
    auto const asked = server == _network._servers.end() ? std::nullopt : server->second->Arrival(now);
    auto const answered = asked ? Arrival(*asked) : std::nullopt;
    // No server at the port and a request or answer that never got through look alike to the
    // client: with a timeout of 4 seconds, a call at 10 fails at 14. The server is told nothing.
    if (!answered)
        _inbox.emplace(now + _settings.timeoutSeconds, Disconnected(connection, LinkReason::Unreachable));
    else if (server->second->_settings.application != _settings.application)
        _inbox.emplace(*answered, Disconnected(connection, LinkReason::WrongApplication));
    else
        server->second->Accept(*this, connection, *asked, *answered);
}

void MemoryCarrier::Accept(MemoryCarrier& client, std::uint32_t connection, double asked, double answered)
{
    // Counts from 1, as 0 stands for no connection.
    std::uint32_t const here = ++_accepted;
    // Starting lastArrival at the time when the receiver learns of the connection keeps data from
    // overtaking the Connected message. If asked is 10.1, answered 10.2 and both ends ping every 5
    // seconds, the client first pings at 15.2 and the server at 15.1.
    client._wires[connection] = {this, here, asked, answered + client._settings.pingSeconds};
    _wires[here] = {&client, connection, answered, asked + _settings.pingSeconds};
    LinkMessage connected{.kind = LinkMessage::Kind::Status, .status = LinkStatus::Connected, .connection = here};
    _inbox.emplace(asked, connected);
    connected.connection = connection;
    client._inbox.emplace(answered, connected);
}

void MemoryCarrier::Send(std::uint32_t connection, std::uint8_t channel, std::span<const std::uint8_t> data)
{
    Deliver(connection, {.channel = channel, .data = {data.begin(), data.end()}});
}

void MemoryCarrier::Disconnect(std::uint32_t connection, const std::string& reason)
{
    // The 0 is filled in by Deliver, which knows the number on the other side.
    Deliver(connection, Disconnected(0, reason));
    // Does nothing if Deliver has already given the connection up.
    Forget(connection);
}

void MemoryCarrier::Deliver(std::uint32_t connection, LinkMessage message)
{
    auto const found = _wires.find(connection);
    if (found == _wires.end())
        return;
    auto& wire = found->second;
    auto const arrival = wire.other->Arrival(Now());
    if (!arrival)
        return Lose(connection, Now() + _settings.timeoutSeconds);
    message.connection = wire.there;
    // If the message before arrives at 10.5 and this one would at 10.3, it waits until 10.5 and is
    // still taken second. Both channels share this order.
    wire.lastArrival = std::max(wire.lastArrival, *arrival);
    wire.other->_inbox.emplace(wire.lastArrival, std::move(message));
}

// What is lost is sent again, as the real link does; so it arrives late, or the link is given up.
std::optional<double> MemoryCarrier::Arrival(double sent)
{
    // The fixed part keeps the loop moving when there is no delay. With a delay of 0.05 a message
    // sent at 10 is tried at 10, 10.12, 10.24 and so on, for as long as the timeout lasts.
    double const again = 2 * _dice.Delay() + 0.02;
    for (double tried = sent; tried < sent + _settings.timeoutSeconds; tried += again)
        if (_dice.Copies(tried))
            return _dice.Arrival(tried);
    return std::nullopt;
}

bool MemoryCarrier::Take(LinkMessage& message)
{
    // Comes first, as a loss found here can already be due.
    Ping();
    if (_inbox.empty() || _inbox.begin()->first > Now())
        return false;
    message = std::move(_inbox.extract(_inbox.begin()).mapped());
    return true;
}

// Tells a connection that is silent from one that is gone.
void MemoryCarrier::Ping()
{
    // Collected first, because Lose removes wires from the map that the loop walks through.
    std::map<std::uint32_t, double> lost;
    for (auto& [connection, wire] : _wires)
        for (; wire.nextPing <= Now() && !lost.contains(connection); wire.nextPing += _settings.pingSeconds)
            if (!wire.other->Arrival(wire.nextPing) || !Arrival(wire.nextPing))
                lost[connection] = wire.nextPing + _settings.timeoutSeconds;
    for (auto const& [connection, time] : lost)
        Lose(connection, time);
}

void MemoryCarrier::Lose(std::uint32_t connection, double time)
{
    auto const& wire = _wires.at(connection);
    _inbox.emplace(time, Disconnected(connection, LinkReason::Lost));
    // The other side first gets all that was sent to it before the loss. This must come before
    // Forget, which ends the life of wire.
    wire.other->_inbox.emplace(std::max(time, wire.lastArrival), Disconnected(wire.there, LinkReason::Lost));
    Forget(connection);
}

void MemoryCarrier::Forget(std::uint32_t connection)
{
    // The extracted node still holds the way to the other half after this one has left the map; it
    // is empty if the connection is gone already.
    auto const wire = _wires.extract(connection);
    if (!wire.empty())
        wire.mapped().other->_wires.erase(wire.mapped().there);
}

std::unique_ptr<Link> MemoryNetwork::MakeLink(const LinkSettings& settings)
{
    return std::make_unique<Link>(std::make_unique<MemoryCarrier>(*this, settings));
}

std::unique_ptr<LinkServer> MemoryNetwork::MakeServer(
    const LinkSettings& settings, std::span<const std::uint16_t> ports)
{
    // One carrier hears all the ports, so its connections share one count and LinkServer, with a
    // single port, leaves their numbers as they are.
    auto carrier = std::make_unique<MemoryCarrier>(*this, settings);
    for (std::uint16_t const port : ports)
        carrier->Listen(port);
    // An initializer list would have to copy the pointer, which a unique_ptr does not allow.
    std::vector<std::unique_ptr<LinkCarrier>> carriers;
    carriers.push_back(std::move(carrier));
    return std::make_unique<LinkServer>(std::move(carriers));
}
