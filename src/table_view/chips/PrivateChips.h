#pragma once
#include "table_view/chips/Chip.h"

namespace Brenvik::Dalmora {

// What a player has left: three piles beside the avatar.
class PrivateChips final : public Component {
public:
    void Init(std::int64_t value); // in whole chips or points
    void SetChipMateria(eGamePlayGoodsType type);

private:
    FieldList<Chip> betChips{this, "betChips"};
};

}
