#pragma once
#include "Link.h"
#include "LinkServer.h"
#include <functional>
#include <map>

class MemoryCarrier;

// Links and servers that meet in memory, on a clock that is given: for tests of whole conversations. They keep the
// promises of the real link, so on a bad link messages come late, never twice or in another order. The network outlives
// its links, and one thread uses them all.
class MemoryNetwork {
public:
    explicit MemoryNetwork(std::function<double()> clock) : _clock(std::move(clock)) { }

    std::unique_ptr<Link> MakeLink(const LinkSettings& settings);
    std::unique_ptr<LinkServer> MakeServer(const LinkSettings& settings, std::span<const std::uint16_t> ports);

private:
    friend class MemoryCarrier;

    std::function<double()> _clock;
    std::map<std::uint16_t, MemoryCarrier*> _servers;
};
