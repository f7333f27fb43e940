#include "startup/LoginRoad.h"
#include "data/PlayerPrefsManager.h"
#include "data/ResourcesManager.h"
#include "engine/After.h"
#include "engine/device/Device.h"
#include "engine/Scenes.h"
#include "net/AcUserInfo.h"
#include "net/ProfileRequests.h"
#include "net/ReconnectManager.h"
#include "net/SessionEvents.h"
#include "startup/LoginManager.h"
#include "ui/Overlay.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

using enum eGameResult;

static constexpr double secondsToArrive = 30;
static constexpr int maxTries = 3;

static double Now() { return Application::Current().RealNow(); }

void LoginRoad::Begin(Account account)
{
    _account = std::move(account);
    _until = Now() + secondsToArrive;
    _overlay = Overlay{"Login..."};
    StartRoutine(Travel());
}

void LoginRoad::BeginSilently(Account account, double until)
{
    _account = std::move(account);
    _isSilent = true;
    _until = until > 0 ? until : Now() + secondsToArrive;
    _overlay = Overlay{"Reconnect"};
    StartRoutine(Travel());
}

Routine LoginRoad::Travel()
{
    co_await LogIn();
    if (IsLoggedIn() && !_account.linkId.empty())
        co_await LinkAccount();
    if (IsLoggedIn()) {
        if (!_isSilent)
            AcUserInfo::Instance().forceOut = AcUserInfo::Instance().logOut = false;
        co_await SuccessLogin();
        ProgressReqPacketList();
        co_await LoadGameScene();
    }
    if (!IsLoggedIn())
        co_await TellFailure();
    Object().Destroy();
}

bool LoginRoad::IsLoggedIn() const { return _result == RESULT_OK || _result == RESULT_LOGIN_USERPROFILEREGISTER; }

// Asks again where time or a new account can mend what was wrong.
Routine LoginRoad::LogIn()
{
    co_await AskLogin();
    for (float pause = 0.5f; MayTryAgain(); pause = std::min(2 * pause, 3.f)) {
        if (AcNetFacade::Instance().IsConnected() && _result == RESULT_NETWORKERROR)
            AcNetFacade::Instance().DisconnectServer("bye"); // nobody answers there: the next port may be better
        if (_result != RESULT_NOTEXIST || _tries > 1) // a new account may log in at once
            co_await RealSeconds{pause};
        co_await AskLogin();
    }
}

bool LoginRoad::MayTryAgain()
{
    if (IsOwnSession() || (_result == RESULT_NETWORKERROR && _isSilent))
        return Now() < _until;
    return _result == RESULT_NOTEXIST && !_isSilent && ++_tries < maxTries;
}

// The server still holds a session of this device, such as the one whose link was lost.
bool LoginRoad::IsOwnSession() const
{
    auto const& token = AcUserInfo::Instance()._loginToken;
    return _result == RESULT_LOGIN_ALREADYLOGIN && !token.empty()
        && token == PlayerPrefsManager::Instance().userToken();
}

ResultCallback LoginRoad::TakeResult()
{
    _result.reset();
    return {this, [this](eGameResult result) { _result = result; }};
}

Routine LoginRoad::Answered()
{
    while (!_result && Now() < _until)
        co_await NextFrame{};
    _result = _result.value_or(RESULT_NETWORKERROR);
}

Routine LoginRoad::AskLogin()
{
    _result.reset();
    AcNetFacade::Instance().SendPacket_login(_account.id, _account.linkType, _account.nickName,
        {this, [this](eGameResult result, const GameServerList& gameServers) { TakeLogin(result, gameServers); }});
    co_await Answered();
    if (_result == RESULT_NOTEXIST && !_isSilent)
        co_await CreateAccount();
}

// From here on a lost link is followed by a silent login, unless this one has failed meanwhile.
void LoginRoad::TakeLogin(eGameResult result, const GameServerList& gameServers)
{
    _result = result;
    _gameServers = gameServers;
    if (IsLoggedIn() && Now() < _until)
        ReconnectManager::Instance().AddReconnectionCallBack();
}

