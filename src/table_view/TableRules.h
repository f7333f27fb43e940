#pragma once
#include "data/tables/GameModeTable.h"
#include "data/tables/GameRoomTable.h"
#include "table/Room.h"

namespace Brenvik::Dalmora {

// What the data tables say of how a table plays. A row that is missing is an empty one.
const Table::GameRoomTableData& StakesOf(const Room& room);
const Table::GameModeTableData& ModeOf(const Room& room);

inline bool IsPrivate(const Room& room)
{
    return room.roomInfo->_netData_room->_roomOpenType == eRoomOpenType::TYPE_PRIVATE;
}

bool IsAmongBets(eRoundState round); // the cards are dealt, and the hand is not decided

// While no hand is played. Whoever enters during a countdown has not been told that it began.
eRoundState RoundOutsideHands(const Room& room);

// Whole seconds until the servers' deadline, as all gauges count them.
float SecondsUntil(DateTime deadline);

// By the server's number; none if the seat is free.
const AcNetData_RoomSlotInfo* SeatRecord(const Room& room, int seat);

// A seat's cards. None as long as this client may not know them.
const AcNetData_DeckInfo* HandOf(const Room& room, int seat);
// The hand with jokers as it was dealt; empty without any.
std::vector<AcNetData_CardInfo> JokersOf(const Room& room, int seat);

bool HasWon(const Room& room, int seat);

}
