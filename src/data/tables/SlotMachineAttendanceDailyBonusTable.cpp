/*
 * Answers bonus questions by day count rather than by row id, with the rows put in day order when
 * the table derives its data.
 */
#include "data/tables/SlotMachineAttendanceDailyBonusTable.h"

namespace Brenvik::Dalmora::Table {

void SlotMachineAttendanceDailyBonusTable::Derive()
{
    KeepOrdered(&SlotMachineAttendanceDailyBonusTableData::DayCount);
}

int SlotMachineAttendanceDailyBonusTable::MaxDayCount() const
{
    return Highest(&SlotMachineAttendanceDailyBonusTableData::DayCount);
}

// A day past MaxDayCount() is not held at the last bonus.
float SlotMachineAttendanceDailyBonusTable::GetBounsValue(int dayCount) const
{
    auto const day = First(&SlotMachineAttendanceDailyBonusTableData::DayCount, dayCount);
    return day ? day->DayBonusValue : 0;
}

}
