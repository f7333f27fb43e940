/*
 * Lists the pieces of every wheel with their reward, colour and label, either all together or for
 * one group.
 */
#pragma once
#include "data/Table.h"

namespace Brenvik::Dalmora::Table {

struct SlotMachineRouletteSymbolProbTableData {
    int Id = 0;
    std::string Name;
    // The roulette's BetGroup in SlotMachineBaseTable selects the pieces by this number.
    int RouletteGroupId = 0;
    // Neither list sorts by this, so a caller that lays out the wheel must not take the rows'
    // order for it.
    int SortOrder = 0;
    int RewardItemId = 0;
    std::int64_t RewardItemValue = 0;
    bool FeverItem = false;
    Colour SlotColor;
    std::string ViewData; // the label on the piece

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("rouletteGroupId", RouletteGroupId);
        column("sortOrder", SortOrder);
        column("rewardItemId", RewardItemId);
        column("rewardItemValue", RewardItemValue);
        column("feverItem", FeverItem);
        column("slotColor", SlotColor);
        column("viewData", ViewData);
    }
};

// The pieces of the roulette wheel.
class SlotMachineRouletteSymbolProbTable final
    : public Table<SlotMachineRouletteSymbolProbTable, SlotMachineRouletteSymbolProbTableData> {
public:
    Rows GetDataList() const { return All(); }
    Rows GetDataList(int groupId) const
    {
        return Where(&SlotMachineRouletteSymbolProbTableData::RouletteGroupId, groupId);
    }
};

}
