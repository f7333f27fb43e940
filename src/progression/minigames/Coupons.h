/*
 * Tells from the player's items and free spins whether a spin can be had without money.
 */
#pragma once
#include "data/tables/SlotMachineBaseTable.h"
#include "net/AcUserInfo.h"

// What a spin of the roulette can cost instead of money.
namespace Brenvik::Dalmora {

// Stacks of the same item are added up: 3 and 4 give 7, and none gives 0.
inline std::int64_t CountCoupons(int itemId)
{
    std::int64_t count = 0;
    for (auto& item : AcUserInfo::Instance().ItemInfoList())
        if (item->_itemDataId == itemId)
            count += item->_count;
    return count;
}

inline bool HasFreeSpin(const Table::SlotMachineBaseTableData& machine)
{
    return machine.SlotMachineFreeEnableType == eSlotMachineFreeEnableType::TYPE_ON
        && AcUserInfo::RouletteSlotMachineEnableCount() > 0;
}

}
