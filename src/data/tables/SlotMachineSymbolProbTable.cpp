/*
 * Draws one symbol row at random, or null from an empty table.
 */
#include "data/tables/SlotMachineSymbolProbTable.h"
#include "engine/Chance.h"

namespace Brenvik::Dalmora::Table {

const SlotMachineSymbolProbTableData* SlotMachineSymbolProbTable::GetRandomData() const
{
    if (Count() == 0)
        return nullptr;
    // A position, not an id, so gaps between ids do not matter.
    auto const row = Chance::Below(static_cast<int>(FileOrder().size()));
    return &FileOrder()[static_cast<std::size_t>(row)];
}

}
