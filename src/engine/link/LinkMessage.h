#pragma once
#include <cstddef>
#include <cstdint>
#include <string>
#include <utility>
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
    std::string text{}; // the reason of a disconnect, or the line of a log message
    std::vector<std::uint8_t> data{};
};

inline LinkMessage Disconnected(std::uint32_t connection, std::string reason)
{
    return {.kind = LinkMessage::Kind::Status, .connection = connection, .text = std::move(reason)};
}

// Both ends name the same application, or the server refuses.
struct LinkSettings {
    std::string application;
    std::string listensAt =
        "127.0.0.1"; // where a server hears its clients: on this machine only, unless told otherwise
    double pingSeconds = 5; // a silent connection is asked for a sign of life this often
    double timeoutSeconds = 4; // a connection ends when nothing that was sent is acknowledged for so long
};
