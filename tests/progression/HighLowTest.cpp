/*
 * Opens the high-low window with a given balance, checks which buttons can be pressed as a bet is
 * put together and taken back, and then leaves for the lobby.
 */
#include "progression/highlow/HighLowUI.h"
#include "support/GameTest.h"

using namespace Brenvik::Dalmora;

using HighLow = GameTest;

TEST_F(HighLow, PutsABetTogetherAndLeadsBackToTheLobby)
{
    LogIn();
    Run(0.1);
    AcUserInfo::User().SetQuovaPoint(4'650'000);
    UIManager::Instance().OpenUI(OpenHighLow{1});
    Run(0.3);
    auto& game = *application->Scene().Find("_highLowGame");
    // Lists the buttons that can be pressed, in scene order. The bet buttons share one name, so
    // two open ones show up as the same word twice.
    auto const open = [&] {
        std::string buttons;
        for (auto& button : game.GetBelow<Button>())
            buttons += button->Interactable() ? button->Object().name + " " : "";
        return buttons;
    };
    EXPECT_EQ(open(), "_betButtons _betButtons _maxButton ") << "10, 20, but neither 50 nor a reset";
    Press("_betButtons");
    Press("_maxButton");
    Run(1);
    EXPECT_EQ(open(), "_resetButton ");
    Press("_resetButton");
    EXPECT_EQ(open(), "_betButtons _betButtons _maxButton ");

    PressBack();
    Run(0.4);
    Press("_exitButton");
    Run(0.6);
    EXPECT_EQ(UIManager::Instance().UICount(), 0);
    EXPECT_TRUE(Sees("classic"));
}
