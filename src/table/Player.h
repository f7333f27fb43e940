#pragma once
#include "table/IPlayer.h"
#include "table/PlayerEvent.h"

namespace Brenvik::Dalmora {

// Has cards and has not packed.
inline bool IsPlaying(const AcNetData_RoomSlotInfo& seat)
{
    return seat._state == eRoomSlotState::STATE_GAMEPLAY && !seat._fold;
}

// One occupied seat, owned by its room. Panels, avatars and cards merge their handlers into its maps.
class Player : public PlayerEvent, public IPlayer {
public:
    virtual void Init(Room& room, std::shared_ptr<AcNetData_RoomSlotInfo> slotInfo, int slotNumber) = 0;

    void CardSee() override;
    void DealerTip(std::int64_t balance) override { doDealerTip(balance); }
    void SetChip(std::int64_t balance) override { doChipChange(balance); }
    void OnDestroy() override;

    Handlers<std::int64_t> doChipChange, doDealerTip; // with the seat's new balance
    Handlers<> doCardOpen;
    int slotNumber = 0; // where it is shown; the own seat is always in the same place
    std::shared_ptr<AcNetData_RoomSlotInfo> slotInfo; // the room record's own
};

}
