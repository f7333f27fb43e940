#pragma once
#include "net/RequestPeer.h"
#include "protocol/records/SocialRecords.h"

// Friends, and what they see of the player.

void SendPacket_req_friendList(ResultCallback callback); // brings the client state's list up to date
void SendPacket_req_userStateInfo(eUserState userState); // nothing answers
