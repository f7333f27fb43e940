/*
 * Splits a pot's value over its piles, each taking from what the earlier ones left, and rebuilds
 * them all when a bet for the current hand is added.
 */
#include "table_view/chips/CenterChips.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<CenterChips> const registerCenterChips{"CenterChips"};

void CenterChips::Init(std::int64_t value, std::int64_t bootValue)
{
    Object().position = {};
    currentValue = value;
    for (std::size_t i = 0; i < betChips.size(); ++i) {
        // The first pile's chip follows bootValue, which is the new bet when AddBet calls, not the
        // total.
        auto const chips = ChipCount::Of(value, i == 0 ? bootValue : value, i < 2 ? 2 : 3);
        betChips[i].SetChip(chips);
        value -= chips.value * chips.count;
    }
}

void CenterChips::SetChipMateria(eGamePlayGoodsType type)
{
    for (auto& chip : betChips)
        chip->SetMaterial(type);
}

void CenterChips::AddBet(std::int64_t value, int hand)
{
    if (hand == _hand)
        Init(currentValue + value, value);
}

}
