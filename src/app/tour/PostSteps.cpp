#include "app/tour/TourSteps.h"
#include "net/AcUserInfo.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

static void Put(ePostSendType type, int item, std::int64_t count, double hoursLeft = 0)
{
    auto const post = std::make_shared<AcNetData_PostInfo>();
    post->_uId = std::to_string(static_cast<int>(type));
    post->_sendType = type;
    post->_senderName = type == ePostSendType::TYPE_SYSTEM ? "Teen Patti team" : "Asha";
    post->_description = "A warm welcome! Here is a little something for your first evening at the tables.";
    post->_itemDataId = item;
    post->_itemCount = count;
    post->_regDate = AcUserInfo::ServerDateTime();
    post->_periodType = hoursLeft != 0 ? ePostPeriodType::TYPE_LIMITED : ePostPeriodType::TYPE_UNLIMITED;
    post->_endDate = AcUserInfo::ServerDateTime().AddSeconds(3600 * hoursLeft);
    AcUserInfo::Instance()._netData_postbox->_postList.push_back(post);
}

static void ShowPost(Tour& tour)
{
    using enum ePostSendType;
    auto const before = std::exchange(AcUserInfo::Instance()._netData_postbox->_postList, {});
    tour.Press("post/_button");
    tour.WaitFor("the post", [] { return UIManager::Instance().IsActiveSelf(eGameUI::Post_UI); });
    tour.Station("post-empty");
    Put(TYPE_FRIENDSHOPBUYGIFT, 5, 1, 30);
    Put(TYPE_LEAGUE, 2, 2'500'000, -1);
    Put(TYPE_STORE, 3, 120);
    Put(TYPE_TUTORIAL, 4, 5'000'000);
    Put(TYPE_SYSTEM, 0, 0);
    tour.Wait(0.3);
    tour.ShowAndClose("post");
    AcUserInfo::Instance()._netData_postbox->_postList = before;
}

static TourSteps const tourPost{TourStage::Lobby, "post", ShowPost};
