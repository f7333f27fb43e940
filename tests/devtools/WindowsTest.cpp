#include "devtools/UITest.h"
#include "support/Content.h"
#include "tests/devtools/DeveloperScreenTest.h"

using namespace Brenvik::Dalmora;
using WindowsScreen = DeveloperScreenTest;

TEST_F(WindowsScreen, StacksAWindowAsOftenAsItIsOpened)
{
    Open("windows");
    Press("_openButtons");
    Press("_openButtons");
    EXPECT_EQ(UITestManager::Instance().uIWindows.size(), 2);
    TakeLines();
    Press("_windows/_button");
    EXPECT_THAT(TakeLines(), testing::ElementsAre("Test1"));
}

TEST_F(WindowsScreen, OpensWindowsOfTheGameForAGuest)
{
    struct {
        const char* button;
        eGameUI window;
    } const cases[] = {
        {"_shopGetAll", eGameUI::ShopGetAll_UI},
        {"_invenSell", eGameUI::InvenSell_UI},
        {"_eventPopup", eGameUI::EventPopup_UI},
        {"_highLow", eGameUI::HighLow_UI},
    };
    LoadContent({});
    Open("windows");
    for (auto [button, window] : cases) {
        Press(button);
        EXPECT_TRUE(Until([&] { return windows->IsActiveSelf(window); }, 5)) << button;
        windows->AllCloseUI();
        Run(0.3);
    }
}
