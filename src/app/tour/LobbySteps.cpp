#include "app/tour/TourSteps.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "lobby/games/BuyInUI.h"
#include "net/AcUserInfo.h"
#include "ui/open/OpenGameRoomChannel.h"
#include "ui/open/OpenTicketEntry.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

// Windows that open by what they are about.
static void Filled(Tour& tour)
{
    auto& windows = UIManager::Instance();
    std::vector<std::shared_ptr<AcNetData_ItemInfo>> tickets{std::make_shared<AcNetData_ItemInfo>()};
    tickets.front()->_itemDataId = 6;
    windows.OpenUI(OpenQuovaTownFree{{10501, 301, {}}, tickets});
    tour.ShowAndClose("tickets");
    windows.OpenUI(OpenQuovaTownFreeCare{{10501, 301, {}}, tickets.front()});
    tour.ShowAndClose("ticket");
    windows.OpenUI(OpenRefill{1});
    tour.ShowAndClose("buy-in");
    AcUserInfo::Instance()._noticeBoardList.resize(1);
    AcUserInfo::Instance()._noticeBoardList.front()._noticeStr =
        "<msg>" + Table::Sentence(350008) + "</msg><http>https://teenpatti.example</http>";
    windows.OpenUI(eGameUI::NoticeBoard_UI);
    tour.ShowAndClose("news");
    windows.OpenUI(eGameUI::ScreenSaver_UI);
    tour.ShowAndClose("screensaver");
    tour.PressBack(); // it leads to the two tables
    tour.Wait(0.5);
}

static void LobbyWindows(Tour& tour)
{
    using enum eGameUI;
    for (auto const window : {Option_UI, Rules_UI, Private_UI, ChoicePicture_UI}) {
        UIManager::Instance().OpenUI(window);
        tour.ShowAndClose(NameOf(window));
    }
    tour.Press("variations");
    tour.WaitFor("the modes", [] { return UIManager::Instance().IsActiveSelf(SelectGame_UI); });
    tour.ShowAndClose("modes");
    UIManager::Instance().OpenUI(OpenGameRoomChannel{10501});
    tour.WaitFor("the channels", [] { return !UIManager::Instance().isLoading(); });
    tour.ShowAndClose("channels");
    Filled(tour);
}

static TourSteps const tourLobby{TourStage::Lobby, "lobby", LobbyWindows};
