/*
 * Leads from a button to the friends window by way of the content lock, and keeps the friend count
 * and the mark for requests current through watches set on enabling.
 */
#include "social/friends/FriendButton.h"
#include "engine/Layout.h"
#include "lobby/notices/LoginAlertManager.h"
#include "net/AcUserInfo.h"
#include "net/IfOpen.h"
#include "net/PlayerDataManager.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<FriendButton> const registerFriendButton{"FriendButton"};

bool FriendButton::IsRequest() { return !AcUserInfo::Instance()._friendRequestList.empty(); }

void FriendButton::Start()
{
    // At a table the button hides for an account without a Facebook link, and returns before a
    // click handler is set.
    if (_isGame && AcUserInfo::User()._accountLinkType != eAccountLinkType::TYPE_FACEBOOK)
        return Object().SetActive(false);
    _button->OnClick(this, [this] {
        IfOpen(eContentMainLockType::TYPE_FRIEND, this, [] { UIManager::Instance().OpenUI(eGameUI::Friend_UI); });
    });
}

void FriendButton::OnEnable()
{
    if (LoginAlertManager::HasInstance())
        LoginAlertManager::Instance().SetTransform(_arlamTranform);
    disposalbles.Watch([] { return PlayerDataManager::Instance().connectionFriendsCount; },
        [this](int count) { ShowCount(*_count, *_countValue, count); });
    // The function itself is handed over, so the watch asks the request list anew.
    disposalbles.Watch(IsRequest, [this](bool isNew) { _newIcon->SetActive(isNew); });
}

}
