#include "data/tables/SlotMachineSymbolProbTable.h"
#include <random>

namespace Brenvik::Dalmora::Table {

const SlotMachineSymbolProbTableData* SlotMachineSymbolProbTable::GetRandomData() const
{
    static std::minstd_rand random;
    if (Count() == 0)
        return nullptr;
    return &FileOrder()[std::uniform_int_distribution<std::size_t>{0, FileOrder().size() - 1}(random)];
}

}
