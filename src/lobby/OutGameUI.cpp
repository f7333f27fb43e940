#include "lobby/OutGameUI.h"
#include "data/ResourcesManager.h"
#include "data/tables/GamePictureTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Chance.h"
#include "engine/Layout.h"
#include "lobby/TopUI.h"
#include "net/AcUserInfo.h"
#include "startup/LoginManager.h"
#include "ui/MessageBoxManager.h"
#include "ui/UIManager.h"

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
    TopUI::Instance().Object().SetActive(true);
    ShowOneBackground();
    disposalbles.Watch([] { return AcUserInfo::User()._accountLinkType; },
        [this](auto type) { _facebookButton->Object().SetActive(type != eAccountLinkType::TYPE_FACEBOOK); });
    disposalbles.Watch([] { return AcUserInfo::User()._pictureDataId; }, [this](int id) { ShowPicture(id); });
    disposalbles.Watch([] { return AcUserInfo::User()._nickName; }, [this](auto& name) { _nickName->SetString(name); });
}

void OutGameUI::ShowOneBackground()
{
    if (_backgrounds.empty())
        return;
    auto const chosen = static_cast<std::size_t>(Chance::Below(static_cast<int>(_backgrounds.size())));
    for (std::size_t i = 0; i < _backgrounds.size(); ++i)
        _backgrounds[i].SetActive(i == chosen);
}

// A picture that the content does not have leaves the one of the layout.
void OutGameUI::ShowPicture(int pictureDataId)
{
    auto const row = Table::GamePictureTable::Instance().GetData(pictureDataId);
    if (auto const sprite = row ? ResourcesManager::Instance().GetSprite(row->Image) : Sprite{})
        _picture->sprite = sprite;
}

void OutGameUI::OfferAccountLink()
{
    auto const& sentences = Table::LocalizationSentenceTable::Instance();
    auto const link = [] {
        UIManager::Instance().CloseUI(true);
        LoginManager::Instance().FaceBookAccountLink();
    };
    MessageBoxManager::Instance().OnMessageBoxUI(this,
        {.message = sentences.GetString(110085),
            .yes{sentences.GetString(30008), link},
            .no{sentences.GetString(30009)}});
}

}
