#include "app/tour/TourSteps.h"
#include "engine/After.h"
#include "net/PlayerDataManager.h"
#include "progression/missions/PlayerMissions.h"
#include "protocol/lobby/Mission.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

static void Count(int missionDataId, std::int64_t count)
{
    if (auto const mission = FindMission(missionDataId))
        mission->_missionCount = count;
}

// As after many hands; the servers know better.
static void ShowMissions(Tour& tour)
{
    Count(11, 5);
    Count(16, 2);
    UIManager::Instance().OpenUI(eGameUI::Mission_UI);
    tour.Wait(0.5);
    tour.Station("missions");
    tour.Press("_achievementToggle");
    tour.Wait(0.3);
    tour.Station("goals");
    tour.CloseTop();
    tour.Wait(0.3);

    for (int const tier : {1, 2, 3})
        Count(tier, 72);
    FindMission(1)->_missionComplete = true;
    UIManager::Instance().OpenUI(eGameUI::QPEvent_UI);
    tour.Wait(1);
    tour.ShowAndClose("points-event");
    UIManager::Instance().OpenUI(eGameUI::ChipReward_UI);
    tour.ShowAndClose("free-chips");
    while (UIManager::Instance().UICount() > 0) // the shop has an offer, too
        tour.ShowAndClose("offer");

    PlayerDataManager::Instance().missionQueue.push_back(FindMission(11));
    Announce(protocol::frontend::lobby::AcNetData_SCNotify_MissionInfoUpdate{});
    tour.Wait(0.8);
    tour.Station("mission-complete");
    tour.Wait(2);
}

static void ShowProgress(Tour& tour)
{
    for (int const tier : {1, 2, 3})
        Count(tier, PlayerDataManager::Instance().currentTotalBet + 1);
    tour.Wait(2.5);
    tour.Station("points-event-at-table");
    PlayerDataManager::Instance().missionQueue.push_back(FindMission(2));
    tour.Wait(3);
    tour.Station("points-event-tier");
}

static TourSteps const tourMissions{TourStage::Lobby, "missions", ShowMissions};
static TourSteps const tourEvent{TourStage::Table, "missions", ShowProgress};
