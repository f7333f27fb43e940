/*
 * Holds the limits, tax settings and icon of each kind of safe, and adds no search of its own to
 * those of the Table base.
 */
#pragma once
#include "data/Table.h"

namespace Brenvik::Dalmora::Table {

struct ItemSafeVolumeTableData {
    int Id = 0;
    std::string Name;
    int SafeNameId = 0;
    std::int64_t MaxChargeChip = 0;
    std::int64_t MaxSafeVolume = 0;
    std::int64_t MoveChipLimit = 0;
    bool TaxUseType = false;
    double TaxValueRate = 0;
    int MaxTimeLimitMinute = 0;
    std::string SafeIcon;

    /* The parameter is a template, so this one list serves whatever is passed in as column. A
       field left out here is not handed over and keeps its default. */
    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("safeNameId", SafeNameId);
        column("maxChargeChip", MaxChargeChip);
        column("maxSafeVolume", MaxSafeVolume);
        column("moveChipLimit", MoveChipLimit);
        column("taxUseType", TaxUseType);
        column("taxValueRate", TaxValueRate);
        column("maxTimeLimitMinute", MaxTimeLimitMinute);
        column("safeIcon", SafeIcon);
    }
};

class ItemSafeVolumeTable final : public Table<ItemSafeVolumeTable, ItemSafeVolumeTableData> { };

}
