#include "EnetRemedies.h"
#include <algorithm>
#include <cstring>
#include <enet/time.h>

namespace {
constexpr enet_uint32 ResendMargin = 20; // milliseconds

// The only datagram that a peer gets before it is connected.
struct Verification {
    ENetProtocolHeader header;
    enet_uint32 checksum;
    ENetProtocolVerifyConnect command;
} ENET_PACKED;
}

enet_uint32 HoldResendTime(ENetPeer& peer, enet_uint32 now, enet_uint32 longest)
{
    peer.roundTripTimeVariance = ResendMargin / 4; // ENet's first wait is the round trip and four of these
    if (enet_list_empty(&peer.sentReliableCommands))
        return longest;
    enet_uint32 const wait = peer.roundTripTime + ResendMargin;
    auto const end = enet_list_end(&peer.sentReliableCommands);
    for (auto node = enet_list_begin(&peer.sentReliableCommands); node != end; node = enet_list_next(node)) {
        auto& command = *reinterpret_cast<ENetOutgoingCommand*>(node);
        if (ENET_TIME_DIFFERENCE(now, command.sentTime) < wait)
            break; // those behind it were sent later
        command.roundTripTimeout = wait;
    }
    auto const& first = *reinterpret_cast<ENetOutgoingCommand*>(enet_list_front(&peer.sentReliableCommands));
    peer.nextTimeout = first.sentTime + wait;
    return ENET_TIME_LESS(now, peer.nextTimeout) ? std::min(longest, peer.nextTimeout - now) : 0;
}

bool IsOutdated(const ENetHost& host)
{
    Verification received{};
    std::memcpy(&received, host.receivedData, std::min(host.receivedDataLength, sizeof received));
    std::size_t const number = ENET_NET_TO_HOST_16(received.header.peerID) & ENET_PROTOCOL_MAXIMUM_PEER_ID;
    if (number >= host.peerCount || host.peers[number].state != ENET_PEER_STATE_CONNECTING)
        return false;
    return (received.command.header.command & ENET_PROTOCOL_COMMAND_MASK) != ENET_PROTOCOL_COMMAND_VERIFY_CONNECT
        || received.command.connectID != host.peers[number].connectID;
}
