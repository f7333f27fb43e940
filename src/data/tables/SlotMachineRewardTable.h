/*
 * Describes each winning line by three conditions, one per position, and the action that goes with
 * the win. A condition is a pair taken from the two arrays at the same index.
 */
#pragma once
#include "data/Table.h"
#include <array>

enum class eSlotMachineSymbolIndexType { TYPE_ID = 0, TYPE_SYMBOLTYPE = 1 };
enum class eSlotMachineRewardActionType { TYPE_NONE = 0, TYPE_BIG = 1, TYPE_MEGA = 2, TYPE_HUUUUGE = 3 };

namespace Brenvik::Dalmora::Table {

struct SlotMachineRewardTableData {
    int Id = 0;
    std::string Name;
    int RewardActionType = 0; // an eSlotMachineRewardActionType
    std::array<eSlotMachineSymbolIndexType, 3> SymbolIndexType{};
    // The number means nothing without its SymbolIndexType: 1 is the symbol with id 1 under
    // TYPE_ID, but any wild under TYPE_SYMBOLTYPE.
    std::array<int, 3> SymbolIndex{}; // a symbol's id or an eSlotMachineSymbolType

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("symbolIndexType1", SymbolIndexType[0]);
        column("symbolIndex1", SymbolIndex[0]);
        column("symbolIndexType2", SymbolIndexType[1]);
        column("symbolIndex2", SymbolIndex[1]);
        column("symbolIndexType3", SymbolIndexType[2]);
        column("symbolIndex3", SymbolIndex[2]);
        column("rewardActionType", RewardActionType);
    }
};

// The winning lines of the slot machine.
class SlotMachineRewardTable final : public Table<SlotMachineRewardTable, SlotMachineRewardTableData> { };

}
