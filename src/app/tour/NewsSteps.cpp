#include "account_view/BoostedPoints.h"
#include "app/tour/TourSteps.h"
#include "engine/After.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

static void ShowNews(Tour& tour)
{
    UIManager::Instance().OpenUI(eGameUI::EventPopup_UI);
    tour.ShowAndClose("event");
    UIManager::Instance().OpenUI(eGameUI::MultiBigRoom_UI);
    tour.Wait(0.5);
    Announce(BoostedPoints{1'250'000});
    tour.Wait(0.5);
    tour.ShowAndClose("boosted-points");
}

static TourSteps const tourNews{TourStage::Lobby, "news", ShowNews};
