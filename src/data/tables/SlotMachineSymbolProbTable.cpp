#include "data/tables/SlotMachineSymbolProbTable.h"
#include "engine/Random.h"

namespace Brenvik::Dalmora::Table {

const SlotMachineSymbolProbTableData* SlotMachineSymbolProbTable::GetRandomData() const
{
    if (Count() == 0)
        return nullptr;
    auto const row = Random::Between(0, static_cast<int>(FileOrder().size()));
    return &FileOrder()[static_cast<std::size_t>(row)];
}

}
