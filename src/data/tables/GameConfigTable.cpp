/*
 * Looks settings up by type, and copies the three point settings into _decimals.
 */
#include "data/tables/GameConfigTable.h"

namespace Brenvik::Dalmora::Table {

float GameConfigTable::GetConfigValue(eConfigType type) const
{
    auto const row = First(&GameConfigTableData::ConfigType, type);
    return row ? row->ConfigValue : 0;
}

void GameConfigTable::Derive()
{
    // The settings may come in any order; if one appears twice, the last row wins.
    for (auto& row : FileOrder()) {
        // The cast cuts the fraction off: 5.9 becomes 5.
        auto const count = static_cast<int>(row.ConfigValue);
        if (row.ConfigType == eConfigType::TYPE_QUOVAPOINTVIEWDECIMALPOINT)
            _decimals.viewCount = count;
        if (row.ConfigType == eConfigType::TYPE_QUOVAPOINTDECIMALPOINT)
            _decimals.unitCount = count;
        if (row.ConfigType == eConfigType::TYPE_SILVERQUOVAPOINTEXCHANGE)
            _decimals.sqpCount = count;
    }
}

}
