#pragma once
#include "net/RequestPeer.h"
#include "protocol/records/AccountRecords.h"
#include "protocol/records/UserRecords.h"

// The account and what the player has set.

void SendPacket_req_userProfileRegister(const std::string& nickName, int avatarDataId, ResultCallback callback);
void SendPacket_req_pictureChange(int pictureDataId, ResultCallback callback);
void SendPacket_notify_userInLobby(); // nothing answers

// Another player's profile, from the table at which both are, or from the lobby without a table's key.
void SendPacket_req_userProfileInfo(std::int64_t targetUserUId, std::optional<std::uint64_t> sessionKey,
    Callback<eGameResult, AcNetData_UserProfileInfo> callback);

void SendPacket_req_userInfo(const std::string& userId, ResultCallback callback);
void SendPacket_req_optionInfoSave(AcNetData_UserOptionInfo& optionInfo); // nothing answers
void SendPacket_req_accountLink(const std::string& linkUserId, const std::string& nickName,
    eAccountLinkType accountLinkType, ResultCallback callback);
