#pragma once
#include <cstdint>

// Where clients knock at the relay.
namespace protocol::system {
constexpr const char* RelayApplication = "relay_server_type"; // the link refuses who names another
constexpr std::uint16_t FirstRelayPort = 51100;
constexpr std::uint16_t LastRelayPort = 51104;
}
