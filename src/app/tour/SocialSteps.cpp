/*
 * Pictures the rewarded-advert window at several reward levels and the sharing of a picture from a
 * table. Two static TourSteps objects enter ShowAdverts and ShowShare into the tour's list as the
 * program starts. The advert steps write straight into the user's data and the advert device, open
 * the window anew for each level, and leave the highest level set at the end.
 */
#include "app/tour/TourSteps.h"
#include "data/tables/GameAdRewardTable.h"
#include "engine/device/Adverts.h"
#include "net/AcUserInfo.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

// As the servers would say; they know better.
static void ReachLevel(int level)
{
    AcUserInfo::User()._aDRewardLastRewardLevel = level;
    AcUserInfo::User()._aDRewardLastUpdateDateTime = AcUserInfo::ServerDateTime();
}

static void ShowLadder(Tour& tour, const std::string& name)
{
    UIManager::Instance().OpenUI(eGameUI::ADAchieve_UI);
    tour.ShowAndClose(name);
}

static void ShowHint(Tour& tour)
{
    auto& safe = AcUserInfo::User()._safeInfoList.front();
    auto const chips = safe.Chip();
    // The hint is pictured with 20'000 chips in the first safe. The reference stays on that entry,
    // so the same one gets its own amount back after the picture.
    safe.SetChip(20'000);
    tour.Wait(8);
    tour.Station("adverts-hint");
    safe.SetChip(chips);
}

static void ShowAdverts(Tour& tour)
{
    ShowHint(tour);
    ShowLadder(tour, "adverts-start");
    // Off while the loading picture is taken, and on again before the button is pressed.
    Adverts::Instance().isReady = false;
    tour.Wait(0.2);
    tour.Station("adverts-loading");
    Adverts::Instance().isReady = true;
    tour.Press("watch/_button");
    tour.Wait(3);
    tour.Station("advert");
    // The window being active again is taken as the end of the advert. WaitFor gives that 180
    // seconds, then throws.
    tour.WaitFor("the reward", [] { return UIManager::Instance().IsActiveSelf(eGameUI::ADAchieve_UI); });
    tour.ShowAndClose("adverts-first");
    ReachLevel(3);
    ShowLadder(tour, "adverts-middle");
    ReachLevel(Table::GameAdRewardTable::Instance().maxLevel);
    ShowLadder(tour, "adverts-end");
    tour.Station("adverts-done");
}

static void ShowShare(Tour& tour)
{
    tour.Wait(0.5);
    tour.Press("_menuButton");
    tour.Wait(0.5);
    tour.Press("_shareButton");
    tour.WaitFor("the picture", [&] { return tour.Sees("Share_UI/_image"); });
    tour.Station("share");
    tour.Press("Share_UI/_shareButton");
    tour.Wait(0.5);
    tour.Station("share-question");
    tour.Press("DesktopQuestion/_yesButton");
    tour.Wait(0.5);
    tour.Station("shared");
}

// Both steps are called "social". The list's key is the pair of stage and name, so they don't
// clash.
static TourSteps const tourAdverts{TourStage::Lobby, "social", ShowAdverts};
static TourSteps const tourShare{TourStage::Table, "social", ShowShare};
