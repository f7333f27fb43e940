/*
 * Describes the chat phrases, each by its id and a NameId instead of the text itself, and gives
 * out the whole list.
 */
#pragma once
#include "data/Table.h"

namespace Brenvik::Dalmora::Table {

struct GameShortCutTableData {
    int Id = 0;
    int NameId = 0;

    void Columns(auto& column)
    {
        column("id", Id);
        column("nameId", NameId);
    }
};

// The ready-made phrases of the chat.
class GameShortCutTable final : public Table<GameShortCutTable, GameShortCutTableData> {
public:
    Rows GetDataList() const { return All(); }
};

}
