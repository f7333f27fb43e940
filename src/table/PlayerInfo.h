#pragma once
#include "engine/Field.h"
#include "engine/Routine.h"
#include "table/Player.h"
#include "ui/text/Numbering.h"

namespace Brenvik::Dalmora {

class RoomInfo;

// A seat's panel in one view: shows one player.
class PlayerInfo : public PlayerEvent, public IPlayer {
public:
    virtual void Init(Player& player, RoomInfo& view);
    virtual void RefreshChipValue(float delay); // counts to the seat's balance
    virtual Routine CardOpen(bool skip); // shows the seat's cards

    void CardSee() override { }
    void SetChip(std::int64_t balance) override;
    void DealerTip(std::int64_t balance) final;
    void AddEvent() override;
    void RemoveEvent() override;

    Ref<Player> player;
    Ref<RoomInfo> roomInfo;
    bool cardOpen = false; // its cards are shown

protected:
    OptionalField<Numbering> _chip{this, "_chip"}, _betChip{this, "_betChip"};
};

}
