#pragma once
#include "protocol/records/RoomRecords.h"

namespace Brenvik::Dalmora {

// Whether an all-in is open to a seat. The server decides; these light the buttons.

// Everybody can fill the pot.
bool CanNoLimitAllIn(const AcNetData_RoomInfo& room, const AcNetData_RoomSlotInfo& own, std::int64_t maxPot);

// All share what is missing in the pot, in whole stakes.
bool CanPotLimitAllIn(const AcNetData_RoomInfo& room, const AcNetData_RoomSlotInfo& own, std::int64_t maxPot);

}
