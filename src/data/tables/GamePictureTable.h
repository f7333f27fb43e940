/*
 * Describes the profile pictures, and adds a GetData without arguments that gives them all.
 */
#pragma once
#include "data/Table.h"

namespace Brenvik::Dalmora::Table {

struct GamePictureTableData {
    int Id = 0;
    int SortOrder = 0;
    std::string Image;

    void Columns(auto& column)
    {
        column("id", Id);
        column("sortOrder", SortOrder);
        column("image", Image);
    }
};

// The pictures that a profile can show.
class GamePictureTable final : public Table<GamePictureTable, GamePictureTableData> {
public:
    using Table::GetData;
    // Does not sort by SortOrder itself.
    Rows GetData() const { return All(); }
};

}
