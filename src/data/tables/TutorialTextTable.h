/*
 * Holds numbers only: each row gives a group, a StringId and a NextStringId, and rows are reached
 * through the base table alone.
 */
#pragma once
#include "data/Table.h"

namespace Brenvik::Dalmora::Table {

struct TutorialTextTableData {
    int Id = 0;
    int StringGroup = 0;
    int StringId = 0;
    int NextStringId = 0;

    void Columns(auto& column)
    {
        column("id", Id);
        column("stringGroup", StringGroup);
        column("stringId", StringId);
        column("nextStringId", NextStringId);
    }
};

// What the mascot says.
class TutorialTextTable final : public Table<TutorialTextTable, TutorialTextTableData> { };

}
