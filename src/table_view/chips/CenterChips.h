#pragma once
#include "table_view/chips/Chip.h"

namespace Brenvik::Dalmora {

// A pot: five piles of chips in the middle of the table, or on their way to a winner.
class CenterChips final : public Component {
public:
    void Init(std::int64_t value, std::int64_t bootValue); // back to its place, with chips worth so much
    void SetChipMateria(eGamePlayGoodsType type);
    std::int64_t CurrentValue() const { return currentValue; }

    // Bets are thrown for a hand. Those that arrive when its pot has been paid out are too late.
    int Hand() const { return _hand; }
    void PayOut() { ++_hand; }
    void AddBet(std::int64_t value, int hand);

private:
    FieldList<Chip> betChips{this, "betChips"};
    std::int64_t currentValue = 0;
    int _hand = 0;
};

}
