#include "engine/device/NetworkState.h"
#include "engine/Application.h"
#include <algorithm>
#include <fstream>
#include <iterator>
#include <sstream>
#include <vector>

static bool IsZero(const std::string& address) { return address.find_first_not_of('0') == std::string::npos; }

// The devices through which a machine anywhere can be reached.
static std::vector<std::string> DefaultDevices(std::istream& routes, std::istream& routes6)
{
    std::vector<std::string> devices;
    for (std::string line; std::getline(routes, line);) {
        std::string device, destination, gateway, flags, references, use, metric, mask;
        std::istringstream{line} >> device >> destination >> gateway >> flags >> references >> use >> metric >> mask;
        if (!mask.empty() && IsZero(destination) && IsZero(mask))
            devices.push_back(device);
    }
    for (std::string line; std::getline(routes6, line);) {
        std::istringstream fields{line};
        std::vector<std::string> const words{std::istream_iterator<std::string>{fields}, {}};
        if (words.size() == 10 && IsZero(words[0]) && IsZero(words[1]))
            devices.push_back(words[9]);
    }
    std::erase(devices, "lo");
    return devices;
}

static bool IsOfCarrier(const std::string& device)
{
    return device.starts_with("ww") || device.starts_with("ppp") || device.starts_with("rmnet");
}

NetworkReachability ReachabilityBy(std::istream& routes, std::istream& routes6)
{
    auto const devices = DefaultDevices(routes, routes6);
    if (devices.empty())
        return NetworkReachability::NotReachable;
    return std::ranges::all_of(devices, IsOfCarrier) ? NetworkReachability::ReachableViaCarrierDataNetwork
                                                     : NetworkReachability::ReachableViaLocalAreaNetwork;
}

void FollowNetworkState()
{
    auto& application = Application::Current();
    application.At(Stage::Input).Add(&application.Root(), [&application, next = 0.0]() mutable {
        if (application.RealNow() < next)
            return;
        next = application.RealNow() + 1;
        std::ifstream routes{"/proc/net/route"}, routes6{"/proc/net/ipv6_route"};
        if (routes) // a system without such a table tells nothing
            Device::Instance().reachability = ReachabilityBy(routes, routes6);
    });
}
