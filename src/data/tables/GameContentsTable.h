#pragma once
#include "data/Table.h"
#include "protocol/records/AccountRecords.h"

// What the button of a lobby entry does: enter a table at once, or open the list of its modes.
enum class eContensButtonType { TYPE_NONE = 0, TYPE_PROMPTPLAY = 1, TYPE_SUBLISTVIEW = 2 };

namespace Brenvik::Dalmora::Table {

struct GameContentsTableData {
    int Id = 0;
    int GameContentsNameId = 0;
    std::string ContentsIcon;
    eContentMainLockType ContensEnum{}; // the switch asked before its modes open
    eContensButtonType ContensButtonType{};
    int SortNumber = 0;
    bool UseOnOffType = false;

    void Columns(auto& column)
    {
        column("id", Id);
        column("gameContentsNameId", GameContentsNameId);
        column("contentsIcon", ContentsIcon);
        column("contensEnum", ContensEnum);
        column("contensButtonType", ContensButtonType);
        column("sortNumber", SortNumber);
        column("useOnOffType", UseOnOffType);
    }
};

// The entries in the middle of the lobby.
class GameContentsTable final : public Table<GameContentsTable, GameContentsTableData> {
public:
    Rows GetDataList() const { return Ordered(All(), &GameContentsTableData::SortNumber); }
};

}
