#pragma once
#include "net/MissionRequests.h"

// The gifts of the day tutorial, and those that the mascot brings to the table.

void SendPacket_req_tutorialCompleteInfo(ResultCallback callback);
void SendPacket_req_tutorialBaseRewardAcquire(int tutorialBaseDataId, ClaimCallback callback = {});
void SendPacket_req_tutorialDururarRewardAcquire(int tutorialDururarDataId, ClaimCallback callback);
