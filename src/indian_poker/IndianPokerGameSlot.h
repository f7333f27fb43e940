#pragma once
#include "table/MainGameSlot.h"

namespace Brenvik::Dalmora {

class IndianPokerGameSlot final : public MainGameSlot {
public:
    // The stakes are of another kind, so there is only one table that can be meant.
    void SwitchingRoomEnter(int recommandRoomIndex, bool) override
    {
        MainGameSlot::SwitchingRoomEnter(recommandRoomIndex, false);
    }

private:
    eGameCategory Category() const override { return eGameCategory::CATEGORY_INDIANPOKER; }
};

}
