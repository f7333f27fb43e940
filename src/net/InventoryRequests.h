#pragma once
#include "net/RequestPeer.h"
#include "protocol/records/ItemRecords.h"

void SendPacket_req_inventoryInfo(ResultCallback callback);

// Items' counts change by this rule alone.
void RefreshInventory(const std::vector<AcNetData_ItemChangeInfo>& changes);
