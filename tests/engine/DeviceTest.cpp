#include "engine/device/Device.h"
#include "engine/device/Location.h"
#include "engine/device/Store.h"
#include "support/EngineTest.h"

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
    store.Load({"chips_1"}, &owner, [](bool) {});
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
