#pragma once
#include "net/AcEnterRoomInfo.h"
#include "protocol/records/UserRecords.h"

namespace Brenvik::Dalmora {

// Of the tables that are played at once, by their order. Nothing here sits at a position in a list.
std::shared_ptr<AcNetData_MultiSlotInfo> SlotRecord(int order); // none if the user has no such slot
int TitleOf(int order); // a sentence; 0 for an order that has none
std::shared_ptr<AcNetData_SetAutoInfo> PresetNumber(int number);

bool PlaysForChips(const AcEnterRoomInfo& table); // a game of another kind does not
// The Teen Patti table for chips that the player holds there; a table for points is never one of several.
std::shared_ptr<AcEnterRoomInfo> HeldChipTable(int order);
int GameModeOf(const AcEnterRoomInfo& table); // 0 if our tables don't have it

}
