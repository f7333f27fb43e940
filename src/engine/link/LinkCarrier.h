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

// What a disconnect is put down to when the other side gave no reason.
namespace LinkReason {
constexpr const char* Unreachable = "The server could not be reached.";
constexpr const char* Unproven = "The server could not prove who it is.";
constexpr const char* WrongApplication = "The server is for another application.";
constexpr const char* Lost = "The connection was lost.";
constexpr const char* Damaged = "The other side sent what it must not.";
constexpr const char* Ended = "The other side has ended.";
}
