#include "data/PlayerPrefsManager.h"
#include "engine/Application.h"
#include "engine/device/Device.h"
#include "foundation/logging/Debug.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "net/ClientVersion.h"
#include "net/FriendRequests.h"
#include "net/PlayerDataManager.h"
#include "net/ProfileRequests.h"
#include "net/ReconnectManager.h"
#include "net/SessionEvents.h"
#include "ui/AppEvent.h"
#include "ui/Overlay.h"
#include "ui/TellPlayer.h"

using namespace protocol::frontend;
using enum eGameResult;

// The relay knows the account and gives a token, the lobby takes the token, then comes the user record. Whatever
// happens on the way, the login ends in its callback.
struct AcNetFacade::Login {
    lobby::AcNetData_CSReq_Login request;
    LoginCallback callback;
    GameServerList gameServers{};
};

static void ShowBan()
{
    LiftOverlays();
    TellPlayer(110080, &AcNetFacade::Instance(), [] { Application::Current().Quit(); });
}

void AcNetFacade::SendPacket_login(
    const std::string& userId, eAccountLinkType accountLinkType, const std::string& nickName, LoginCallback callback)
{
    Debug::Log("Login 시도");
    auto& device = Device::Instance();
    relay::AcNetData_CSReq_Login request;
    request._userId = userId;
    request._accoundLinkType = accountLinkType;
    request._nickName = nickName;
    request._os = OsAndroid;
    request._osVersion = device.operatingSystem;
    request._systemLanguageType = PlayerPrefsManager::Instance().systemLanguage;
    request._deviceCode = device.model;
    request._clientVersion = ClientVersion();
    request._mACAddress = device.UniqueId();

    Login login{.callback = std::move(callback)};
    login.request._userId = userId;
    login.request._accoundLinkType = accountLinkType;
    login.request._nickName = nickName;
    login.request._deviceCode = request._deviceCode;
    login.request._mACAddress = request._mACAddress;
    ConnectAndAsk<relay::AcNetData_SCRes_Login>(request, [this, login](auto& answer) { OnRelayLogin(login, answer); });
}

void AcNetFacade::OnRelayLogin(Login login, const relay::AcNetData_SCRes_Login& answer)
{
    login.gameServers = answer._room_indexs;
    if (answer._result == RESULT_OK || answer._result == RESULT_LOGIN_ALREADYLOGIN)
        AcUserInfo::Instance()._loginToken = answer._loginToken;
    if (answer._result == RESULT_LOGIN_BANID)
        ShowBan();
    if (answer._result != RESULT_OK)
        return login.callback(answer._result, login.gameServers);

    login.request._loginToken = answer._loginToken;
    AskForSession<lobby::AcNetData_SCRes_Login>(
        login.request, [this, login](auto& answer) { OnLobbyLogin(login, answer); });
}

// Nothing stays of the account before: neither what is still on its way to it nor what waits for its alert.
void AcNetFacade::StartAccount()
{
    ForgetAccount();
    AcUserInfo::Instance().StartAccount();
    PlayerDataManager::Instance().missionQueue.clear();
}

// Everything of an account starts anew with the next one. A silent login goes on with what is there.
void AcNetFacade::StartSession(const lobby::AcNetData_CSReq_Login& request, const lobby::AcNetData_SCRes_Login& answer)
{
    auto& state = AcUserInfo::Instance();
    if (!ReconnectManager::IsReconnecting() || state.User()._userId != request._userId)
        StartAccount();
    state._isLogin = true;
    state._noticeBoardList = answer._bBSNoticeInfoList;
    state._bannerList = answer._bBSBannerInfoList;
    state._noticeEnterShopList = answer._bBSEnterShopInfoList;
    state._enterRoomDic.clear();
    PlayerPrefsManager::Instance().SetUserToken(state._loginToken);
}

// The codes that the login road takes for "create an account" and "offer a link" mean that here only from the relay.
static eGameResult ForCaller(eGameResult lobbyResult)
{
    bool const isMistakable = lobbyResult == RESULT_NOTEXIST || lobbyResult == RESULT_LOGIN_NOTEXISTENABLEACCOUNTLINK;
    return isMistakable ? RESULT_FAIL : lobbyResult;
}

static void TellOfInvitation()
{
    auto const code = std::exchange(AcUserInfo::Instance().recmmendFriend, {});
    if (code.empty())
        return;
    SendPacket_req_friendRecommend(code, Device::Instance().UniqueId());
    bool const isGuest = AcUserInfo::User()._accountLinkType == eAccountLinkType::TYPE_GUEST;
    Announce(Brenvik::Dalmora::AppEvent{isGuest ? "success_guest" : "success_fb"});
}

void AcNetFacade::OnLobbyLogin(const Login& login, const lobby::AcNetData_SCRes_Login& answer)
{
    auto const result = answer._result;
    if (result == RESULT_OK || result == RESULT_LOGIN_USERPROFILEREGISTER) {
        StartSession(login.request, answer);
        SendPacket_req_serverDatetime();
        return SendPacket_req_userInfo(
            login.request._userId, {this, [login, result](eGameResult userInfo) {
                                        if (userInfo == RESULT_OK) {
                                            PlayerDataManager::Instance().OpenAccount();
                                            TellOfInvitation();
                                        }
                                        login.callback(userInfo == RESULT_OK ? result : userInfo, login.gameServers);
                                    }});
    }
    Debug::LogFormat("서버 로그인 실패:{0}", result);
    if (result == RESULT_LOGIN_BANID)
        ShowBan();
    else if (result != RESULT_LOGIN_ALREADYLOGIN && ForCaller(result) == result)
        DisconnectServer("bye");
    login.callback(ForCaller(result), login.gameServers);
}
