#include "engine/device/Device.h"
#include "engine/device/Sharing.h"
#include "tests/devtools/DeveloperScreenTest.h"

using DeviceScreens = DeveloperScreenTest;
using testing::ElementsAre, testing::HasSubstr;

TEST_F(DeviceScreens, OneShareEndsBeforeTheNextBegins)
{
    auto const& shared = Sharing::Instance().shared;
    Open("share-text");
    Press("shareButton");
    Device::Instance().hasFocus = false; // the chooser has it
    Run(5);
    Press("shareButton");
    EXPECT_THAT(shared, ElementsAre(HasSubstr("invitedby")));
    Device::Instance().hasFocus = true;
    Run(0.1);
    Press("shareButton");
    EXPECT_EQ(shared.size(), 2);
}

TEST_F(DeviceScreens, AMessageLeavesOnAPressAndTellsWhetherItDid)
{
    struct {
        const char* number;
        bool hasTelephone;
        const char* told;
    } const cases[] = {
        {nullptr, true, "Error has been Occurred. Fail to send message."},
        {"+910000000000", false, "Error has been Occurred. Fail to send message."},
        {"+910000000000", true, "Message sent successfully."},
    };
    auto& sharing = Sharing::Instance();
    Open("text-message");
    for (auto [number, hasTelephone, told] : cases) {
        EXPECT_TRUE(sharing.shared.empty());
        number ? setenv("CLIENT_TEST_PHONE", number, 1) : unsetenv("CLIENT_TEST_PHONE");
        sharing.hasTelephone = hasTelephone;
        Press("_sendButton");
        EXPECT_EQ(TextOf("_toast"), told);
        Run(5);
    }
    unsetenv("CLIENT_TEST_PHONE");
    EXPECT_THAT(sharing.shared, ElementsAre(HasSubstr("Hello World.")));
    EXPECT_THAT(TakeLines(), testing::Each(testing::Not(HasSubstr("+91"))));
}

TEST_F(DeviceScreens, TellOfLanguageRegionAndLinks)
{
    setenv("LANG", "en_IN.UTF-8", 1);
    Open("region-info");
    EXPECT_THAT(TakeLines(),
        ElementsAre("English", HasSubstr("title=Friend"), HasSubstr("?invitedby="), "hi there", "IN",
            "   Name:                         AU", "   DisplayName:                  Australia",
            "   EnglishName:                  Australia", "   IsMetric:                     True",
            "   ThreeLetterISORegionName:     AUS", "   ThreeLetterWindowsRegionName: AUS",
            "   TwoLetterISORegionName:       AU", "   CurrencySymbol:               $",
            "   ISOCurrencySymbol:            AUD", "", "The two RegionInfo instances are equal."));
    Press("_receive");
    EXPECT_THAT(TakeLines(), ElementsAre(HasSubstr("Received dynamic link https://"), "2"));
}
