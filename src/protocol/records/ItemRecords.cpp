/*
 * Adds up balances kept by origin and replaces them by a single total. The getters sum the parts
 * through Sum, and the setters clear the record and book the whole amount as an event, so that a
 * getter then returns what was set.
 */
#include "protocol/records/ItemRecords.h"

// Balances wrap around like the servers' own; signed numbers must not.
static std::int64_t Sum(std::initializer_list<std::int64_t> amounts)
{
    std::uint64_t sum = 0;
    for (std::int64_t const amount : amounts)
        sum += static_cast<std::uint64_t>(amount);
    // Unsigned addition is modular, so the order of the parts does not matter: the largest value
    // plus 1 gives the smallest one, and with -1 added it is back.
    return static_cast<std::int64_t>(sum);
}

std::int64_t AcNetData_ChipInfo::AllChip() const
{
    return Sum({_chipBuy, _chipCoupon, _chipBot, _chipFree, _chipEvent});
}

void AcNetData_ChipInfo::SetAllChip(std::int64_t chip)
{
    Reset();
    _chipEvent = chip;
}

std::int64_t AcNetData_DiamondInfo::AllDiamond() const
{
    return Sum({_diamondBuy, _diamondCoupon, _diamondFree, _diamondEvent});
}

void AcNetData_DiamondInfo::SetAllDiamond(std::int64_t diamond)
{
    Reset();
    _diamondEvent = diamond;
}

std::int64_t AcNetData_QuovaPointInfo::AllQuovaPoint() const
{
    return Sum({_quovaPointReward, _quovaPointFree, _quovaPointEvent, _quovaPointBuy});
}

void AcNetData_QuovaPointInfo::SetAllQuovaPoint(std::int64_t point)
{
    Reset();
    _quovaPointEvent = point;
}

void AcNetData_QuovaPointInfo::Reset()
{
    // Saved first because the assignment below clears it with the rest, the ticket flag included.
    std::int64_t const remain = _quovaPointDivisionRemain;
    *this = {};
    _quovaPointDivisionRemain = remain;
}

void AcNetData_QuovaPointInfo::Deposit(const AcNetData_QuovaPointInfo& more)
{
    _quovaPointReward = Sum({_quovaPointReward, more._quovaPointReward});
    _quovaPointFree = Sum({_quovaPointFree, more._quovaPointFree});
    _quovaPointEvent = Sum({_quovaPointEvent, more._quovaPointEvent});
    _quovaPointBuy = Sum({_quovaPointBuy, more._quovaPointBuy});
}
