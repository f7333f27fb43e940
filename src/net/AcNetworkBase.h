#pragma once
#include "engine/link/Link.h"
#include "foundation/Singleton.h"
#include "protocol/system/Relay.h"
#include <functional>

// Where the relay is, and over what kind of link. To be filled before the facade awakes.
struct AcNetworkBase : Orvo::Singleton<AcNetworkBase> {
    std::string _remoteIP_L4 = "127.0.0.1";
    std::uint16_t _listenPort_L4_Min = protocol::system::FirstRelayPort;
    std::uint16_t _listenPort_L4_Max = protocol::system::LastRelayPort;
    std::string _webhookAdress; // where developers' reports go, up to the channel
    std::function<std::unique_ptr<Link>(const LinkSettings&)> makeLink;
};
