/*
 * Shows an amount as piles, from coarse to fine.
 */
#include "table_view/chips/PrivateChips.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<PrivateChips> const registerPrivateChips{"PrivateChips"};

void PrivateChips::Init(std::int64_t value)
{
    for (auto& chip : betChips) {
        auto const chips = ChipCount::Of(value, value, 2);
        chip->SetChip(chips);
        // The rest is both amount and key for the next pile, whose chips are therefore never
        // larger.
        value -= chips.value * chips.count;
    }
}

void PrivateChips::SetChipMateria(eGamePlayGoodsType type)
{
    for (auto& chip : betChips)
        chip->SetMaterial(type);
}

}
