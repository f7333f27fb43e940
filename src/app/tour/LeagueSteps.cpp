#include "app/tour/TourSteps.h"
#include "net/AcUserInfo.h"
#include "progression/league/OpenLeagueReward.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

static void Rankings(Tour& tour)
{
    auto const isReady = [] { return !UIManager::Instance().isLoading(); };
    tour.Press("_leagueButton");
    tour.WaitFor("the league", [] { return UIManager::Instance().IsActiveSelf(eGameUI::LeagueMain_UI); });
    tour.Wait(0.5);
    tour.Station("league");
    for (std::string const tab : {"_cupRankToggle", "_chipToggle"}) {
        tour.Press(tab);
        tour.WaitFor("the ranking", isReady);
        tour.Wait(0.5);
        tour.Station(tab == "_chipToggle" ? "chip-ranking" : "cup-ranking");
    }
    tour.CloseTop();
}

static void Widget(Tour& tour)
{
    tour.Wait(3.5);
    tour.Station("league-prompt"); // for whoever has no character yet
    tour.Press("_panelTapButton");
    tour.Wait(1);
    tour.Station("league-folded");
    tour.Press("_wideButton");
    tour.Wait(1.5);
    tour.Station("league-spread");
    tour.CloseTop();
    tour.Wait(0.5);
}

// A result as the servers would have it; nothing is claimed.
static void Result(Tour& tour, eLeagueGradeType after)
{
    auto& reward = AcUserInfo::User()._leagueRewardInfo;
    reward._leagueGradeTypeBefore = eLeagueGradeType::TYPE_BRONZE;
    reward._leagueGradeTypeAfter = after;
    reward._leagueRankNumberBefore = 3;
    reward._prizeChip = 185'000;
    UIManager::Instance().GetUIWindow(eGameUI::LeagueResult_UI).UIWindow::Open();
    tour.Wait(3.2);
    tour.Station("league-result-moves");
    tour.WaitFor("the prize", [&] { return tour.Sees("_acceptButton"); });
    tour.Wait(0.3);
    tour.Station("league-result");
    tour.Press("_acceptButton");
    tour.Wait(0.3);
}

static void ShowLeague(Tour& tour)
{
    Widget(tour);
    Rankings(tour);
    for (auto const window : {eGameUI::LeagueInfo_UI, eGameUI::LeagueGuide_UI}) {
        UIManager::Instance().OpenUI(window);
        tour.ShowAndClose(NameOf(window));
    }
    UIManager::Instance().OpenUI(OpenLeagueReward{eLeagueGradeType::TYPE_BRONZE});
    tour.ShowAndClose("league-rewards");
    Result(tour, eLeagueGradeType::TYPE_SILVER);
    Result(tour, eLeagueGradeType::TYPE_QUOVA);
}

static TourSteps const tourLeague{TourStage::Lobby, "league", ShowLeague};
