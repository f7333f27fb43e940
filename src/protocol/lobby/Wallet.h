#pragma once
#include "protocol/lobby/LobbyMessage.h"

// These messages carry the wallet's password, one-time codes, phone numbers and mail addresses. No log, dump or error
// text may show them.
namespace protocol::frontend::lobby {
struct AcNetData_CSReq_PayTMUseAgreement
    : UserRequest<AcNetData_CSReq_PayTMUseAgreement, e_offset::CSReq_PayTMUseAgreement> { };

struct AcNetData_SCRes_PayTMUseAgreement
    : HeaderOnly<AcNetData_SCRes_PayTMUseAgreement, e_offset::SCRes_PayTMUseAgreement> { };

struct AcNetData_CSReq_PayTMOTPMessageSend
    : UserRequest<AcNetData_CSReq_PayTMOTPMessageSend, e_offset::CSReq_PayTMOTPMessageSend> {
    std::string _phoneNumber;

    void Fields(auto& wire) { wire(_uId, _phoneNumber); }
};

struct AcNetData_SCRes_PayTMOTPMessageSend
    : HeaderOnly<AcNetData_SCRes_PayTMOTPMessageSend, e_offset::SCRes_PayTMOTPMessageSend> { };

struct AcNetData_CSReq_PayTMOTPMessageResend
    : UserRequest<AcNetData_CSReq_PayTMOTPMessageResend, e_offset::CSReq_PayTMOTPMessageResend> {
    std::string _phoneNumber;

    void Fields(auto& wire) { wire(_uId, _phoneNumber); }
};

struct AcNetData_SCRes_PayTMOTPMessageResend
    : HeaderOnly<AcNetData_SCRes_PayTMOTPMessageResend, e_offset::SCRes_PayTMOTPMessageResend> { };

struct AcNetData_CSReq_PayTMInfoRegister
    : UserRequest<AcNetData_CSReq_PayTMInfoRegister, e_offset::CSReq_PayTMInfoRegister> {
    std::string _password;
    std::string _mailAddress;
    std::string _phoneNumber;
    std::string _otpStr;

    void Fields(auto& wire) { wire(_uId, _password, _mailAddress, _phoneNumber, _otpStr); }
};

struct AcNetData_SCRes_PayTMInfoRegister
    : LobbyMessage<AcNetData_SCRes_PayTMInfoRegister, e_offset::SCRes_PayTMInfoRegister> {
    std::string _errorMessage;
    std::string _phoneNumber;

    void Fields(auto& wire) { wire(_errorMessage, _phoneNumber); }
};

struct AcNetData_CSReq_PayTMPhoneNumberChange
    : UserRequest<AcNetData_CSReq_PayTMPhoneNumberChange, e_offset::CSReq_PayTMPhoneNumberChange> {
    std::string _password;
    std::string _phoneNumber;
    std::string _otpStr;

    void Fields(auto& wire) { wire(_uId, _password, _phoneNumber, _otpStr); }
};

struct AcNetData_SCRes_PayTMPhoneNumberChange
    : LobbyMessage<AcNetData_SCRes_PayTMPhoneNumberChange, e_offset::SCRes_PayTMPhoneNumberChange> {
    std::string _errorMessage;
    std::string _phoneNumber;

    void Fields(auto& wire) { wire(_errorMessage, _phoneNumber); }
};

struct AcNetData_CSReq_PayTMPasswordChange
    : UserRequest<AcNetData_CSReq_PayTMPasswordChange, e_offset::CSReq_PayTMPasswordChange> {
    std::string _password; // the new one; the code proves the user in place of the old one
    std::string _otpStr;

    void Fields(auto& wire) { wire(_uId, _password, _otpStr); }
};

struct AcNetData_SCRes_PayTMPasswordChange
    : LobbyMessage<AcNetData_SCRes_PayTMPasswordChange, e_offset::SCRes_PayTMPasswordChange> {
    std::string _errorMessage;

    void Fields(auto& wire) { wire(_errorMessage); }
};

// Pays out points or items to the wallet.
struct AcNetData_CSReq_PayTMExchange : UserRequest<AcNetData_CSReq_PayTMExchange, e_offset::CSReq_PayTMExchange> {
    std::string _password;
    std::int32_t _dataId{}; // the exchange step for points, else the item
    std::int64_t _itemCount{}; // 0 for points

    void Fields(auto& wire) { wire(_uId, _password, _dataId, _itemCount); }
};

struct AcNetData_SCRes_PayTMExchange : LobbyMessage<AcNetData_SCRes_PayTMExchange, e_offset::SCRes_PayTMExchange> {
    std::int32_t _lastUseRewardDataId{};
    std::string _shareRewardToken; // claims the reward for sharing this exchange
    std::string _errorCode;

    void Fields(auto& wire)
    {
        if (_result == eGameResult::RESULT_OK)
            wire(_lastUseRewardDataId, _shareRewardToken);
        else
            wire(_errorCode);
    }
};

struct AcNetData_CSReq_PayTMShareRewardAcquire
    : UserRequest<AcNetData_CSReq_PayTMShareRewardAcquire, e_offset::CSReq_PayTMShareRewardAcquire> {
    std::string _shareRewardToken;

    void Fields(auto& wire) { wire(_uId, _shareRewardToken); }
};

struct AcNetData_SCRes_PayTMShareRewardAcquire
    : HeaderOnly<AcNetData_SCRes_PayTMShareRewardAcquire, e_offset::SCRes_PayTMShareRewardAcquire> { };
}
