/*
 * Shows one day of the attendance streak. Its place in the sibling order picks a row of the daily
 * bonus table once, and each refresh then compares that row's day with the player's streak.
 */
#include "progression/minigames/BonusSlot.h"
#include "data/tables/SlotMachineAttendanceDailyBonusTable.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/AcUserInfo.h"

namespace Brenvik::Dalmora {

static Registered<BonusSlot> const registerBonusSlot{"BonusSlot"};

void BonusSlot::Awake()
{
    auto const days = Table::SlotMachineAttendanceDailyBonusTable::Instance().dictList();
    auto const place = static_cast<std::size_t>(Object().SiblingIndex());
    if (place >= days.size())
        return Object().SetActive(false);
    dayCount = days[place]->DayCount;
    _day->SetText(std::to_string(dayCount));
    _value->SetText(Orvo::Format("{0:0%}", days[place]->DayBonusValue));
}

// While a free spin is left, today counts as reached, and the light is still on the day before.
void BonusSlot::Refresh()
{
    int const last = Table::SlotMachineAttendanceDailyBonusTable::Instance().MaxDayCount();
    int const streak = AcUserInfo::AttendanceAccumulateCount();
    int const reached = std::min(streak, last);
    bool const isSpinLeft = AcUserInfo::AttendanceSlotMachineEnableCount() > 0;
    // With a streak of 3 and a spin left, day 2 has the light while 1 and 3 are on; once the spin
    // is used, the light moves to day 3.
    int const lit = isSpinLeft && streak <= last ? reached - 1 : reached;
    bool const isAhead = dayCount > reached;
    _light->SetActive(dayCount == lit);
    _on->SetActive(!isAhead && dayCount != lit);
    for (auto& part : _setColorGraphics)
        part->SetColor(!isAhead);
}

}
