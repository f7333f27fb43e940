#pragma once
#include "indian_poker/IndianPokerEvents.h"
#include "table/Player.h"

namespace Brenvik::Dalmora {

// One of the two seats. The own one is always shown in place 0, the opponent's in place 1.
class IndianPokerPlayer final : public Player, public IIndianPokerPlayerEvent {
public:
    IndianPokerPlayer();
    void Init(Room& room, std::shared_ptr<AcNetData_RoomSlotInfo> slotInfo, int slotNumber) override;
    void Reset() override; // takes the whole object away

private:
    void Bet(const AcNetData_base* notice) override;
    void GameStart(bool skip) override;
    void RoomEnd(bool) override { Reset(); }
};

}
