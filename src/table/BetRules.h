#pragma once
#include "data/tables/GameRoomTable.h"
#include "protocol/records/RoomRecords.h"

namespace Brenvik::Dalmora {

// When there is something to bet on, and what it costs. The bet controller follows these rules, and the action bar
// shows them.

bool IsUnderWay(eRoundState round); // not between two hands, and not at a table that is being left

bool CanRaise(const AcNetData_RoomInfo& room, const Table::GameRoomTableData& stakes);

std::int64_t PriceOfBet(const AcNetData_RoomInfo& room, const Table::GameRoomTableData& stakes,
    const AcNetData_RoomSlotInfo& seat, bool isRaise);

inline bool CanPay(const AcNetData_RoomSlotInfo& seat, std::int64_t price) { return seat._userInfo._balance >= price; }

}
