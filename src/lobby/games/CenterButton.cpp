#include "lobby/games/CenterButton.h"
#include "data/ResourcesManager.h"
#include "data/tables/GameContentsTable.h"
#include "engine/After.h"
#include "lobby/games/MainSafe.h"
#include "net/AcUserInfo.h"
#include "net/IfOpen.h"
#include "ui/AppEvent.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

void CenterButton::Awake()
{
    auto const content = Table::GameContentsTable::Instance().GetData(_contentId);
    if (!content)
        return;
    if (_icon)
        _icon->sprite = ResourcesManager::Instance().GetSprite(content->ContentsIcon);
    if (_name)
        _name->SetIndex(content->GameContentsNameId);
}

void CenterButton::Start()
{
    _button->OnClick(this, [this] { Press(); });
}

void CenterButton::OnDisable()
{
    if (_isPlaying)
        EndAction();
}

void CenterButton::SetButton(int order) { Object().SetSiblingIndex(order); }

void CenterButton::Press()
{
    if (_isPlaying)
        return;
    if (!_eventString->empty())
        Announce(AppEvent{_eventString});
    if (_checkFaceBook && AcUserInfo::User()._accountLinkType != eAccountLinkType::TYPE_FACEBOOK)
        return UIManager::Instance().OpenUI(eGameUI::InviteFaceBook_UI);
    if (auto const content = Table::GameContentsTable::Instance().GetData(_contentId))
        IfOpen(content->ContensEnum, this, [this] { OnOpen(); });
}

int CenterButton::Obstacle() const
{
    if (_checkPlayingGame && !AcUserInfo::Instance()._enterRoomDic.empty())
        return 110023;
    return _checkMinBuyIn && !HoldsMinimumBuyIn() ? 110010 : 0;
}

void CenterButton::OnOpen()
{
    if (int const obstacle = Obstacle())
        TellPlayer(obstacle);
    else
        ButtonAction();
}

void CenterButton::ButtonAction()
{
    if (!_skeletonGraphic)
        return OnButtonActionComplete();
    _isPlaying = true;
    _canvas->order = 1;
    _back->SetActive(true);
    _skeletonGraphic->Play(*_playAnimaitionName).Then(this, [this] {
        EndAction();
        OnButtonActionComplete();
    });
}

void CenterButton::EndAction()
{
    _isPlaying = false;
    _canvas->order = 0;
    _back->SetActive(false);
    _skeletonGraphic->Loop(*_idleAnimaitionName);
}

}
