#pragma once
#include "LinkCarrier.h"
#include <deque>
#include <memory>
#include <unordered_set>

// The server's end: many connections, each known by its number. Works like Link otherwise.
class LinkServer {
public:
    explicit LinkServer(std::vector<std::unique_ptr<LinkCarrier>> ports) : _ports(std::move(ports)) { }

    void Disconnect(std::uint32_t connection, const std::string& reason);
    bool Send(std::uint32_t connection, std::span<const std::uint8_t> data, std::uint8_t channel = 1);
    bool Poll(LinkMessage& message);

    void SetBadLink(const BadLink& link);
    void Cut(double seconds);

private:
    bool Take(LinkMessage& message);
    bool Concerns(const LinkMessage& message);
    LinkCarrier& PortOf(std::uint32_t connection) { return *_ports[connection % _ports.size()]; }
    std::uint32_t NumberThere(std::uint32_t connection) const;

    std::vector<std::unique_ptr<LinkCarrier>> _ports;
    std::unordered_set<std::uint32_t> _connections;
    std::deque<LinkMessage> _goodbyes; // our own disconnects, not yet told
};
