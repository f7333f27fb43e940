#pragma once
#include "net/RequestPeer.h"

void SendPacket_req_postBoxInfo(ResultCallback callback);
void SendPacket_req_missionList(ResultCallback callback);
void SendPacket_req_shareRewardInfo(ResultCallback callback);
void SendPacket_req_tutorialCompleteInfo(ResultCallback callback);
