#include "app/tour/TourSteps.h"
#include "data/tables/GameRoomTable.h"
#include "engine/After.h"
#include "ui/open/OpenGachaResult.h"
#include "ui/open/OpenGoods.h"
#include "ui/open/OpenShop.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

static bool IsOpen(eGameUI window) { return UIManager::Instance().IsActiveSelf(window); }

static void ShopTabs(Tour& tour)
{
    tour.Press("_shopButton");
    tour.WaitFor("the web store's notice", [] { return IsOpen(eGameUI::PopUpCodaShop_UI); });
    tour.Wait(1);
    tour.ShowAndClose("shop-notice");
    for (int const tab : {1, 2, 4, 5}) {
        Announce(ShopTabWanted{tab});
        tour.Wait(0.3);
        tour.Station("shop-tab-" + std::to_string(tab));
    }
}

static void Packages(Tour& tour)
{
    auto& windows = UIManager::Instance();
    windows.OpenUI(OpenShopPackage{503});
    tour.ShowAndClose("package");
    windows.OpenUI(OpenCodaShopNormal{202});
    tour.ShowAndClose("web-store-choice");
    windows.OpenUI(OpenCodaShopPackage{506});
    tour.ShowAndClose("web-store-package");
    tour.CloseTop(); // the shop
    tour.Wait(0.5);
    Announce(WindowChanged{eGameUI::Roulette_UI, eShopPopUpLocationConditionType::TYPE_AFTERCLOSE});
    tour.WaitFor("an offer", [] { return IsOpen(eGameUI::PopUpShop_UI); });
    tour.Wait(1);
    tour.ShowAndClose("offer");
    auto const& picture = Table::GameRoomTable::Instance().GetData(101)->BootUpPushShopGoodsUrl;
    windows.OpenUI(OpenBootUpOffer{501, 502, picture});
    tour.Wait(1);
    tour.ShowAndClose("boot-up-offer");
    windows.OpenUI(OpenBoostPurchase{802});
    tour.ShowAndClose("booster");
}

static void RewardBox(Tour& tour)
{
    UIManager::Instance().OpenUI(eGameUI::GachaShop_UI);
    tour.Wait(1);
    tour.ShowAndClose("offer-beside-the-boxes");
    tour.Station("boxes");
    tour.Press("_slot/_button");
    tour.Wait(0.3);
    tour.Press("_yesButton");
    tour.WaitFor("the box", [] { return IsOpen(eGameUI::GachaResult_UI); });
    tour.Wait(1.5);
    tour.Station("reward-box");
    tour.Press("_startButton");
    tour.Wait(2);
    tour.Station("reward");
    tour.Press("_closeButton");
    tour.Wait(0.3);
    tour.CloseTop();
}

static void ManyRewards(Tour& tour)
{
    std::vector<AcNetData_ItemAcquireInfo> items(7);
    int const ids[] = {2, 3, 4, 33, 1003, 5, 1033}, counts[] = {200'000, 25, 1'250'000, 1, 1, 2, 1};
    for (std::size_t i = 0; i < items.size(); ++i) {
        items[i]._itemDataId = ids[i];
        items[i]._count = counts[i];
    }
    UIManager::Instance().OpenUI(OpenGachaResult{items, "box_qp"});
    tour.Wait(0.5);
    tour.Press("_startButton");
    tour.Wait(1.1);
    tour.Station("rewards-fly");
    tour.Wait(2);
    tour.Press("_closeButton");
}

static void ShowShop(Tour& tour)
{
    ShopTabs(tour);
    Packages(tour);
    RewardBox(tour);
    ManyRewards(tour);
}

static TourSteps const tourShop{TourStage::Lobby, "shop", ShowShop};
