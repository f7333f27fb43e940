#pragma once
#include "LinkCarrier.h"
#include <deque>
#include <memory>

// The client's end: one connection at a time. Every call returns at once. What happens is told by Poll, and Status
// changes with what Poll has told, so the program never sees one without the other.
class Link {
public:
    explicit Link(std::unique_ptr<LinkCarrier> carrier) : _carrier(std::move(carrier)) { }

    // An attempt that is still under way is dropped in silence; a standing connection is closed first. An attempt that
    // fails is told as Disconnected.
    void Connect(const std::string& address, std::uint16_t port);

    // The reason reaches the server after everything that was sent before it, and is told here by the next Poll
    // whether the server still lives or not.
    void Disconnect(const std::string& reason);

    // False, and nothing is sent, while no connection stands or if the message is too large.
    bool Send(std::span<const std::uint8_t> data, std::uint8_t channel = 1);

    // Gives the next message, if there is one. Pass the same object again and again: its memory is used anew.
    bool Poll(LinkMessage& message);

    LinkStatus Status() const { return _status; }
    std::uint32_t Connection() const { return _connection; } // the number of the last Connect

    // How badly the server's datagrams reach this end from now on; Cut lets none through for so long.
    void SetBadLink(const BadLink& link) { _carrier->SetBadLink(link); }
    void Cut(double seconds) { _carrier->Cut(seconds); }

private:
    bool Concerns(const LinkMessage& message) const;

    std::unique_ptr<LinkCarrier> _carrier;
    LinkStatus _status = LinkStatus::Disconnected;
    std::uint32_t _connection = 0;
    std::deque<LinkMessage> _goodbyes; // our own disconnects, not yet told
};
