#pragma once
#include "net/RequestPeer.h"
#include "protocol/records/UserRecords.h"

// The presets by which a table slot plays on its own.

void SendPacket_req_setAutoInfoSave(const AcNetData_SetAutoInfo& setAutoInfo, ResultCallback callback);
void SendPacket_req_setAutoInfoReset(int settingNumber, ResultCallback callback);
void SendPacket_req_SetAutoSettingSelect(int slotNumber, int settingNumber); // nothing answers: it holds at once
