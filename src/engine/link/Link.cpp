#include "Link.h"

void Link::Connect(const std::string& address, std::uint16_t port)
{
    if (_status == LinkStatus::Connected)
        Disconnect("reconnect");
    else if (_status == LinkStatus::Connecting)
        _carrier->Disconnect(_connection, {});
    _status = LinkStatus::Connecting;
    _carrier->Connect(++_connection, address, port);
}

void Link::Disconnect(const std::string& reason)
{
    if (_status == LinkStatus::Disconnected)
        return;
    _carrier->Disconnect(_connection, reason);
    _goodbyes.push_back(Disconnected(_connection, reason));
    _status = LinkStatus::Disconnected;
}

bool Link::Send(std::span<const std::uint8_t> data, std::uint8_t channel)
{
    if (_status != LinkStatus::Connected || data.size() > LargestLinkMessage || channel >= LinkChannels)
        return false;
    _carrier->Send(_connection, channel, data);
    return true;
}

bool Link::Poll(LinkMessage& message)
{
    if (!_goodbyes.empty()) {
        message = std::move(_goodbyes.front());
        _goodbyes.pop_front();
        return true;
    }
    while (_carrier->Take(message)) {
        if (!Concerns(message))
            continue;
        if (message.kind == LinkMessage::Kind::Status)
            _status = message.status;
        return true;
    }
    return false;
}

bool Link::Concerns(const LinkMessage& message) const
{
    return !message.connection || (message.connection == _connection && _status != LinkStatus::Disconnected);
}
