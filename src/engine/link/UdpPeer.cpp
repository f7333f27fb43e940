#include "UdpPeer.h"
#include "EnetRemedies.h"
#include "LinkCarrier.h"
#include <algorithm>
#include <enet/time.h>

namespace {
constexpr std::size_t LargestGreeting = 4096;
}

void UdpPeer::Enter(Phase phase)
{
    _phase = phase;
    _since = enet_time_get();
    auto const timeout = static_cast<enet_uint32>(_end->settings.timeoutSeconds * 1000);
    enet_peer_timeout(_peer, 0, timeout, timeout);
    enet_peer_ping_interval(_peer, static_cast<enet_uint32>(_end->settings.pingSeconds * 1000));
}

void UdpPeer::Call(std::uint32_t connection)
{
    _connection = connection;
    Enter(Phase::Calling);
}

void UdpPeer::Greet()
{
    Enter(Phase::Greeting);
    if (_end->isServer)
        return;
    _answered = {};
    _handshake = ClientHandshake(_end->key);
    SendOpen(0, _handshake.Hello(_end->settings.application));
}

void UdpPeer::Receive(std::uint8_t channel, Bytes packet)
{
    if (_phase == Phase::Greeting && _end->isServer)
        return ReadHello(packet);
    bool const isAnswer = !_end->isServer && !std::exchange(_answered[channel], true);
    if (_phase == Phase::Greeting)
        ReadAnswer(packet);
    else if (_phase == Phase::Open && !isAnswer)
        ReadMessage(channel, packet);
}

void UdpPeer::Send(std::uint8_t channel, Bytes data)
{
    if (_phase == Phase::Open)
        SendSealed(LinkCipher::Kind::Data, channel, data);
}

// The reason travels on every channel, behind all that was sent there before.
void UdpPeer::Disconnect(const std::string& reason)
{
    _connection = 0;
    if (_phase == Phase::Open)
        for (std::uint8_t channel = 0; channel < LinkChannels; ++channel)
            SendSealed(LinkCipher::Kind::Goodbye, channel,
                {reinterpret_cast<const std::uint8_t*>(reason.data()), reason.size()});
    enet_peer_disconnect_later(_peer, 0);
    Enter(Phase::Leaving);
}

void UdpPeer::Lost()
{
    TellDisconnected(_phase == Phase::Calling ? LinkReason::Unreachable
            : _phase == Phase::Greeting       ? LinkReason::Unproven
                                              : LinkReason::Lost);
    _phase = Phase::Free;
}

std::uint32_t UdpPeer::Tend(std::uint32_t now, std::uint32_t longest)
{
    if (_peer->state == ENET_PEER_STATE_DISCONNECTED) {
        if (_phase != Phase::Free)
            Lost();
        return longest;
    }
    if (_phase == Phase::Free)
        Enter(Phase::Calling); // a client that has only knocked; ENet does not tell of it yet
    if (IsOverdue(now)) {
        enet_peer_reset(_peer);
        Lost();
        return longest;
    }
    return HoldResendTime(*_peer, now, std::min(longest, NextLook(now)));
}

// After how many milliseconds it needs a look if nothing happens. An open connection asks now and then whether the
// other side still lives; one that begins or ends is short, and left to ENet.
std::uint32_t UdpPeer::NextLook(std::uint32_t now) const
{
    constexpr std::uint32_t unsettled = 10;
    if (_phase != Phase::Open)
        return unsettled;
    auto const silence = ENET_TIME_DIFFERENCE(now, _peer->lastReceiveTime);
    return silence < _peer->pingInterval ? _peer->pingInterval - silence : unsettled;
}

// Nobody keeps a place for long without a proper greeting, or after its goodbye.
bool UdpPeer::IsOverdue(std::uint32_t now) const
{
    if (_phase == Phase::Open)
        return false;
    return ENET_TIME_DIFFERENCE(now, _since) > _end->settings.timeoutSeconds * 1000
        || (_phase == Phase::Greeting && _peer->totalWaitingData > LargestGreeting);
}

void UdpPeer::ReadHello(Bytes hello)
{
    ServerHandshake handshake;
    auto const application = handshake.ReadHello(hello, _end->key);
    if (!application)
        return Drop(LinkReason::Damaged);
    bool const welcome = *application == _end->settings.application;
    auto const answer = handshake.Answer(welcome ? "" : LinkReason::WrongApplication, _cipher);
    for (std::uint8_t channel = 0; channel < LinkChannels; ++channel)
        SendOpen(channel, answer); // on each of them, so that no message arrives before it
    if (welcome)
        TellConnected(++_end->accepted);
    else
        Disconnect({});
}

void UdpPeer::ReadAnswer(Bytes answer)
{
    auto const refusal = _handshake.ReadAnswer(answer, _cipher);
    if (refusal && refusal->empty())
        TellConnected(_connection);
    else
        Drop(refusal ? refusal->c_str() : LinkReason::Unproven);
}

void UdpPeer::ReadMessage(std::uint8_t channel, Bytes packet)
{
    LinkMessage message{.channel = channel, .connection = _connection, .data = _end->inbox.Buffer()};
    auto const kind = _cipher.Open(channel, packet, message.data);
    if (!kind)
        Drop(LinkReason::Damaged);
    else if (*kind == LinkCipher::Kind::Data)
        _end->inbox.Push(std::move(message));
    else if (++_closedChannels == LinkChannels) {
        TellDisconnected({message.data.begin(), message.data.end()});
        Enter(Phase::Leaving);
    }
}

void UdpPeer::SendOpen(std::uint8_t channel, Bytes bytes)
{
    Post(channel, enet_packet_create(bytes.data(), bytes.size(), ENET_PACKET_FLAG_RELIABLE));
}

void UdpPeer::SendSealed(LinkCipher::Kind kind, std::uint8_t channel, Bytes data)
{
    ENetPacket* packet = enet_packet_create(nullptr, data.size() + LinkCipher::Overhead, ENET_PACKET_FLAG_RELIABLE);
    _cipher.Seal(kind, channel, data, packet->data);
    Post(channel, packet);
}

void UdpPeer::Post(std::uint8_t channel, ENetPacket* packet)
{
    if (enet_peer_send(_peer, channel, packet) != 0)
        enet_packet_destroy(packet);
}

void UdpPeer::TellConnected(std::uint32_t connection)
{
    _connection = connection;
    _closedChannels = 0;
    _peer->packetThrottleDeceleration = 0; // or a bad link would let ever less be under way at once
    Enter(Phase::Open);
    _end->inbox.Push({.kind = LinkMessage::Kind::Status, .status = LinkStatus::Connected, .connection = connection});
}

void UdpPeer::TellDisconnected(std::string reason)
{
    if (_connection)
        _end->inbox.Push(Disconnected(std::exchange(_connection, 0), std::move(reason)));
}

void UdpPeer::Drop(const char* reason)
{
    if (_phase == Phase::Open)
        _end->inbox.Push({.kind = LinkMessage::Kind::Warning, .text = reason});
    TellDisconnected(reason);
    enet_peer_disconnect(_peer, 0);
    Enter(Phase::Leaving);
}
