#include "net/ProfileRequests.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "protocol/lobby/Account.h"
#include "protocol/lobby/User.h"

using namespace protocol::frontend::lobby;

void SendPacket_req_userInfo(const std::string& userId, ResultCallback callback)
{
    AcNetData_CSReq_UserInfo request;
    request._userId = userId;
    AcNetFacade::Instance().AskForSession<AcNetData_SCRes_UserInfo>(
        request, callback, [](auto& answer) { AcUserInfo::User() = answer._userInfo; });
}

void SendPacket_req_optionInfoSave(AcNetData_UserOptionInfo& optionInfo)
{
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
            user._accountLinkType = accountLinkType;
        });
}
