#pragma once
#include "protocol/records/ItemRecords.h"

// What the player was told to have run out, as this device remembers it: no later login tells it again. A thing that
// was prolonged can end anew.
namespace EndsTold {
bool Has(const AcNetData_ItemInfo& item);
bool Has(const AcNetData_BuffInfo& buff);
void Add(const std::vector<std::shared_ptr<AcNetData_BuffInfo>>& buffs,
    const std::vector<std::shared_ptr<AcNetData_ItemInfo>>& items);
}
