#include "net/FriendRequests.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "protocol/buddy/Friend.h"

using namespace protocol::frontend;

void SendPacket_req_friendList(ResultCallback callback)
{
    AcNetFacade::Instance().Ask<buddy::AcNetData_SCRes_FriendList>(buddy::AcNetData_CSReq_FriendList{}, callback,
        [](auto& answer) { AcUserInfo::Instance()._friendList = answer._friendList; });
}

void SendPacket_req_userStateInfo(eUserState userState)
{
    buddy::AcNetData_CSNotify_UserStateInfo notice;
    notice._userState = userState;
    AcNetFacade::Instance().Tell(notice);
}
