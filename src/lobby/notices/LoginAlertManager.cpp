/*
 * Queues the friends who log in and shows them one by one in a single message box. Notices from
 * the server and callers of AddLogin fill the same queue. One routine empties it and then ends,
 * until the next login starts it again.
 */
#include "lobby/notices/LoginAlertManager.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "net/FriendRequests.h"
#include "protocol/buddy/Friend.h"
#include "ui/text/FontManager.h"

namespace Brenvik::Dalmora {

static Registered<LoginAlertManager> const registerLoginAlertManager{"LoginAlertManager"};

// Asked when a friend's turn comes, as he may have gone offline while he waited in the queue.
static std::shared_ptr<AcNetData_FriendInfo> FriendWhoIsHere(std::int64_t userUId)
{
    auto const one = FindFriend(userUId);
    return one && one->_userState != eUserState::STATE_OFFLINE ? one : nullptr;
}

void LoginAlertManager::Awake()
{
    SceneSingleton::Awake();
    After<protocol::frontend::buddy::AcNetData_SCNotify_FriendLogin>().Add(this, [this](auto& notice) {
        if (notice._userState != eUserState::STATE_OFFLINE)
            AddLogin(notice._friendUserUId);
    });
}

void LoginAlertManager::AddLogin(std::int64_t friendUserUId)
{
    loginFriend.push_back(friendUserUId);
    // Two routines would fight over the one box; one that runs already finds the new entry itself.
    if (!_toasts.Running())
        _toasts = StartRoutine(ShowToasts());
}

Routine LoginAlertManager::ShowToasts()
{
    while (parentTransform && !loginFriend.empty()) {
        auto const who = FriendWhoIsHere(loginFriend.front());
        loginFriend.pop_front();
        if (!who)
            continue;
        _messageBox->SetParent(*parentTransform);
        _messageBox->position = {};
        _messageBox->scale = {1, 1, 1};
        FontManager::Instance().ForceConvert(*_friendName, who->_friendNickName);
        _messageBox->SetActive(true);
        co_await Seconds{5};
        _messageBox->SetActive(false);
        // With the pause each friend takes 5.5 seconds, so the third in a row appears after 11.
        co_await Seconds{0.5f};
    }
}

}
