#pragma once
#include "engine/device/Device.h"
#include <istream>

// What the system's tables of routes, for both versions of the internet protocol, say of the way to other machines.
NetworkReachability ReachabilityBy(std::istream& routes, std::istream& routes6);

// From now on Device::reachability is the system's own state, looked up every second.
void FollowNetworkState();
