#include "app/tour/Boost.h"
#include "net/AcUserInfo.h"
#include "ui/open/OpenItemDetail.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

void HaveBoost(Tour& tour)
{
    constexpr int boost = 33;
    auto& state = AcUserInfo::Instance();
    auto const items = state.ItemInfoList();
    auto const held = std::ranges::find(items, boost, [](auto& item) { return item->_itemDataId; });
    if (!state.BuffInfoList().empty() || held == items.end())
        return;
    UIManager::Instance().OpenUI(OpenItemDetail{*held});
    tour.Wait(0.5);
    tour.Press("_useButton");
    tour.WaitFor("the boost", [&state] { return !state.BuffInfoList().empty(); });
    tour.Wait(0.5);
    tour.CloseTop(); // which says that it runs
}
