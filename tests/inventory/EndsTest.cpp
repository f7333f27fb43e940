/*
 * Lets borrowed sunglasses run out in various places and counts how often the player is told. Lend
 * shortens their time on the practice server and has the client fetch the inventory, then a test
 * passes that time away, in the lobby, at a table or through a lost link. Back in the lobby,
 * TimesTold closes window after window and counts those about the glasses. The news must come
 * once, neither lost with a closed window nor repeated at the next login.
 */
#include "inventory/OwnThings.h"
#include "net/InventoryRequests.h"
#include "practice/Belongings.h"
#include "table/BaseGameSlot.h"
#include "table/Room.h"

namespace {
struct Endings : OwnThings {
    static constexpr int sunglasses = 1202;

    void Lend(double seconds)
    {
        // Glasses the server still holds are lent again with a new end instead of being given
        // twice. The end is set in the server's record, so the client learns of it through the
        // request that follows.
        practice::Belongings glasses{*server, Account()};
        if (!glasses.FindKind(sunglasses))
            glasses.Give(sunglasses, 1);
        glasses.FindKind(sunglasses)->_timeLimitEndDate = server->Date().AddSeconds(seconds);
        SendPacket_req_inventoryInfo({});
        Run(0.3);
        ASSERT_TRUE(Item(sunglasses));
    }

    // What one is told now, with whatever else comes up by itself.
    int TimesTold()
    {
        int told = 0;
        // The first second lets windows come up by themselves. Then each round looks at what is
        // open and goes back once, until none is left; the text is read only while the right
        // window is active.
        for (Run(1); Windows().UICount() > 0; PressBack(), Run(0.5))
            told += Windows().IsActiveSelf(eGameUI::ExpiredItem_UI) && TextOf("_itemName") == Sentence(701012);
        return told;
    }
    void ComeBack()
    {
        OpenGame();
        LogIn();
    }
    void EnterTable()
    {
        Press("classic");
        ASSERT_TRUE(Until([] { return Windows().IsActiveSelf(eGameUI::InGame_UI); }));
        Run(3);
    }
    void LeaveTable()
    {
        // Windows go first, then the seat is given up, and the test goes on once the client no
        // longer counts as playing.
        Windows().AllCloseUI();
        Run(0.5);
        Windows().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI)->LeaveGame(false);
        server->tables.Close(); // nor does the next login lead back to it
        ASSERT_TRUE(Until([] { return !Windows().IsInGamePlaying(); }));
        Run(1);
    }
};
}

TEST_F(Endings, AreToldOnceWhereverThePlayerWas)
{
    // Lend gives 20 seconds and each way to pass them takes at least 30, so the end falls into the
    // place named. The second and third case break off before the box is read, and the news must
    // survive that.
    struct {
        const char* where;
        std::function<void()> pass;
    } const cases[] = {
        {"away", [this] { RestartClient(), Run(30), ComeBack(); }},
        {"in the lobby, and quits", [this] { Run(30), RestartClient(), ComeBack(); }},
        {"in the lobby, and is cut off",
            [this] {
                Run(30);
                server->EndAll("x");
                Run(5);
                Until([this] { return IsInLobby(); });
            }},
        {"at a table", [this] { EnterTable(), Run(30), LeaveTable(); }},
    };
    for (auto& [where, pass] : cases) {
        SCOPED_TRACE(where);
        Lend(20);
        pass();
        EXPECT_EQ(TimesTold(), 1);
        EXPECT_FALSE(Item(sunglasses));
    }
    RestartClient();
    ComeBack();
    EXPECT_EQ(TimesTold(), 0) << "though the servers still name what is gone";
}

// Both close all windows, and the lobby shows for a moment in which nobody sees it.
TEST_F(Endings, AtTwoTablesOutlastTheScreensaverAndALostLink)
{
    auto const waitFor = [this](eGameUI window) {
        // The window manager may be gone while the client starts anew, so it is asked for first.
        // The limit of 130 seconds leaves time for the screensaver to come by itself.
        ASSERT_TRUE(Until([=] { return UIManager::HasInstance() && Windows().IsActiveSelf(window); }, 130));
        Run(1);
    };
    struct {
        const char* what;
        std::function<void()> happen;
    } const cases[] = {
        {"the link is lost", [this] { server->EndAll("x"), Run(1); }},
        {"the screensaver comes", [&] { waitFor(eGameUI::ScreenSaver_UI), Press("_screen"); }},
    };
    Run(0.3); // until the lobby stands
    Open(eGameUI::MultiBigRoom_UI);
    auto& slot = *application->Scene().Find("firstTable")->Get<BaseGameSlot>();
    slot.gameModeId = 10101;
    slot.RoomQuickEnter(101);
    // The player must really sit at the table, or there would be no game to come back to after the
    // break.
    ASSERT_TRUE(Until([&] { return slot.room && slot.room->AttendMe; }));
    for (auto& [what, happen] : cases) {
        SCOPED_TRACE(what);
        Lend(5);
        // The glasses end after 5 of these 10 seconds, while the table window covers the lobby.
        Run(10);
        happen();
        waitFor(eGameUI::MultiBigRoom_UI);
        // Closing the tables uncovers the lobby, where the news is due; the window is opened again
        // for the next case.
        Windows().CloseUI(Windows().GetUIWindow(eGameUI::MultiBigRoom_UI));
        EXPECT_EQ(TimesTold(), 1);
        Open(eGameUI::MultiBigRoom_UI);
    }
}

TEST_F(Endings, OfAWornPieceShowInTheWardrobe)
{
    // Leaves the lent pair as the first toggle on the glasses tab.
    OpenItem(1011); // the other glasses
    Answer("_sellButton");
    Lend(20);
    Open(eGameUI::Custom_UI);
    Answer("glasses");
    Answer("_toggle");
    EXPECT_TRUE(Sees("_equip") && Sees("_unequipButton"));
    // The wardrobe stays open meanwhile, so it has to change its marks by itself.
    Run(30);
    EXPECT_TRUE(Sees("_expired"));
    EXPECT_FALSE(Sees("_equip") || Sees("_unequipButton"));
}
