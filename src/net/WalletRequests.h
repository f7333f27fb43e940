#pragma once
#include "net/RequestPeer.h"

// The wallet into which points and coupons are paid out. What the player types in travels as it is, and is neither kept
// nor logged here.

void SendPacket_req_payTMUseAgreement(ResultCallback callback);
void SendPacket_req_payTMOTPSend(const std::string& phoneNumber, ResultCallback callback);
void SendPacket_req_payTMOTPResend(const std::string& phoneNumber, ResultCallback callback);

// A refusal comes with the servers' own words.
using WalletCallback = Callback<eGameResult, std::string>;
void SendPacket_req_payTMRegister(const std::string& password, const std::string& mailAddress,
    const std::string& phoneNumber, const std::string& otpStr, WalletCallback callback);
void SendPacket_req_payTMPhoneNumberChange(
    const std::string& password, const std::string& phoneNumber, const std::string& otpStr, WalletCallback callback);
void SendPacket_req_payTMPasswordChange(
    const std::string& password, const std::string& otpStr, WalletCallback callback);

// An exchange of points brings a token, for which sharing it is rewarded.
void SendPacket_req_payTMExchange(const std::string& password, int rewardDataId, WalletCallback callback);
void SendPacket_req_payTMItemExchange(
    const std::string& password, int itemDataId, std::int64_t itemCount, WalletCallback callback);
void SendPacket_req_payTMShareRewardAcquire(const std::string& shareRewardToken, ResultCallback callback);
