#include "app/tour/TourSteps.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

static void ShowNews(Tour& tour)
{
    UIManager::Instance().OpenUI(eGameUI::EventPopup_UI);
    tour.ShowAndClose("event");
}

static TourSteps const tourNews{TourStage::Lobby, "news", ShowNews};
