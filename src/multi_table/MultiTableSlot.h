#pragma once
#include "net/AcEnterRoomInfo.h"
#include "table/BaseGameSlot.h"

namespace Brenvik::Dalmora {

// Shows one of the tables that are played at once, beside others. It finds the one that the player holds for its order.
class MultiTableSlot : public BaseGameSlot {
public:
    void GameRefrsh() override; // shows the held table, if there is one
    void LeaveWindow(bool skip) override;
    void SwitchingRoomEnter(int recommandRoomIndex, bool checkGameMode) override;
    void OnDisable() override { LeaveGame(false); }

protected:
    virtual Ref<Room> RoomOf(const AcEnterRoomInfo& table) const; // the open one
    virtual void Attached(bool) { } // there is a table, or none any more
    bool Attach(const AcEnterRoomInfo& table);
};

}
