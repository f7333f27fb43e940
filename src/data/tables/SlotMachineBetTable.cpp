/*
 * Keeps the last affordable bet of a group: with needs of 100, 500 and 1000, a value of 600 gives
 * the second and 50 gives null.
 */
#include "data/tables/SlotMachineBetTable.h"

namespace Brenvik::Dalmora::Table {

const SlotMachineBetTableData* SlotMachineBetTable::GetData(int group, std::int64_t value) const
{
    const SlotMachineBetTableData* last = nullptr;
    for (auto bet : GetDatas(group))
        if (bet->NeddItemValue <= value)
            last = bet;
    return last;
}

}
