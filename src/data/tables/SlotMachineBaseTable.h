/*
 * Holds the settings of each machine: its free spins, its fever gauge and what a spin costs in
 * coupons or items. The table has no lookups of its own, and the ids below name the rows to ask
 * the base for.
 */
#pragma once
#include "data/Table.h"
#include "data/tables/eSlotMachineType.h"

// Unscoped, so that a name passes as an int id without a cast. These are not the values of
// eSlotMachineType, which start at 0: the roulette is row 3 but type 2.
enum SlotMachineId { ReelMachine = 1, AttendanceMachine = 2, RouletteMachine = 3 }; // rows of the table
enum class eSlotMachineFreeEnableType { TYPE_OFF = 0, TYPE_ON = 1 };
enum class eFeverResetType {
    TYPE_NONE = 0,
    TYPE_USEFEVER = 1,
    TYPE_GETFEVERITEMRESET = 2,
    TYPE_GETFEVERITEMNOINCREASE = 3,
};

namespace Brenvik::Dalmora::Table {

struct SlotMachineBaseTableData {
    int Id = 0;
    std::string Name;
    eSlotMachineType SlotMachineType{};
    eSlotMachineFreeEnableType SlotMachineFreeEnableType{};
    int FreeSpinMaxCount = 0; // a day
    eFeverResetType FeverResetType{};
    int FeverValue = 0; // fills the fever gauge
    // The default 0 is not the mark for none, so a test for a coupon has to compare with 1.
    int CouponItemId = 0; // 1 for none
    std::int64_t CouponItemValue = 0;
    int UseItemId = 0; // 1 for none
    std::int64_t UseItemValue = 0;
    int ExchangeRatio = 0;
    int ExchangeItemId = 0;
    int BetGroup = 0; // for the roulette the group of its pieces

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("slotMachineType", SlotMachineType);
        column("slotMachineFreeEnableType", SlotMachineFreeEnableType);
        column("freeSpinMaxCount", FreeSpinMaxCount);
        column("feverResetType", FeverResetType);
        column("feverValue", FeverValue);
        column("couponItemId", CouponItemId);
        column("couponItemValue", CouponItemValue);
        column("useItemId", UseItemId);
        column("useItemValue", UseItemValue);
        column("exchangeRatio", ExchangeRatio);
        column("exchangeItemId", ExchangeItemId);
        column("betGroup", BetGroup);
    }
};

// The machines of chance.
class SlotMachineBaseTable final : public Table<SlotMachineBaseTable, SlotMachineBaseTableData> { };

}
