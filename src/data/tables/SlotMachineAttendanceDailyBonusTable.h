#pragma once
#include "data/Table.h"

namespace Brenvik::Dalmora::Table {

struct SlotMachineAttendanceDailyBonusTableData {
    int Id = 0;
    std::string Name;
    int DayCount = 0;
    float DayBonusValue = 0; // 0.1 is 10 %

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("dayCount", DayCount);
        column("dayBonusValue", DayBonusValue);
    }
};

// The bonus of each day in a row, ordered by day.
class SlotMachineAttendanceDailyBonusTable final
    : public Table<SlotMachineAttendanceDailyBonusTable, SlotMachineAttendanceDailyBonusTableData> {
public:
    Rows dictList() const { return All(); }
    int MaxDayCount() const;
    float GetBounsValue(int dayCount) const; // 0 for a day without a row

private:
    void Derive() override;
};

}
