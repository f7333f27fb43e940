#pragma once
#include "BadLink.h"
#include "LinkMessage.h"
#include <span>

// What carries the messages of a Link or a LinkServer: the network, or memory in tests. It may still tell of a
// connection that was disconnected here: Link and LinkServer leave that out.
class LinkCarrier {
public:
    virtual ~LinkCarrier() = default;

    virtual void Connect(std::uint32_t connection, const std::string& address, std::uint16_t port) = 0;
    virtual void Send(std::uint32_t connection, std::uint8_t channel, std::span<const std::uint8_t> data) = 0;
    virtual void Disconnect(std::uint32_t connection, const std::string& reason) = 0;
    virtual bool Take(LinkMessage& message) = 0;

    virtual void SetBadLink(const BadLink& link) = 0;
    virtual void Cut(double seconds) = 0;
};
