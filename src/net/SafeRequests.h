#pragma once
#include "net/RequestPeer.h"
#include "protocol/records/ItemRecords.h"

// Chips move between the main safe and those of the tables.

void SendPacket_req_safeDeposit(int safeSlotNumber, std::int64_t depositChip, ResultCallback callback);
void SendPacket_req_safeWithdraw(int safeSlotNumber, std::int64_t withdrawChip, ResultCallback callback);
void SendPacket_req_safeBuyInSameChipBefore(int safeSlotNumber, ResultCallback callback);

// How the servers tell of such a move: the main safe always stands first.
void ReplaceSafes(const AcNetData_SafeInfo& mainSafe, const AcNetData_SafeInfo& otherSafe);