// The login's own answer stands afterwards, since it has to be asked again.
Routine LoginRoad::CreateAccount()
{
    AcNetFacade::Instance().SendPacket_account(_account.id, _account.linkType, _account.nickName, TakeResult());
    co_await Answered();
    _mayChooseAnew = _result != RESULT_OK && _result != RESULT_ACCOUNT_IDEXIST;
    _result = _mayChooseAnew ? RESULT_FAIL : RESULT_NOTEXIST;
}

Routine LoginRoad::LinkAccount()
{
    SendPacket_req_accountLink(_account.linkId, _account.nickName, eAccountLinkType::TYPE_FACEBOOK, TakeResult());
    co_await Answered();
    _mayChooseAnew = _result != RESULT_OK && _result != RESULT_ACCOUNTLINK_IDEXIST;
    _result = _mayChooseAnew ? RESULT_FAIL : RESULT_OK;
}

// The tables at which the player still sits are entered again once the game scene stands.
Routine LoginRoad::SuccessLogin()
{
    if (_gameServers.empty())
        co_return;
    AcNetFacade::Instance().SendPacket_req_reconnectionInfo(_gameServers, TakeResult());
    co_await Answered();
    ReconnectManager::Instance().reconnect = true;
}

// Held back until the lobby knows all that it shows.
Routine LoginRoad::LoadGameScene()
{
    AcUserInfo::Instance()._cupRankRefreshIndex = 0;
    AcUserInfo::Instance()._chipRankRefreshIndex = 0;
    co_await ResourcesManager::Instance().Initialzation();
    auto const scene = Scenes::Load("03.Game");
    scene->activationAllowed = false;
    while (IsLoggedIn() && !scene->IsDone()) {
        if (scene->HasFailed() || (!completeReqPacket && Now() > _until))
            _result = RESULT_FAIL;
        scene->activationAllowed = scene->Progress() > 0.8f && completeReqPacket;
        co_await NextFrame{};
    }
}

static void ReturnToTitle()
{
    LiftOverlays();
    UIManager::Instance().AllCloseUI();
    Announce(LoggedOut{});
    Scenes::Load("01.Title");
}

Routine LoginRoad::TellFailure()
{
    if (_result == RESULT_LOGIN_NOTEXISTENABLEACCOUNTLINK && !_isSilent) {
        OfferLink();
        co_return;
    }
    bool const isElsewhere = _result == RESULT_LOGIN_ALREADYLOGIN && !IsOwnSession();
    if (!isElsewhere || _isSilent)
        co_await LeaveServer();
    _overlay.reset();
    if (_result == RESULT_LOGIN_BANID)
        co_return; // the session has told it
    if (!_isSilent)
        AcUserInfo::Instance().logOut = true; // no login by itself until the player has chosen anew
    int const sentence = isElsewhere ? 110031 : 110032;
    bool const mayStay = (isElsewhere && !_isSilent) || _mayChooseAnew;
    if (mayStay && Scenes::Active() == "02.Login") {
        TellPlayer(sentence);
        co_return;
    }
    TellPlayer(sentence, &LoginManager::Instance(), ReturnToTitle);
    UIManager::Instance().TopWindow()->Hold(); // only the button leads on
}

// The link's end lifts the overlay, so what comes over it has to wait for that.
Routine LoginRoad::LeaveServer()
{
    ReconnectManager::Instance().reconnect = false;
    AcNetFacade::Instance().RegisterServerDisconnectionCallBack({}); // no silent login follows
    AcNetFacade::Instance().DisconnectServer("bye");
    co_await NextFrame{};
}

void LoginRoad::OfferLink()
{
    _overlay.reset();
    auto const& device = Device::Instance().UniqueId();
    auto& manager = LoginManager::Instance();
    auto const link = [&manager, device, account = _account] {
        UIManager::Instance().AllCloseUI();
        manager.LinkLogin(device, account.id, account.nickName);
    };
    auto const playAsGuest = [&manager, device] {
        UIManager::Instance().AllCloseUI();
        SocialNetwork::Instance().Logout();
        manager.Login(device, {}, eAccountLinkType::TYPE_GUEST);
    };
    AskPlayer(110087, &manager, link, playAsGuest);
}

}
