/*
 * Sends what concerns the account and the player's settings, and copies the answers into the user
 * record. Names, ids and pictures are taken from the answer and not from the arguments, so the
 * record holds what the server settled on. Another player's profile goes to the callback alone and
 * is not kept. Linking an account reads both ids of the current user, so the user record has to be
 * filled before.
 */
#include "net/ProfileRequests.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "protocol/game/Talk.h"
#include "protocol/lobby/Account.h"
#include "protocol/lobby/User.h"

using namespace protocol::frontend::lobby;
namespace game = protocol::frontend::game;

void SendPacket_req_userProfileRegister(const std::string& nickName, int avatarDataId, ResultCallback callback)
{
    AcNetData_CSReq_UserProfileRegister request;
    request._nickName = nickName;
    request._avatarDataId = avatarDataId;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_UserProfileRegister>(request, callback, [](auto& answer) {
        auto& user = AcUserInfo::User();
        user._nickName = answer._nickName;
        user._avatarDataId = answer._avatarDataId;
        // The request names only an avatar, but the answer brings a picture as well; without this
        // line the record would keep the earlier one.
        user._pictureDataId = answer._pictureDataId;
    });
}

void SendPacket_req_pictureChange(int pictureDataId, ResultCallback callback)
{
    AcNetData_CSReq_UserPictureChange request;
    request._pictureDataId = pictureDataId;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_UserPictureChange>(
        request, callback, [](auto& answer) { AcUserInfo::User()._pictureDataId = answer._pictureDataId; });
}

void SendPacket_notify_userInLobby()
{
    AcNetData_CSNotify_UserInLobby notice;
    AcNetFacade::Instance().Tell(notice);
}

void SendPacket_req_userProfileInfo(std::int64_t targetUserUId, std::optional<std::uint64_t> sessionKey,
    Callback<eGameResult, AcNetData_UserProfileInfo> callback)
{
    // One generic handler serves both answer types, since they share the two fields read here. The
    // callback should look at the result before it uses the profile.
    auto const tell = [callback](auto& answer) { callback(answer._result, answer._userProfileInfo); };
    // Whether a key is present decides, not its value: a key of 0 still asks at the table, and
    // only an empty optional asks in the lobby.
    if (sessionKey) {
        game::AcNetData_CSReq_UserProfileInfo request;
        request._server_session_key = *sessionKey;
        request._targetUserUId = targetUserUId;
        AcNetFacade::Instance().Ask<game::AcNetData_SCRes_UserProfileInfo>(request, tell);
    } else {
        AcNetData_CSReq_UserProfileInfo request;
        request._targetUserUId = targetUserUId;
        AcNetFacade::Instance().Ask<AcNetData_SCRes_UserProfileInfo>(request, tell);
    }
}

void SendPacket_req_userInfo(const std::string& userId, ResultCallback callback)
{
    AcNetData_CSReq_UserInfo request;
    request._userId = userId;
    // The whole record is replaced, so a value that was set only on the client is lost unless the
    // answer carries it.
    AcNetFacade::Instance().AskForSession<AcNetData_SCRes_UserInfo>(
        request, callback, [](auto& answer) { AcUserInfo::User() = answer._userInfo; });
}

void SendPacket_req_optionInfoSave(AcNetData_UserOptionInfo& optionInfo)
{
    // This writes into the caller's own object: the push token of the client state replaces
    // whatever the options held before they are copied into the request.
    optionInfo._pushToeken = AcUserInfo::Instance()._pushToken;
    AcNetData_CSReq_UserOptionInfoSave request;
    request._optionInfo = optionInfo;
    AcNetFacade::Instance().Tell(request);
}

// Part of a login, so it ends in its callback even if the link is lost.
void SendPacket_req_accountLink(const std::string& linkUserId, const std::string& nickName,
    eAccountLinkType accountLinkType, ResultCallback callback)
{
    AcNetData_CSReq_AccountLink request;
    // The ids as they are now. The answer puts the linked id in place of the user id, so a later
    // link would start from that one.
    request._userUId = AcUserInfo::User()._uId;
    request._userId = AcUserInfo::User()._userId;
    request._linkUserId = linkUserId;
    request._nickName = nickName;
    request._accountLinkType = accountLinkType;
    AcNetFacade::Instance().AskForSession<AcNetData_SCRes_AccountLink>(
        request, callback, [accountLinkType](auto& answer) {
            auto& user = AcUserInfo::User();
            user._userId = answer._linkUserId;
            user._nickName = answer._nickName;
            // The kind of link is remembered from the call, as it is not read from the answer.
            user._accountLinkType = accountLinkType;
        });
}
