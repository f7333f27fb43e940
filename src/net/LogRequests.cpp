#include "net/LogRequests.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"

void SendPacket_req_logButtonClick(eButtonType buttonType, int value)
{
    AsLog_ButtonClick log;
    log._buttonType = buttonType;
    log._value = value;
    log._userUId = AcUserInfo::User()._uId;
    auto request = log.CreateRequestPacket();
    AcNetFacade::Instance().Tell(request);
}

void SendPacket_req_logFriendInviteInstall(const std::string& deviceCode, const std::string& inviteCode)
{
    AsLog_FriendInviteInstallInfo log;
    log.DeviceCode = deviceCode;
    log.InviteCode = inviteCode;
    AcNetFacade::Instance().ConnectAndTell(log.CreateRequestPacket());
}

void SendPacket_req_logTermsOfService(const std::string& macAddress, eTermsOfServiceLogType type)
{
    AsLog_TermsOfService log;
    log.MACAddress = macAddress;
    log.TermsOfServiceLogType = type;
    AcNetFacade::Instance().ConnectAndTell(log.CreateRequestPacket());
}

void SendPacket_req_ItemCheatingLog(
    std::int64_t userUId, int itemIndex, std::int64_t itemCountOriginal, std::int64_t itemCountChange)
{
    AsLog_ItemCheating log;
    log.UserUId = userUId;
    log.ItemIndex = itemIndex;
    log.ItemCountOriginal = itemCountOriginal;
    log.ItemCountChange = itemCountChange;
    AcNetFacade::Instance().ConnectAndTell(log.CreateRequestPacket());
}

void SendPacket_req_latancyLogin(
    const std::string& deviceInfo, const std::string& location, const std::string& networkInfo)
{
    protocol::frontend::lobby::AcNetData_CSReq_LatancyLogin request;
    request._deviceInfo = deviceInfo;
    request._location = location;
    request._networkInfo = networkInfo;
    AcNetFacade::Instance().Tell(request);
}
