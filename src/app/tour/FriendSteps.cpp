#include "app/tour/TourSteps.h"
#include "net/AcUserInfo.h"
#include "ui/open/OpenFriendInvite.h"
#include "ui/open/OpenGoods.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

static constexpr int starterPack = 503; // a package

static void OpenFriends(Tour& tour)
{
    tour.Press("friends/_button");
    tour.WaitFor("the friends", [] { return UIManager::Instance().IsActiveSelf(eGameUI::Friend_UI); });
    tour.Wait(0.3);
}

static std::shared_ptr<AcNetData_FriendInfo> Somebody(
    int number, const std::string& name, eUserState state, eFriendType type)
{
    auto const one = std::make_shared<AcNetData_FriendInfo>();
    one->_uId = one->_friendUserUId = number;
    one->_friendNickName = name;
    one->_friendPictureDataId = number;
    one->_friendType = type;
    one->_totalChip = 400'000 * number * number;
    one->_leaguePoint = 1'200 * number;
    one->_leagueGradeType = static_cast<eLeagueGradeType>(number % 6);
    one->_userState = state;
    return one;
}

static void AddSomeFriends()
{
    using enum eUserState;
    using enum eFriendType;
    auto& friends = AcUserInfo::Instance()._friendList;
    friends.push_back(Somebody(2, "Vikramaditya Singh Rathore", STATE_INGAME, TYPE_FACEBOOK));
    friends.push_back(Somebody(3, "प्रिया शर्मा", STATE_OFFLINE, TYPE_NORMAL));
    friends.push_back(Somebody(5, "민준", STATE_PRIVATE, TYPE_FACEBOOK));
    friends.push_back(Somebody(6, "Zoya", STATE_OFFLINE, TYPE_NORMAL));
}

static void ShowFriends(Tour& tour)
{
    OpenFriends(tour);
    tour.ShowAndClose("friends-guest");
    UIManager::Instance().OpenUI(eGameUI::InviteFaceBook_UI);
    tour.ShowAndClose("friends-link");

    auto& linkType = AcUserInfo::User()._accountLinkType;
    auto const before = std::exchange(linkType, eAccountLinkType::TYPE_FACEBOOK);
    OpenFriends(tour);
    AddSomeFriends();
    tour.Wait(0.3);
    tour.Station("friends");
    for (std::string const tab : {"_rankToggle", "_requestToggle", "_inviteToggle"}) {
        tour.Press(tab);
        tour.Wait(0.3);
        tour.Station("friends" + tab);
    }
    tour.CloseTop();
    UIManager::Instance().OpenUI(OpenFriendInvite{});
    tour.ShowAndClose("friends-to-call");
    UIManager::Instance().OpenUI(OpenFriendGift{starterPack});
    tour.Wait(0.3);
    tour.Station("friends-gift");
    tour.Press("FriendGift_UI/_buyButton");
    tour.Wait(0.3);
    tour.Station("friends-gift-question");
    tour.Press("_yesButton");
    tour.Wait(1);
    tour.ShowAndClose("friends-gift-sent");
    tour.CloseTop();
    linkType = before;
}

static TourSteps const tourFriends{TourStage::Lobby, "friends", ShowFriends};
