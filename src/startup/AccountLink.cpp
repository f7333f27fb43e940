#include "net/AcNetFacade.h"
#include "net/ProfileRequests.h"
#include "net/ReconnectManager.h"
#include "startup/LoginManager.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

using enum eGameResult;

static std::string WithoutBlanks(std::string name)
{
    std::erase(name, ' ');
    return name;
}

// Logs in at the social network first if need be. Without a user there, all stays as it was.
void LoginManager::WithSocialUser(std::function<void(const SocialNetwork::User&)> run)
{
    auto& network = SocialNetwork::Instance();
    auto const use = [&network, run = std::move(run)] {
        auto const& user = network.CurrentUser();
        if (network.IsLoggedIn() && !user.id.empty())
            return run({user.id, WithoutBlanks(user.name)});
        CloseOverlay();
    };
    if (network.IsLoggedIn())
        return use();
    UIManager::Instance().StartLoading("Loading...");
    network.Login({"public_profile", "email", "user_friends"}, this, [use](SocialNetwork::Result) { use(); });
}

void LoginManager::FaceBookLogin()
{
    WithSocialUser([this](auto& user) { Login(user.id, user.name, eAccountLinkType::TYPE_FACEBOOK); });
}

void LoginManager::FaceBookAccountLink()
{
    WithSocialUser([this](auto& user) { AccountLink(user); });
}

void LoginManager::AccountLink(const SocialNetwork::User& user)
{
    auto const goOn = [this, user](eGameResult result) {
        if (result == RESULT_OK || result == RESULT_ACCOUNTLINK_IDEXIST)
            return LogInAgainAs(user);
        TellPlayer(110032);
    };
    SendPacket_req_accountLink(user.id, user.name, eAccountLinkType::TYPE_FACEBOOK, UnderOverlay{this, goOn});
}

// The account goes by another id now, so the player leaves and comes back under it.
void LoginManager::LogInAgainAs(const SocialNetwork::User& user)
{
    auto const logIn = [this, user](eGameResult) {
        UIManager::Instance().AllCloseUI();
        Login(user.id, user.name, eAccountLinkType::TYPE_FACEBOOK);
    };
    AcNetFacade::Instance().RegisterServerDisconnectionCallBack({});
    AcNetFacade::Instance().SendPacket_Logout(UnderOverlay{this, logIn});
}

}
