/*
 * Logs the player in with Facebook or links the present account to it. Both ways start with the
 * Facebook login and then read the user from FacebookManager. A link that succeeds goes on through
 * a logout to a fresh login.
 */
#include "engine/After.h"
#include "net/AcNetFacade.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/FacebookManager.h"
#include "net/ProfileRequests.h"
#include "net/ReconnectManager.h"
#include "net/SessionEvents.h"
#include "startup/LoginManager.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

using enum eGameResult;

void LoginManager::FaceBookLogin()
{
    FacebookManager::Instance().FaceBookLogin({this, [this] { LogInAsSocialUser(); }});
}

void LoginManager::LogInAsSocialUser()
{
    auto const& user = FacebookManager::Instance();
    Login(user.userId, user.userName, eAccountLinkType::TYPE_FACEBOOK);
}

void LoginManager::FaceBookAccountLink()
{
    FacebookManager::Instance().FaceBookLogin({this, [this] { AccountLink(); }});
}

void LoginManager::AccountLink()
{
    auto const& user = FacebookManager::Instance();
    auto const goOn = [this](eGameResult result) {
        // An id that is linked already takes the same way as a new link: the player comes back
        // under it.
        if (result == RESULT_OK || result == RESULT_ACCOUNTLINK_IDEXIST)
            return LogInAgain();
        TellRefusal(result, Wish::Save);
    };
    SendPacket_req_accountLink(user.userId, user.userName, eAccountLinkType::TYPE_FACEBOOK, UnderOverlay{this, goOn});
}

// The account goes by another id now, so the player leaves and comes back under it.
void LoginManager::LogInAgain()
{
    auto& state = AcUserInfo::Instance();
    // The result is ignored, so the login follows whatever the logout answers.
    auto const logIn = [this](eGameResult) {
        UIManager::Instance().AllCloseUI();
        LogInAsSocialUser();
    };
    // Cleared before the logout, so that the connection ending does not set off the callback
    // registered for a lost one.
    AcNetFacade::Instance().RegisterServerDisconnectionCallBack({});
    bool const hasAllFriendIds = state.hasAllFriendIds; // which are still the player's
    AcNetFacade::Instance().SendPacket_Logout(UnderOverlay{this, logIn});
    // Put back after the logout call, which may reset the state, and before LoggedOut is
    // announced, so listeners find it in place.
    state.hasAllFriendIds = hasAllFriendIds;
    Announce(LoggedOut{});
}

}
