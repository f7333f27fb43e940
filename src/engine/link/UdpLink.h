#pragma once
#include "Link.h"
#include "LinkKey.h"
#include "LinkServer.h"

// The real link: reliable, encrypted messages over UDP, each end with a network thread of its own that sends and
// acknowledges at once, whatever the program is doing.
std::unique_ptr<Link> MakeUdpLink(const LinkSettings& settings, const LinkKey& serverKey);

// Listens on every port given; throws std::runtime_error if one cannot be opened.
std::unique_ptr<LinkServer> MakeUdpServer(
    const LinkSettings& settings, const LinkKey& secretKey, std::span<const std::uint16_t> ports);
