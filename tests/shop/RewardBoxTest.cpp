#include "support/GameTest.h"
#include "ui/open/OpenGachaResult.h"
#include "ui/TellPlayer.h"

using namespace Brenvik::Dalmora;

namespace {
struct RewardBox : GameTest {
    RewardBox() { LogIn(); }

    void Open(std::size_t count)
    {
        std::vector<AcNetData_ItemAcquireInfo> items(count);
        for (auto& item : items)
            item._itemDataId = 5;
        items.front()._itemDataId = 999'999; // of a newer table
        UIManager::Instance().OpenUI(OpenGachaResult{items, "Item/box_qp", {&UIManager::Instance(), [this] { ++closed; }}});
        Run(0.2);
    }
    static bool IsOpen() { return UIManager::Instance().IsActiveSelf(eGameUI::GachaResult_UI); }

    int closed = 0;
};
}

TEST_F(RewardBox, IsClosedOnlyByItsButtonOnceAllIsSeen)
{
    for (auto const count : {1u, 6u, 40u}) {
        closed = 0;
        Open(count);
        PressBack();
        EXPECT_FALSE(Sees("_closeButton"));
        Press("_startButton");
        PressBack();
        Run(1 + 0.1 * count);
        EXPECT_TRUE(IsOpen());
        EXPECT_EQ(Sees("_itemCount"), count > 1);
        Run(0.5);
        EXPECT_EQ(closed, 0);
        Press("_closeButton");
        Run(0.1);
        EXPECT_FALSE(IsOpen());
        EXPECT_EQ(closed, 1);
    }
}

// Such as one that tells of a lost friend: nothing else could be pressed any more.
TEST_F(RewardBox, LetsAMessageOverItBeClosed)
{
    Open(2);
    TellPlayer(30011);
    Run(0.3);
    Press("_yesButton");
    Run(0.3);
    EXPECT_TRUE(BoxText().empty());
    EXPECT_TRUE(IsOpen());
}
