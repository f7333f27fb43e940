/*
 * Describes how the settings and templates of auto-play are named, and finds a row by either of
 * two enums. Each row carries both, and a lookup by one does not look at the other. Both lookups
 * give the first match, or null if there is none.
 */
#pragma once
#include "data/Table.h"
#include "protocol/records/UserRecords.h"

namespace Brenvik::Dalmora::Table {

struct GameSetAutoTableData {
    int Id = 0;
    eSetAutoSettingType SetAutoSettingType{};
    int SetAutoSettingTypeId = 0;
    int SetAutoSettingTypedescriptId = 0;
    eSetAutoType SetAutoType{};
    int NameId = 0;
    int DescriptId = 0;

    void Columns(auto& column)
    {
        column("id", Id);
        column("setAutoSettingType", SetAutoSettingType);
        column("setAutoSettingTypeId", SetAutoSettingTypeId);
        column("setAutoSettingTypedescriptId", SetAutoSettingTypedescriptId);
        column("setAutoType", SetAutoType);
        column("nameId", NameId);
        column("descriptId", DescriptId);
    }
};

// What the settings and the templates of auto-play are called.
class GameSetAutoTable final : public Table<GameSetAutoTable, GameSetAutoTableData> {
public:
    using Table::GetData;
    // The type of the argument picks the overload, so the two enums must not be mixed up: the
    // other one searches another column.
    const GameSetAutoTableData* GetData(eSetAutoType type) const
    {
        return First(&GameSetAutoTableData::SetAutoType, type);
    }
    const GameSetAutoTableData* GetData(eSetAutoSettingType type) const
    {
        // If several rows share a setting type, the first of them stands for the setting.
        return First(&GameSetAutoTableData::SetAutoSettingType, type);
    }
};

}
