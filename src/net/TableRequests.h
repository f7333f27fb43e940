#pragma once
#include "net/RequestPeer.h"

// Entering tables, and what is done at them. What belongs to a table travels under the key of its AcEnterRoomInfo.

using EntryCallback = Callback<eGameResult, std::int64_t, int>; // the new table, and a stake level to recommend

// Answered twice: first whether the switch goes ahead, then with the new table.
void SendPacket_req_roomSwitchingEnter(std::uint64_t sessionKey, std::int64_t roomIndex, bool gradeUpSwitching,
    ResultCallback middle, EntryCallback final_);
void SendPacket_req_autoSave(int number, bool isAuto);
