#pragma once
#include "net/RequestPeer.h"
#include "protocol/records/UserRecords.h"

// The account and what the player has set.

void SendPacket_req_userInfo(const std::string& userId, ResultCallback callback);
void SendPacket_req_optionInfoSave(AcNetData_UserOptionInfo& optionInfo); // nothing answers
void SendPacket_req_accountLink(const std::string& linkUserId, const std::string& nickName,
    eAccountLinkType accountLinkType, ResultCallback callback);
