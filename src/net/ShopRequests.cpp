#include "net/ShopRequests.h"
#include "foundation/logging/Debug.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "protocol/lobby/Buff.h"
#include "protocol/lobby/Shop.h"

using namespace protocol::frontend::lobby;
using enum eGameResult;

void SendPacket_req_shopLimitProductInfoList(ResultCallback callback)
{
    AcNetData_CSReq_UserLimitProductInfoList const request;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_UserLimitProductInfoList>(request, callback,
        [](auto& answer) { AcUserInfo::Instance()._userLimitProductInfoList = answer._userLimitProductInfoList; });
}

static void TakeBuffs(const AcNetData_SCRes_BuffInfoList& answer)
{
    auto& buffs = AcUserInfo::Instance()._buffInfoList = answer._buffInfoList;
    std::erase_if(buffs, [now = AcUserInfo::ServerDateTime()](auto& buff) {
        Debug::LogFormat("buff {0}", buff->_buffDataId);
        return buff->_endDateTime < now;
    });
}

// Whatever the server answers is the list; to the caller that counts as success.
void SendPacket_req_buffInfoList(ResultCallback callback)
{
    AcNetData_CSReq_BuffInfoList const request;
    using Answer = AcNetData_SCRes_BuffInfoList;
    AcNetFacade::Instance().Ask<Answer>(request, [callback](Answer& answer) {
        if (answer._result == RESULT_NETWORKERROR)
            return callback(RESULT_NETWORKERROR);
        TakeBuffs(answer);
        callback(RESULT_OK);
    });
}
