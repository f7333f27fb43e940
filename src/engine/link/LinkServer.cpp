/*
 * Joins several carriers into one server and keeps the set of open connections, by which it
 * decides what Poll tells. Messages from a carrier pass through Take, which renumbers them, and
 * Concerns, which drops those of a connection that is not in the set. The way out goes through
 * PortOf and NumberThere.
 */
#include "LinkServer.h"

void LinkServer::Disconnect(std::uint32_t connection, const std::string& reason)
{
    // Once the number is erased, whatever the port still tells of this connection is dropped by
    // Concerns.
    if (!_connections.erase(connection))
        return;
    PortOf(connection).Disconnect(NumberThere(connection), reason);
    _goodbyes.push_back(Disconnected(connection, reason));
}

bool LinkServer::Send(std::uint32_t connection, std::span<const std::uint8_t> data, std::uint8_t channel)
{
    if (!_connections.contains(connection) || data.size() > LargestLinkMessage || channel >= LinkChannels)
        return false;
    PortOf(connection).Send(NumberThere(connection), channel, data);
    return true;
}

bool LinkServer::Poll(LinkMessage& message)
{
    if (!_goodbyes.empty()) {
        message = std::move(_goodbyes.front());
        _goodbyes.pop_front();
        return true;
    }
    while (Take(message))
        if (Concerns(message))
            return true;
    return false;
}

void LinkServer::SetBadLink(const BadLink& link)
{
    for (auto& port : _ports)
        port->SetBadLink(link);
}

void LinkServer::Cut(double seconds)
{
    for (auto& port : _ports)
        port->Cut(seconds);
}

// Each port numbers its connections from 1; here they share one row of numbers.
bool LinkServer::Take(LinkMessage& message)
{
    for (std::size_t i = 0; i < _ports.size(); ++i)
        if (_ports[i]->Take(message)) {
            // With 2 ports, connection 3 of port 1 becomes 3 * 2 + 1 = 7; back again, 7 % 2 is
            // port 1 and 7 / 2 is 3. Log messages keep their 0.
            if (message.connection)
                message.connection = static_cast<std::uint32_t>(message.connection * _ports.size() + i);
            return true;
        }
    return false;
}

std::uint32_t LinkServer::NumberThere(std::uint32_t connection) const
{
    return static_cast<std::uint32_t>(connection / _ports.size());
}

bool LinkServer::Concerns(const LinkMessage& message)
{
    if (!message.connection)
        return true;
    if (message.kind != LinkMessage::Kind::Status)
        return _connections.contains(message.connection);
    if (message.status == LinkStatus::Connected)
        return _connections.insert(message.connection).second;
    // Gives 0, thus false, for a disconnect that our own goodbye has told already.
    return _connections.erase(message.connection);
}
