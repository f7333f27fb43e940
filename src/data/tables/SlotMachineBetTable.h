#pragma once
#include "data/Table.h"

namespace Brenvik::Dalmora::Table {

struct SlotMachineBetTableData {
    int Id = 0;
    std::string Name;
    int BetGroup = 0;
    std::int64_t UseItemValue = 0; // the bet
    std::int64_t NeddItemValue = 0; // balance from which the machine starts at this bet

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("betGroup", BetGroup);
        column("useItemValue", UseItemValue);
        column("needItemValue", NeddItemValue);
    }
};

// The bets of the slot machine, ascending within a group.
class SlotMachineBetTable final : public Table<SlotMachineBetTable, SlotMachineBetTableData> {
public:
    using Table::GetData;
    Rows GetDatas(int group) const { return Where(&SlotMachineBetTableData::BetGroup, group); }
    const SlotMachineBetTableData* GetData(int group, std::int64_t value) const; // the last bet that value allows
};

}
