#pragma once
#include "net/AcNetPacket_dispatcher_base.h"
#include "net/RequestPeer.h"
#include "protocol/lobby/Account.h"
#include "protocol/logs/ClientLogs.h"
#include "protocol/relay/Login.h"

using GameServerList = std::vector<protocol::frontend::relay::AcNetData_SCRes_Login::game_server_info>;

// The one object through which the client talks to the servers, with an operation for each request. A callback runs
// once: with the server's answer, or with RESULT_NETWORKERROR if there is no link or no answer comes. Only a link that
// is lost meanwhile drops callbacks, all but the session's. docs/requests.md tells how to add an operation.
class AcNetFacade final : public RequestPeer {
public:
    static AcNetFacade& Instance();

    // Hears the reason when the connection has ended; an empty one takes it away.
    void RegisterServerDisconnectionCallBack(Callback<std::string> callback)
    {
        _serverDisconnectionCallBack = std::move(callback);
    }

    // The session. What needs no login connects first.
    void SendPacket_checkServerConnectionInfo(Callback<eGameResult, std::string> callback);
    void SendPacket_req_serverDatetime(ResultCallback callback = {});
    using LoginCallback = Callback<eGameResult, GameServerList>;
    void SendPacket_login(const std::string& userId, eAccountLinkType accountLinkType, const std::string& nickName,
        LoginCallback callback);
    void SendPacket_req_reconnectionInfo(const GameServerList& gameServers, ResultCallback callback);
    void SendPacket_account(const std::string& userId, eAccountLinkType accountLinkType, const std::string& nickName,
        ResultCallback callback);
    void SendPacket_Logout(ResultCallback callback = {});
    void SendPacket_req_contentsLockCheck(eContentMainLockType mainLockType, int dataId, ResultCallback callback);
    void SendPacket_req_contentsLockCheck_noLogin(
        eContentMainLockType mainLockType, int dataId, ResultCallback callback);

    // What the client reports; nothing answers.
    void SendPacket_req_logButtonClick(eButtonType buttonType, int value);
    void SendPacket_req_logFriendInviteInstall(const std::string& deviceCode, const std::string& inviteCode);
    void SendPacket_req_logTermsOfService(const std::string& macAddress, eTermsOfServiceLogType type);
    void SendPacket_req_ItemCheatingLog(
        std::int64_t userUId, int itemIndex, std::int64_t itemCountOriginal, std::int64_t itemCountChange);
    void SendPacket_req_latancyLogin(
        const std::string& deviceInfo, const std::string& location, const std::string& networkInfo);

    // The account.
    void SendPacket_req_userInfo(const std::string& userId, ResultCallback callback);
    void SendPacket_req_optionInfoSave(AcNetData_UserOptionInfo& optionInfo);
    void SendPacket_req_accountLink(const std::string& linkUserId, const std::string& nickName,
        eAccountLinkType accountLinkType, ResultCallback callback);
    void SendPacket_req_inventoryInfo(ResultCallback callback);
    void SendPacket_req_shopLimitProductInfoList(ResultCallback callback);
    void SendPacket_req_buffInfoList(ResultCallback callback);

    // Rewards.
    void SendPacket_req_postBoxInfo(ResultCallback callback);
    void SendPacket_req_missionList(ResultCallback callback);
    void SendPacket_req_shareRewardInfo(ResultCallback callback);
    void SendPacket_req_tutorialCompleteInfo(ResultCallback callback);

    // Items. Their counts change by this rule alone.
    static void RefreshInventory(const std::vector<AcNetData_ItemChangeInfo>& changes);

    // Tables.
    using EntryCallback = Callback<eGameResult, std::int64_t, int>; // the new table, and a stake level to recommend
    void SendPacket_req_roomSwitchingEnter(std::uint64_t sessionKey, std::int64_t roomIndex, bool gradeUpSwitching,
        ResultCallback middle, EntryCallback final_);
    void SendPacket_req_autoSave(int number, bool isAuto);

#ifdef DEVELOPER_BUILD
    void SendPacket_req_DebugCommand(const std::string& command);
    // Posts a report to the developers' chat.
    Routine SendPacket_req_slackMessage(
        std::string channelId, std::string boardColor, std::string authorName, std::string title, std::string message);
#endif

    void Awake() override;

protected:
    void onLost(const std::string& reason) override;

private:
    void ServeLowerFloors(); // with what their hooks ask for

    struct Login; // what a login carries from step to step

    Routine CheckServer(Callback<eGameResult, std::string> callback);
    void AskServerCheck(const Callback<eGameResult, std::string>& callback);
    void OnRelayLogin(Login login, const protocol::frontend::relay::AcNetData_SCRes_Login& answer);
    void OnLobbyLogin(const Login& login, const protocol::frontend::lobby::AcNetData_SCRes_Login& answer);
    void StartSession(const protocol::frontend::lobby::AcNetData_CSReq_Login& request,
        const protocol::frontend::lobby::AcNetData_SCRes_Login& answer);
    void StartAccount();

    std::vector<std::unique_ptr<AcNetPacket_dispatcher_base>> _packetDispatchers;
    Callback<std::string> _serverDisconnectionCallBack;
};
