#pragma once
#include <cstddef>
#include <cstdint>
#include <string>
#include <vector>

enum class LinkStatus { Disconnected, Connecting, Connected };

// Messages on one channel arrive once and in the order in which they were sent; channels do not wait for each other.
constexpr std::uint8_t LinkChannels = 2;
constexpr std::size_t LargestLinkMessage = 1 << 20;

// What Link::Poll and LinkServer::Poll tell.
struct LinkMessage {
    enum class Kind { Status, Data, Debug, Warning, Error };

    Kind kind = Kind::Data;
    LinkStatus status = LinkStatus::Disconnected; // of Status
    std::uint8_t channel = 0; // of Data
    std::uint32_t connection = 0; // every connection has its own number; 0 in log messages
    std::string text; // the reason of a disconnect, or the line of a log message
    std::vector<std::uint8_t> data;
};

// Both ends name the same application, or the server refuses.
struct LinkSettings {
    std::string application;
    double pingSeconds = 5; // a silent connection is asked for a sign of life this often
    double timeoutSeconds = 4; // a connection ends when nothing that was sent is acknowledged for so long
};
