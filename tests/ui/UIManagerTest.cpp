#include "ui/WindowStage.h"

namespace Brenvik::Dalmora {

using enum eGameUI;
using enum eShopPopUpLocationConditionType;

TEST_F(WindowStage, KnowsEveryWindowByItsName)
{
    EXPECT_EQ(NameOf(RecommandRoom_UI), "RecommandRoom_UI");
    EXPECT_EQ(NameOf(PopUpCodaShop_UI), "PopUpCodaShop_UI");
    EXPECT_EQ(WindowNamed("Option_UI"), Option_UI);
    EXPECT_FALSE(WindowNamed("Option"));
}

TEST_F(WindowStage, MakesAWindowOnceAndAwakesItAfterItsFirstShow)
{
    EXPECT_FALSE(Windows().IsActiveSelf(Option_UI));
    auto& window = Window(Option_UI);
    EXPECT_EQ(&window, &Window(Option_UI));
    EXPECT_EQ(window.calls, "");
    Windows().OpenUI(Option_UI);
    Run(0.1);
    EXPECT_EQ(window.calls, "initialize refresh awake start ");
    EXPECT_TRUE(Windows().IsActiveSelf(Option_UI));
}

TEST_F(WindowStage, ClosesFromTheTopWithinAFifthOfASecond)
{
    Windows().OpenUI(Option_UI);
    Windows().OpenUI(Rules_UI);
    EXPECT_EQ(Windows().UICount(), 2);
    Run(0.3);
    Windows().CloseUI(true);
    EXPECT_EQ(Windows().UICount(), 1);
    EXPECT_TRUE(Windows().IsActiveSelf(Rules_UI));
    Run(0.25);
    EXPECT_FALSE(Windows().IsActiveSelf(Rules_UI));
    EXPECT_TRUE(Windows().IsActiveSelf(Option_UI));
}

}
