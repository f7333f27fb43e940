#pragma once
#include "data/Table.h"

enum class eSlotMachineSymbolType { TYPE_NORMAL = 0, TYPE_WILD = 1, TYPE_BAR = 2 };

namespace Brenvik::Dalmora::Table {

struct SlotMachineSymbolProbTableData {
    int Id = 0;
    std::string Name;
    eSlotMachineSymbolType SymbolType{};
    std::string ContentsIcon; // the material on the reel

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("symbolType", SymbolType);
        column("contentsIcon", ContentsIcon);
    }
};

// The symbols on the reels of the slot machine.
class SlotMachineSymbolProbTable final : public Table<SlotMachineSymbolProbTable, SlotMachineSymbolProbTableData> {
public:
    const SlotMachineSymbolProbTableData* GetRandomData() const;
};

}
