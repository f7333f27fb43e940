#include "data/PlayerPrefsManager.h"
#include "engine/Application.h"
#include "foundation/logging/Debug.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "net/ClientVersion.h"
#include "net/ProfileRequests.h"
#include "net/ReconnectManager.h"
#include "protocol/game/RoomEntry.h"
#include "protocol/relay/Server.h"

using namespace protocol::frontend;
using enum eGameResult;

static constexpr std::int64_t wayOfServerTime = 19; // milliseconds

void AcNetFacade::SendPacket_checkServerConnectionInfo(Callback<eGameResult, std::string> callback)
{
    StartRoutine(CheckServer(std::move(callback)));
}

// Knocks at every port once, with a growing pause, before it says that the relay cannot be reached.
Routine AcNetFacade::CheckServer(Callback<eGameResult, std::string> callback)
{
    for (int attempt = 0; attempt < PortCount() && !IsCertified(); ++attempt) {
        co_await RealSeconds(0.5f * static_cast<float>(attempt));
        co_await Connect();
    }
    AskServerCheck(callback);
}

void AcNetFacade::AskServerCheck(const Callback<eGameResult, std::string>& callback)
{
    relay::AcNetData_CSReq_ServerConnectionInfoCheck request;
    request._version = ClientVersion();
    request._mACAddress = Device::Instance().UniqueId();
    AskForSession<relay::AcNetData_SCRes_ServerConnectionInfoCheck>(
        request, [callback](auto& answer) { callback(answer._result, answer._serverCheckString); });
}

static void SetServerClock(DateTime serverDate)
{
    auto const offset = serverDate - Application::Current().LocalTime() + wayOfServerTime;
    AcUserInfo::Instance()._serverSubtract_Milliseconds = offset;
    ReconnectManager::ServerTimeCame();
    Debug::LogFormat("[네트워크] 서버 시간 가저오기 성공 {0}", offset);
}

// An answer for which nobody waits any more would put the clock back.
void AcNetFacade::SendPacket_req_serverDatetime(ResultCallback callback)
{
    using Answer = relay::AcNetData_SCRes_ServerDateTime;
    relay::AcNetData_CSReq_ServerDateTime const request;
    AskForSession<Answer>(request, Use<Answer>{[callback](auto& answer) {
        if (answer._result == RESULT_OK)
            SetServerClock(answer._serverDate);
        callback(answer._result);
    }});
}

static void EnterAgain(game::AcNetData_SCRes_ReconnectionInfo& answer)
{
    auto& tables = answer._reconnectionInfo;
    if (!tables._roomInfoList.empty() && !tables._roomInfoNumberList.empty())
        AcUserInfo::Instance().AddEnterRoom(
            answer._server_session_key, tables._roomInfoNumberList.front(), tables._roomInfoList.front());
}

void AcNetFacade::SendPacket_req_reconnectionInfo(const GameServerList& gameServers, ResultCallback callback)
{
    if (gameServers.empty())
        return callback(RESULT_OK);
    auto const left = std::make_shared<std::size_t>(gameServers.size());
    for (auto& server : gameServers) {
        game::AcNetData_CSReq_ReconnectionInfo request;
        request._server_session_key = server._game_server_session_key;
        request._room_index = server._room_index;
        AskForSession<game::AcNetData_SCRes_ReconnectionInfo>(
            request,
            [this, left, callback](auto&) {
                if (--*left == 0) // the road goes on with the tables that did answer
                    callback(IsCertified() ? RESULT_OK : RESULT_NETWORKERROR);
            },
            EnterAgain);
    }
}

void AcNetFacade::SendPacket_account(
    const std::string& userId, eAccountLinkType accountLinkType, const std::string& nickName, ResultCallback callback)
{
    relay::AcNetData_CSReq_Account request;
    request._userId = userId;
    request._accountLinkType = accountLinkType;
    request._nickName = nickName;
    request._os = OsAndroid;
    request._systemLanguageType = PlayerPrefsManager::Instance().systemLanguage;
    request._deviceCode = Device::Instance().model;
    request._macAddress = Device::Instance().UniqueId();
    AskForSession<relay::AcNetData_SCRes_Account>(request, callback);
}

void AcNetFacade::SendPacket_Logout(ResultCallback callback)
{
    auto& state = AcUserInfo::Instance();
    if (state.User()._uId)
        SendPacket_req_optionInfoSave(state.User()._userOptionInfo);
    lobby::AcNetData_CSReq_Logout request;
    request._userId = state.User()._userId;
    AskForSession<lobby::AcNetData_SCRes_Logout>(request, callback);
    state.EndLogin();
}

void AcNetFacade::SendPacket_req_contentsLockCheck(
    eContentMainLockType mainLockType, int dataId, ResultCallback callback)
{
    lobby::AcNetData_CSReq_ContentsLockCheck request;
    request._mainLockType = mainLockType;
    request._dataId = dataId;
    AskForSession<lobby::AcNetData_SCRes_ContentsLockCheck>(request, callback);
}

void AcNetFacade::SendPacket_req_contentsLockCheck_noLogin(
    eContentMainLockType mainLockType, int dataId, ResultCallback callback)
{
    relay::AcNetData_CSReq_ContentsLockCheck request;
    request._mainLockType = mainLockType;
    request._dataId = dataId;
    ConnectAndAsk<relay::AcNetData_SCRes_ContentsLockCheck>(
        request, [callback](auto& answer) { callback(answer._result); });
}
