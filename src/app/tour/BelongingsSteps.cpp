#include "app/tour/TourSteps.h"
#include "net/AcUserInfo.h"
#include "ui/open/OpenItemDetail.h"
#include "ui/open/OpenProfile.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

static void ShowItems(Tour& tour)
{
    auto& windows = UIManager::Instance();
    windows.OpenUI(eGameUI::Inven_UI);
    tour.Wait(0.5);
    tour.Station("items");
    for (auto& item : AcUserInfo::Instance().ItemInfoList())
        if (item->_itemDataId == 33) { // a boost
            windows.OpenUI(OpenItemDetail{item});
            tour.ShowAndClose("item");
            break;
        }
    windows.OpenUI(eGameUI::ExpiringItem_UI);
    tour.ShowAndClose("expiring-items");
    tour.CloseTop();
}

static void ShowPeople(Tour& tour)
{
    auto& windows = UIManager::Instance();
    windows.OpenUI(OpenProfile{AcUserInfo::User()._uId});
    tour.Wait(0.5);
    tour.Station("own-profile");
    tour.Press("_avatarButton");
    tour.Wait(0.5);
    tour.Station("own-figure");
    tour.CloseTop();
    windows.OpenUI(OpenProfile{501});
    tour.WaitFor("the profile", [] { return UIManager::Instance().IsActiveSelf(eGameUI::Profile_UI); });
    tour.ShowAndClose("profile");
}

static void ShowWardrobe(Tour& tour)
{
    UIManager::Instance().OpenUI(eGameUI::Custom_UI);
    tour.Wait(0.5);
    tour.Station("wardrobe");
    for (auto const place : {"glasses", "moustache", "top", "pants", "shoes", "leftTattoo", "rightWrist", "leftRing",
             "earring", "head"}) {
        tour.Press(place);
        tour.Wait(0.3);
        tour.TryPress("_toggle");
        tour.WaitFor("the servers", [] { return !UIManager::Instance().isLoading(); });
        tour.Wait(0.3);
        tour.Station(std::string{"wardrobe-"} + place);
    }
    tour.CloseTop();
    UIManager::Instance().OpenUI(eGameUI::SelectCharacter_UI);
    tour.Wait(0.5);
    tour.Station("creation-man");
    tour.Press("woman");
    tour.Wait(0.5);
    tour.Station("creation-woman");
    tour.Press("_inputField");
    tour.Type(" ");
    tour.ShowAndClose("creation-name");
}

// A linked account has a picture in the network, too.
static void ShowOwnPicture(Tour& tour)
{
    auto const isLinked = [] { return AcUserInfo::User()._accountLinkType != eAccountLinkType::TYPE_GUEST; };
    tour.Press("_facebookButton");
    tour.Wait(0.5);
    tour.Press("_yesButton");
    tour.Wait(0.5);
    tour.TryPress("DesktopQuestion/_yesButton");
    tour.WaitFor("the link", [&] { return isLinked() && tour.Sees("classic"); });
    tour.Wait(1);
    tour.CloseDownTo(0);
    UIManager::Instance().OpenUI(OpenProfile{AcUserInfo::User()._uId});
    tour.Wait(0.5);
    tour.Press("_settingButton");
    tour.Wait(1);
    tour.Press("ChoicePicture_UI/_toggle"); // the first
    tour.Wait(0.3);
    tour.Station("pictures");
    tour.Press("_okButton");
    tour.Wait(1);
    tour.Press("Profile_UI/_pictureButton");
    tour.Wait(1);
    tour.ShowAndClose("picture");
    tour.ShowAndClose("own-profile-linked");
}

static void ShowBelongings(Tour& tour)
{
    ShowItems(tour);
    ShowPeople(tour);
    ShowWardrobe(tour);
}

static TourSteps const tourBelongings{TourStage::Lobby, "belongings", ShowBelongings};
static TourSteps const tourPicture{TourStage::End, "belongings", ShowOwnPicture};
