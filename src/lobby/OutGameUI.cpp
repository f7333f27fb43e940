#include "lobby/OutGameUI.h"
#include "engine/Layout.h"
#include "lobby/OutGameManager.h"
#include "net/AcUserInfo.h"
#include "net/Notice.h"
#include "startup/LoginManager.h"
#include "ui/UIManager.h"
#include <random>

namespace Brenvik::Dalmora {

static Registered<OutGameUI> const registerOutGameUI{"OutGameUI"};

void OutGameUI::Start()
{
    _facebookButton->OnClick(this, [this] { OfferAccountLink(); });
    _logOutButton->OnClick(this, [] { UIManager::Instance().OpenUI(eGameUI::LogOut_UI); });
    _quitButton->OnClick(this, [] { UIManager::Instance().OpenUI(eGameUI::Quit_UI); });
    UIManager::Instance().AddBackButton();
}

void OutGameUI::OnEnable()
{
    if (UIManager::HasInstance())
        UIManager::Instance().SetBaseUI({}); // the back key asks whether to quit
    OutGameManager::Instance().TopBar().Object().SetActive(true);
    ShowOneBackground();
    disposalbles.Watch([] { return AcUserInfo::User()._accountLinkType; },
        [this](auto type) { _facebookButton->Object().SetActive(type != eAccountLinkType::TYPE_FACEBOOK); });
    disposalbles.Watch(
        [] { return AcUserInfo::User()._nickName; }, [this](auto& name) { _nickName->SetString(name); });
}

void OutGameUI::ShowOneBackground()
{
    std::random_device random;
    auto const chosen = random() % std::max<std::size_t>(1, _backgrounds.size());
    for (std::size_t i = 0; i < _backgrounds.size(); ++i)
        _backgrounds[i].SetActive(i == chosen);
}

void OutGameUI::OfferAccountLink()
{
    ShowQuestion(110085, this, [] {
        UIManager::Instance().CloseUI(true);
        LoginManager::Instance().FaceBookAccountLink();
    });
}

}
