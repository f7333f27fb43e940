/*
 * Walks through playing at two tables at once, from the lobby and back to it. TwoTables opens the
 * window, looks at the free tickets, sits down at both tables, then goes through chat, auto-play
 * and the enlarged table before it leaves each one. Names begin with "firstTable/" or
 * "secondTable/" where both tables have the same button. Hands go on meanwhile, so what depends on
 * a turn is waited for or merely tried.
 */
#include "app/tour/Boost.h"
#include "app/tour/TourSteps.h"
#include "net/AcUserInfo.h"
#include "ui/open/OpenChat.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

static void SitDownAt(Tour& tour, const std::string& table)
{
    tour.Press(table + "/smallClassic");
    // Either the table opens at once or the buy-in window comes first. Waiting for whichever
    // appears covers both, and the start button is pressed just in the second case.
    tour.WaitFor("the way to a table",
        [&] { return tour.Sees(table + "/_packToggle") || UIManager::Instance().IsActiveSelf(eGameUI::BuyIn_UI); });
    if (!UIManager::Instance().IsActiveSelf(eGameUI::BuyIn_UI))
        return;
    tour.Wait(0.5);
    tour.Press("_startButton");
    tour.WaitFor("the table", [&] { return tour.Sees(table + "/_packToggle"); });
}

static void AutoPlay(Tour& tour)
{
    tour.Press("firstTable/_autoToggle");
    tour.Press("_autoSettingButton");
    tour.Wait(0.5);
    tour.Station("auto-play");
    tour.Press("_editButton"); // that of the style in use, which asks first
    tour.Wait(0.5);
    tour.Press("_yesButton");
    for (auto const tab : {"_gamePlayToggle", "_sideShowToggle", "_showToggle"}) {
        tour.Wait(0.5);
        tour.Press(tab);
        tour.Wait(0.2);
        tour.Station(std::string{"auto-play"} + tab);
    }
    // Two windows to go back from: the editor of the style, then the settings it was opened from.
    tour.PressBack();
    tour.Wait(0.5);
    tour.PressBack();
    tour.Wait(0.5);
}

static void Enlarge(Tour& tour)
{
    tour.Press("secondTable/_openButton");
    tour.Wait(0.5);
    tour.Station("second-table-tab");
    tour.Press("secondTable/_ingameButton");
    tour.WaitFor("the full table", [] { return UIManager::Instance().IsActiveSelf(eGameUI::InGame_UI); });
    tour.Wait(4);
    tour.Station("full-table-and-panel");
    // Back from the full table to the two tables, where TwoTables goes on.
    tour.Press("_multiButton");
    tour.Wait(0.5);
}

static void TwoTables(Tour& tour)
{
    using enum eGameUI;
    HaveBoost(tour);
    tour.Press("twoTables");
    tour.WaitFor("the two tables", [] { return UIManager::Instance().IsActiveSelf(MultiBigRoom_UI); });
    tour.Wait(0.5);
    tour.Station("two-tables");
    for (std::string const table : {"firstTable", "secondTable"}) {
        tour.Press(table + "/_freeButton");
        // The message alone is not enough: the loading sign has to be gone too before the way back
        // is pressed.
        tour.WaitFor("the ticket", [&] { return tour.Sees("_message") && !UIManager::Instance().isLoading(); });
        tour.Wait(0.5);
        tour.PressBack();
        tour.Wait(0.5);
    }
    SitDownAt(tour, "firstTable");
    SitDownAt(tour, "secondTable");
    AcUserInfo::Instance()._noticeList.push_back("The servers rest from 4:00 to 4:30."); // runs above the tables
    tour.WaitFor("a turn", [&] { return tour.Sees("secondTable/_bettingTimeGage"); });
    tour.Wait(1);
    tour.Station("second-table-waits");
    UIManager::Instance().OpenUI(OpenChat{1});
    tour.Wait(0.5);
    tour.ShowAndClose("two-tables-chat");
    // The turn may have passed during the chat, and then this picture is left out.
    if (tour.TryPress("secondTable/_seeButton")) {
        tour.Wait(1.5);
        tour.Station("second-table-cards");
    }
    AutoPlay(tour);
    Enlarge(tour);
    for (std::string const table : {"firstTable", "secondTable"}) {
        tour.Press(table + "/_exitRoomButton");
        tour.WaitFor("the lobby", [&] { return tour.Sees(table + "/smallClassic"); });
        // One window stays, the one with the two tables, as the second table still has to be left
        // from it. The last call below closes that as well.
        tour.CloseDownTo(1); // the result, and the offer after it
    }
    tour.CloseDownTo(0);
}

static TourSteps const tourTwoTables{TourStage::OtherTables, "two-tables", TwoTables};
