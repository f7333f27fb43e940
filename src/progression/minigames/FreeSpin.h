/*
 * A spin is free only while the machine's row allows it and the player has some left.
 */
#pragma once
#include "data/tables/SlotMachineBaseTable.h"
#include "net/AcUserInfo.h"

namespace Brenvik::Dalmora {

inline bool HasFreeSpin(const Table::SlotMachineBaseTableData& machine)
{
    return machine.SlotMachineFreeEnableType == eSlotMachineFreeEnableType::TYPE_ON
        && AcUserInfo::RouletteSlotMachineEnableCount() > 0;
}

}
