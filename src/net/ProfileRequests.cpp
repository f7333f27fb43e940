#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "protocol/lobby/User.h"

using namespace protocol::frontend::lobby;

void AcNetFacade::SendPacket_req_userInfo(const std::string& userId, ResultCallback callback)
{
    AcNetData_CSReq_UserInfo request;
    request._userId = userId;
    AskForSession<AcNetData_SCRes_UserInfo>(
        request, callback, [](auto& answer) { AcUserInfo::User() = answer._userInfo; });
}

void AcNetFacade::SendPacket_req_optionInfoSave(AcNetData_UserOptionInfo& optionInfo)
{
    optionInfo._pushToeken = AcUserInfo::Instance()._pushToken;
    AcNetData_CSReq_UserOptionInfoSave request;
    request._optionInfo = optionInfo;
    Tell(request);
}
