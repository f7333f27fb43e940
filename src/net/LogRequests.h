#pragma once
#include "protocol/logs/ClientLogs.h"
#include <string>

// What the client reports; nothing answers.

void SendPacket_req_logButtonClick(eButtonType buttonType, int value);
void SendPacket_req_logFriendInviteInstall(const std::string& deviceCode, const std::string& inviteCode);
void SendPacket_req_logTermsOfService(const std::string& macAddress, eTermsOfServiceLogType type);
void SendPacket_req_ItemCheatingLog(
    std::int64_t userUId, int itemIndex, std::int64_t itemCountOriginal, std::int64_t itemCountChange);
void SendPacket_req_latancyLogin(
    const std::string& deviceInfo, const std::string& location, const std::string& networkInfo);
