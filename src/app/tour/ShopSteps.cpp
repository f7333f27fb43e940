#include "app/tour/TourSteps.h"
#include "ui/open/OpenGachaResult.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

static void RewardBox(Tour& tour)
{
    std::vector<AcNetData_ItemAcquireInfo> items(7);
    int const ids[] = {2, 3, 4, 33, 1003, 5, 1033}, counts[] = {200'000, 25, 1'250'000, 1, 1, 2, 1};
    for (std::size_t i = 0; i < items.size(); ++i) {
        items[i]._itemDataId = ids[i];
        items[i]._count = counts[i];
    }
    UIManager::Instance().OpenUI(OpenGachaResult{items, "box_diamond"});
    tour.Wait(1.5);
    tour.Station("reward-box");
    tour.Press("_startButton");
    tour.Wait(1.1);
    tour.Station("reward-box-opens");
    tour.Wait(2);
    tour.Station("rewards");
    tour.Press("_closeButton");
}

static void ShowShop(Tour& tour) { RewardBox(tour); }

static TourSteps const tourShop{TourStage::Lobby, "shop", ShowShop};
