#include "app/tour/ServerCommand.h"
#include "app/tour/TourSteps.h"
#include "engine/input/Input.h"
#include "net/AcUserInfo.h"
#include "net/PlayerDataManager.h"
#include "ui/open/OpenChat.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

static void Say(Tour& tour, const std::string& text)
{
    tour.Press("_inputField");
    tour.Type(text);
    tour.PressKey(Key::Enter);
    tour.Wait(0.3);
}

static void ChatInTheLobby(Tour& tour)
{
    UIManager::Instance().OpenUI(OpenChat{});
    tour.Wait(0.5);
    tour.ShowAndClose("chat-without-table");
    CommandServer(tour, "social friend Asha");
    CommandServer(tour, "social say Shall we play a hand together?");
    CommandServer(tour, "social friend Vikramaditya");
    tour.Wait(0.5);
    tour.Station("lobby-chat-waits");
    tour.Press("chat/_button");
    tour.Wait(0.5);
    Say(tour, "Gladly! I've just opened a table with a small boot.");
    tour.Station("chat-friend");
    tour.Press("_toggle");
    tour.Wait(0.5);
    tour.ShowAndClose("chat-friends");
}

static void ChatAtTheTable(Tour& tour)
{
    tour.Wait(0.5);
    tour.Press("_chatButton/_button");
    tour.Wait(0.5);
    Say(tour, "Good luck everybody!");
    auto const& seats = AcUserInfo::Instance()._enterRoomDic.front()->_netData_room->_slotList;
    for (auto& seat : seats)
        if (auto const& user = seat->_userInfo; user._uId != 0 && user._uId != AcUserInfo::User()._uId)
            PlayerDataManager::Instance().AddChatInfo(0,
                ChatInfo{user._uId, user._userId, user._pictureDataId, user._nickName,
                    "चलो, एक और बाज़ी! Who plays blind three times in a row? I admire that."},
                true);
    tour.Wait(0.3);
    tour.ShowAndClose("chat-table");
}

static TourSteps const tourChat{TourStage::Lobby, "chat", ChatInTheLobby};
static TourSteps const tourChatAtTable{TourStage::Table, "chat-table", ChatAtTheTable};
