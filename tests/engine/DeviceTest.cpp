#include "engine/device/Device.h"
#include "engine/device/Battery.h"
#include "engine/device/Location.h"
#include "engine/device/NetworkState.h"
#include "engine/device/Store.h"
#include "support/EngineTest.h"
#include <fstream>
#include <sstream>

struct Devices : EngineTest { };

TEST_F(Devices, OpensOnlyAddressesOfWebAndMail)
{
    struct {
        const char* address;
        bool opens;
    } const cases[] = {{"https://example.org/a?b=$(touch x)", true}, {"mailto:help@example.org?subject=Hi", true},
        {"file:///etc/passwd", false}, {"javascript:alert(1)", false}, {"-h", false}, {"", false}};
    for (auto [address, opens] : cases)
        EXPECT_EQ(Device::Instance().OpenAddress(address), opens) << address;
}

TEST_F(Devices, TheDevicesIdStays)
{
    auto const id = Device::Instance().UniqueId();
    EXPECT_EQ(id.size(), 32u);
    Restart();
    EXPECT_EQ(Device::Instance().UniqueId(), id);
}

TEST_F(Devices, APaidPurchaseComesBackUntilItIsConfirmed)
{
    auto& store = Store::Instance();
    auto& owner = application->Scene();
    store.Load({{.id = "chips_1"}}, &owner, [](bool) {});
    std::string receipt;
    store.Buy("chips_1", "payment 7", &owner, [&](Store::Result, Store::Purchase bought) { receipt = bought.receipt; });
    EXPECT_EQ(receipt, "") << "never from within the call";
    Run(0.1);
    EXPECT_NE(receipt, "");
    Restart();
    ASSERT_EQ(Store::Instance().Open().size(), 1u);
    EXPECT_EQ(Store::Instance().Open()[0].payload, "payment 7");
    Store::Instance().Confirm(receipt);
    Restart();
    EXPECT_TRUE(Store::Instance().Open().empty());
}

TEST_F(Devices, ALocationFixTakesItsTime)
{
    auto& location = Location::Instance();
    location.secondsToFix = 1;
    location.Start();
    Run(0.5);
    EXPECT_EQ(location.CurrentStatus(), Location::Status::Starting);
    Run(0.6);
    EXPECT_EQ(location.CurrentStatus(), Location::Status::Running);
}

TEST(NetworkState, FollowsTheSystemsRoutes)
{
    std::string const head = "Iface Destination Gateway Flags RefCnt Use Metric Mask MTU Window IRTT\n",
                      near = "wlan0 0002A8C0 00000000 0001 0 0 600 00FFFFFF 0 0 0\n",
                      wlan = "wlan0 00000000 0102A8C0 0003 0 0 600 00000000 0 0 0\n",
                      carrier = "wwan0 00000000 0102A8C0 0003 0 0 700 00000000 0 0 0\n", zero(32, '0'),
                      wlan6 = zero + " 00 " + zero + " 00 " + zero + " 0 0 0 0 wlan0\n",
                      none6 = zero + " 00 " + zero + " 00 " + zero + " 0 0 0 0 lo\n";
    struct {
        std::string routes, routes6;
        NetworkReachability state;
    } const cases[] = {{head, none6, NetworkReachability::NotReachable},
        {head + near, "", NetworkReachability::NotReachable},
        {head + wlan, "", NetworkReachability::ReachableViaLocalAreaNetwork},
        {head + carrier, "", NetworkReachability::ReachableViaCarrierDataNetwork},
        {head + carrier + wlan, "", NetworkReachability::ReachableViaLocalAreaNetwork},
        {head, wlan6, NetworkReachability::ReachableViaLocalAreaNetwork}};
    for (auto const& [routes, routes6, state] : cases) {
        std::istringstream four{routes}, six{routes6};
        EXPECT_EQ(ReachabilityBy(four, six), state) << routes << routes6;
    }
}

TEST_F(Devices, KnowTheirBattery)
{
    EXPECT_EQ(BatteryLevel(dataFolder / "none"), 1);
    auto const add = [this](const std::string& supply, const std::map<std::string, std::string>& files) {
        std::filesystem::create_directories(dataFolder / supply);
        for (auto& [name, content] : files)
            std::ofstream{dataFolder / supply / name} << content << '\n';
    };
    add("AC", {{"type", "Mains"}, {"capacity", "5"}});
    add("mouse", {{"type", "Battery"}, {"scope", "Device"}, {"capacity", "6"}});
    EXPECT_EQ(BatteryLevel(dataFolder), 1);
    add("BAT0", {{"type", "Battery"}, {"capacity", "42"}});
    EXPECT_FLOAT_EQ(BatteryLevel(dataFolder), 0.42f);
}
