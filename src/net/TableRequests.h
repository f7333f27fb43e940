#pragma once
#include "net/RequestPeer.h"

// Entering tables, and what is done at them. What belongs to a table travels under the key of its AcEnterRoomInfo.

using EntryCallback = Callback<eGameResult, std::int64_t, int>; // the new table, and a stake level to recommend

// Lets the server choose a table: one of the game mode, or one of the given stakes. The ticket is an item's unique id.
struct QuickEntry {
    int multiGameOrder;
    int gameModeDataId;
    int gameRoomDataId = 0;
    std::int64_t buyIn = 0;
    std::string ticketItemUId;
    double latitude = 0, longitude = 0;
};
void SendPacket_req_roomQuickEnter(const QuickEntry& entry, EntryCallback callback);

// Answered twice: first whether the switch goes ahead, then with the new table.
void SendPacket_req_roomSwitchingEnter(std::uint64_t sessionKey, std::int64_t roomIndex, bool gradeUpSwitching,
    ResultCallback middle, EntryCallback final_);
void SendPacket_req_autoSave(int number, bool isAuto);
