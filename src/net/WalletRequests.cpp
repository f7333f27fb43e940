#include "net/WalletRequests.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "protocol/lobby/Wallet.h"
#include "ui/TellPlayer.h"

using namespace protocol::frontend::lobby;
using enum eGameResult;

void SendPacket_req_payTMUseAgreement(ResultCallback callback)
{
    AcNetData_CSReq_PayTMUseAgreement const request;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_PayTMUseAgreement>(
        request, callback, [](auto&) { AcUserInfo::User()._payTMUseAgreement = true; });
}

void SendPacket_req_payTMOTPSend(const std::string& phoneNumber, ResultCallback callback)
{
    AcNetData_CSReq_PayTMOTPMessageSend request;
    request._phoneNumber = phoneNumber;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_PayTMOTPMessageSend>(request, callback);
}

void SendPacket_req_payTMOTPResend(const std::string& phoneNumber, ResultCallback callback)
{
    AcNetData_CSReq_PayTMOTPMessageResend request;
    request._phoneNumber = phoneNumber;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_PayTMOTPMessageResend>(request, callback);
}

static auto TellWords(WalletCallback callback)
{
    return [callback](auto& answer) { callback(answer._result, answer._errorMessage); };
}

static void TakePhoneNumber(auto& answer) { AcUserInfo::User()._payTMPhoneNumber = answer._phoneNumber; }

static auto TellWhetherTaken(const std::string& phoneNumber)
{
    return [phoneNumber] { TellPlayer(AcUserInfo::User()._payTMPhoneNumber == phoneNumber ? 22815 : 22816); };
}

void SendPacket_req_payTMRegister(const std::string& password, const std::string& mailAddress,
    const std::string& phoneNumber, const std::string& otpStr, WalletCallback callback)
{
    using Answer = AcNetData_SCRes_PayTMInfoRegister;
    AcNetData_CSReq_PayTMInfoRegister request;
    request._password = password;
    request._mailAddress = mailAddress;
    request._phoneNumber = phoneNumber;
    request._otpStr = otpStr;
    AcNetFacade::Instance().Order<Answer>(request, TellWords(callback), TakePhoneNumber<Answer>).settle =
        TellWhetherTaken(phoneNumber);
}

void SendPacket_req_payTMPhoneNumberChange(
    const std::string& password, const std::string& phoneNumber, const std::string& otpStr, WalletCallback callback)
{
    using Answer = AcNetData_SCRes_PayTMPhoneNumberChange;
    AcNetData_CSReq_PayTMPhoneNumberChange request;
    request._password = password;
    request._phoneNumber = phoneNumber;
    request._otpStr = otpStr;
    AcNetFacade::Instance().Order<Answer>(request, TellWords(callback), TakePhoneNumber<Answer>).settle =
        TellWhetherTaken(phoneNumber);
}

void SendPacket_req_payTMPasswordChange(const std::string& password, const std::string& otpStr, WalletCallback callback)
{
    AcNetData_CSReq_PayTMPasswordChange request;
    request._password = password;
    request._otpStr = otpStr;
    AcNetFacade::Instance().Order<AcNetData_SCRes_PayTMPasswordChange>(request, TellWords(callback));
}

void SendPacket_req_payTMExchange(const std::string& password, int rewardDataId, WalletCallback callback)
{
    AcNetData_CSReq_PayTMExchange request;
    request._password = password;
    request._dataId = rewardDataId;
    AcNetFacade::Instance().Order<AcNetData_SCRes_PayTMExchange>(
        request,
        [callback](auto& answer) {
            callback(answer._result, answer._result == RESULT_OK ? answer._shareRewardToken : answer._errorCode);
        },
        [](auto& answer) {
            auto& highest = AcUserInfo::User()._payTMLastUseRewardDataId;
            highest = std::max(highest, answer._lastUseRewardDataId);
        });
}

// One kind of request and answer serves both exchanges; points have no count.
void SendPacket_req_payTMItemExchange(
    const std::string& password, int itemDataId, std::int64_t itemCount, WalletCallback callback)
{
    AcNetData_CSReq_PayTMExchange request;
    request._password = password;
    request._dataId = itemDataId;
    request._itemCount = itemCount;
    AcNetFacade::Instance().Order<AcNetData_SCRes_PayTMExchange>(
        request, [callback](auto& answer) { callback(answer._result, answer._errorCode); });
}

void SendPacket_req_payTMShareRewardAcquire(const std::string& shareRewardToken, ResultCallback callback)
{
    AcNetData_CSReq_PayTMShareRewardAcquire request;
    request._shareRewardToken = shareRewardToken;
    AcNetFacade::Instance().Order<AcNetData_SCRes_PayTMShareRewardAcquire>(request, callback);
}
