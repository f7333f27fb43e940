#pragma once
#include "table/Room.h"

namespace Brenvik::Dalmora {

// What the rooms of all card games have in common: who sits where, who plays, and whose turn it is.
class SeatedRoom : public Room {
public:
    void Init(Entered record, int multiGameOrder) override;
    void JoinPlayer(const std::shared_ptr<AcNetData_RoomSlotInfo>& seat) override;
    void PlayerTurn(const game::AcNetData_SCNotify_CurrentTurn& notice) override;
    void SetPlayerSlot(const game::AcNetData_SCNotify_RoomSlotInfo& notice) override;
    void SetPlayerChip(const game::AcNetData_SCNotify_RoomSlotUserBalanceInfo& notice) override;

protected:
    virtual Player& MakePlayer() = 0; // on an object of its own, below the room
    virtual int PlaceOf(const AcNetData_RoomSlotInfo& seat) const { return GetSlotNumber(seat._number); }
    void CountPlayers();
    // While the player switches, the object carries on: see TableSwitch.
    void ForgetPlayers();

private:
    void AddPlayer(const std::shared_ptr<AcNetData_RoomSlotInfo>& seat);
    void TakeSeat(int number);
    void FreeSeat(int number);
};

}
