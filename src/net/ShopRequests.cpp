#include "net/ShopRequests.h"
#include "foundation/logging/Debug.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "protocol/lobby/Buff.h"
#include "protocol/lobby/Payment.h"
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
    auto& state = AcUserInfo::Instance();
    state.BuffInfoList(); // what has run out waits to be told, and so does what ran out before this login
    state._buffInfoList = answer._buffInfoList;
    state.BuffInfoList();
    std::erase_if(state._buffInfoList, [now = AcUserInfo::ServerDateTime()](auto& buff) {
        Debug::LogFormat("buff {0}", buff->_buffDataId);
        return buff->_endDateTime < now;
    });
}

// To the caller every answer counts as success: a login does not end because of boosts.
void SendPacket_req_buffInfoList(ResultCallback callback)
{
    AcNetData_CSReq_BuffInfoList const request;
    using Answer = AcNetData_SCRes_BuffInfoList;
    auto const tell = [callback](Answer& answer) {
        callback(answer._result == RESULT_NETWORKERROR ? RESULT_NETWORKERROR : RESULT_OK);
    };
    AcNetFacade::Instance().Ask<Answer>(request, tell, [](Answer& answer) { TakeBuffs(answer); });
}

void SendPacket_req_shopItemBuy(int shopDataId, std::int64_t targetUserUId, AcquireCallback callback)
{
    using Answer = AcNetData_SCRes_ShopItemBuy;
    AcNetData_CSReq_ShopItemBuy request;
    request._shopDataId = shopDataId;
    request._targetUserUId = targetUserUId;
    AcNetFacade::Instance().Order<Answer>(request, TellGain(callback), TakeItems<Answer>);
}

void SendPacket_req_shopGachaBuy(int shopGachaDataId, AcquireCallback callback,
    std::function<void(const std::vector<AcNetData_ItemAcquireInfo>&)> late)
{
    using Answer = AcNetData_SCRes_ShopGachaBuy;
    AcNetData_CSReq_ShopGachaBuy request;
    request._shopGachaDataId = shopGachaDataId;
    auto const gained = std::make_shared<std::vector<AcNetData_ItemAcquireInfo>>();
    auto const take = [gained](Answer& answer) {
        TakeItems(answer);
        *gained = answer._itemAcquireInfoList;
    };
    auto& order = AcNetFacade::Instance().Order<Answer>(request, TellGain(callback), take);
    if (late)
        order.settle = [gained, late = std::move(late)] { late(*gained); };
}

void SendPacket_req_paymentId(
    ePaymentType paymentType, int shopDataId, std::int64_t targetUserUId, Callback<eGameResult, std::string> callback)
{
    AcNetData_CSReq_PaymentId request;
    request._paymentType = paymentType;
    request._shopDataId = shopDataId;
    request._targetUserUId = targetUserUId;
    AcNetFacade::Instance().Order<AcNetData_SCRes_PaymentId>(
        request, [callback](auto& answer) { callback(answer._result, answer._paymentId); });
}

void SendPacket_req_paymentVerify(const std::string& receipt, ePaymentType paymentType, AcquireCallback callback)
{
    using Answer = AcNetData_SCRes_PaymentVerify;
    AcNetData_CSReq_PaymentVerify request;
    request._receipt = receipt;
    request._paymentType = paymentType;
    AcNetFacade::Instance().Order<Answer>(request, TellGain(callback), TakeItems<Answer>);
}

void SendPacket_req_paymentCancel(const std::string& paymentId)
{
    AcNetData_CSReq_PaymentCancel request;
    request._paymentId = paymentId;
    AcNetFacade::Instance().Tell(request);
}
