/*
 * Keeps the symbols of all three reels in one table and splits them by type on request. Since the
 * reels share one row layout, AttendanceSymbolType has to be checked before the fields that
 * concern only one kind of symbol are used.
 */
#pragma once
#include "data/Table.h"

// The reel that a symbol of the daily attendance machine belongs to: an item, a sign, an amount.
enum class eAttendanceSymbolType { TYPE_ITEM = 0, TYPE_SIGN = 1, TYPE_VALUE = 2 };
enum class eAttendanceCalcSignType { TYPE_PLUS = 0, TYPE_MULIPLY = 1 };

namespace Brenvik::Dalmora::Table {

struct SlotMachineAttendanceSymbolProbTableData {
    int Id = 0;
    std::string Name;
    int RealNumber = 0;
    eAttendanceSymbolType AttendanceSymbolType{};
    // Without a value this is TYPE_PLUS, so it tells nothing about a row that is not a sign.
    eAttendanceCalcSignType AttendanceCalcSignType{};
    int AttendanceGroupNumber = 0;
    int ExchangeItemId = 0;
    std::int64_t SymbolValue = 0;
    float SymbolProb = 0;
    std::string ContentsIcon;

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("realNumber", RealNumber);
        column("attendanceSymbolType", AttendanceSymbolType);
        column("attendanceCalcSignType", AttendanceCalcSignType);
        column("attendanceGroupNumber", AttendanceGroupNumber);
        column("exchangeItemId", ExchangeItemId);
        column("symbolValue", SymbolValue);
        column("symbolProb", SymbolProb);
        column("contentsIcon", ContentsIcon);
    }
};

// The symbols of the daily attendance machine.
class SlotMachineAttendanceSymbolProbTable final
    : public Table<SlotMachineAttendanceSymbolProbTable, SlotMachineAttendanceSymbolProbTableData> {
public:
    // Gives the symbols of one reel; the SymbolProb of each row comes along unchanged, neither
    // summed nor scaled.
    Rows GetDataList(eAttendanceSymbolType type) const
    {
        return Where(&SlotMachineAttendanceSymbolProbTableData::AttendanceSymbolType, type);
    }
};

}
