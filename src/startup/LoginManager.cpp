/*
 * Prepares logins, starts them and ends them. CheckPermission carries the caller's next step along
 * as result: OnLocationRule decides by the server's answer, AskPermission and FindLocation get the
 * location where it is wanted, and GoOn finally calls the step. Login, LinkLogin and
 * ReconnectLogin differ in the account they give to a new LoginRoad, which does the rest. _overlay
 * covers the waits in between and has to be lifted on every way out.
 */
#include "startup/LoginManager.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/After.h"
#include "engine/device/Device.h"
#include "engine/Layout.h"
#include "engine/Scenes.h"
#include "engine/Tween.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "net/SessionEvents.h"
#include "net/PermissionCheckManager.h"
#include "ui/MessageBoxManager.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<LoginManager> const registerLoginManager{"LoginManager"};

void LoginManager::Awake()
{
    SceneSingleton::Awake();
    // A later copy stops here, before it listens to the events. Otherwise one lost link would be
    // answered twice.
    if (&Instance() != this)
        return;
    After<LinkLost>().Add(this, [this](auto&) { ReconnectLogin(); });
    After<ForcedOut>().Add(this, [this](auto&) { EndRoad(); });
    After<LogOutWanted>().Add(this, [this](auto&) { LogOut(false); });
}

// Every login scene brings a manager; the first one stays and does the work.
void LoginManager::Start()
{
    // After a logout the flag keeps this from logging the player straight in again, even if the
    // social network still has its session.
    if (!AcUserInfo::Instance().logOut && SocialNetwork::Instance().IsLoggedIn())
        Instance().CheckPermission([] { Instance().FaceBookLogin(); });
}

void LoginManager::CheckPermission(std::function<void()> result)
{
    _overlay = Overlay{};
    AcNetFacade::Instance().SendPacket_req_contentsLockCheck_noLogin(eContentMainLockType::TYPE_GPS, 0,
        {this, [this, result = std::move(result)](eGameResult rule) { OnLocationRule(rule, result); }});
}

void LoginManager::OnLocationRule(eGameResult rule, const std::function<void()>& result)
{
    // There are four ways on: a location that is wanted and permitted is looked up, one that is
    // wanted but not permitted is asked for, a content lock means the login goes on without it,
    // and any other answer ends with a message.
    if (rule == eGameResult::RESULT_OK && Location::Instance().IsPermitted())
        return FindLocation(result);
    if (rule == eGameResult::RESULT_CONTENTLOCK) {
        GoOn(result);
        auto& location = PermissionCheckManager::Instance();
        location.StartRoutine(location.GetGPS({})); // for the login report only
        return;
    }
    _overlay.reset();
    if (rule == eGameResult::RESULT_OK)
        AskPermission(result);
    else
        TellPlayer(110032);
}

// The next step has an overlay of its own by the time this one goes.
void LoginManager::GoOn(const std::function<void()>& result)
{
    result();
    _overlay.reset();
}

// The back key ends the attempt: a player who refuses is not asked for ever.
void LoginManager::AskPermission(const std::function<void()>& result)
{
    // The box outlives this call, so the step is captured as a copy and not by reference.
    auto const ask = [this, result] {
        UIManager::Instance().CloseUI(true);
        _overlay = Overlay{};
        FindLocation(result);
    };
    MessageBoxManager::Instance().OnMessageBoxUI(
        this, {.message = Table::Sentence(500002), .yes{Table::Sentence(30011), ask}});
}

void LoginManager::FindLocation(const std::function<void()>& result)
{
    using enum PermissionCheckManager::eResult;
    auto const goOn = [this, result](double, double, PermissionCheckManager::eResult found) {
        if (found == RESULT_OK)
            return GoOn(result);
        _overlay.reset();
        // A missing permission starts over with the server's rule, which leads to the box as long
        // as the permission is still missing. The other failures end the attempt with a message.
        if (found == RESULT_PERMISSION_FAIL)
            CheckPermission(result);
        else
            TellPlayer(found == RESULT_GPS_DISABLE ? 110123 : 500001);
    };
    auto& location = PermissionCheckManager::Instance();
    location.StartRoutine(location.PermissionCheckCoroutine({this, goOn}));
}

LoginRoad& LoginManager::NewRoad()
{
    // The old road goes first, so that its answers cannot mix with those of the new one.
    EndRoad();
    _road = &Object().AddChild("road").Add<LoginRoad>();
    return *_road;
}

void LoginManager::EndRoad()
{
    if (_road)
        _road->Object().Destroy();
}

void LoginManager::Login(const std::string& id, const std::string& nickName, eAccountLinkType linkType)
{
    NewRoad().Begin({id, nickName, linkType});
}

void LoginManager::LinkLogin(const std::string& id, const std::string& linkId, const std::string& nickName)
{
    // The login itself is made with id as a guest. The road links linkId to that account after the
    // login has succeeded.
    NewRoad().Begin({id, nickName, eAccountLinkType::TYPE_GUEST, linkId});
}

// A link that is lost again on the way does not give the road more time.
void LoginManager::ReconnectLogin()
{
    // Read before NewRoad destroys the old road. If a silent road has to arrive by 130 and the
    // link is lost again at 110, the new one must still arrive by 130. A road that was not silent
    // gives 0, which means the full time.
    auto const until = _road ? _road->SilentUntil() : 0;
    auto const& user = AcUserInfo::User();
    NewRoad().BeginSilently({user._userId, user._nickName, user._accountLinkType}, until);
}

void LoginManager::LogOut(bool faceBookLogout)
{
    EndRoad();
    Tween::KillAll();
    Announce(LoggedOut{});
    // Stays set until a login that is not silent succeeds, and holds back the login that Start
    // makes by itself.
    AcUserInfo::Instance().logOut = true;
    if (faceBookLogout && AcUserInfo::User()._accountLinkType == eAccountLinkType::TYPE_FACEBOOK)
        SocialNetwork::Instance().Logout();
    AcNetFacade::Instance().RegisterServerDisconnectionCallBack({}); // no silent login follows
    AcNetFacade::Instance().SendPacket_Logout();
    Scenes::Load("01.Title");
}

}
