#pragma once
#include "net/AcEnterRoomInfo.h"
#include "table/BaseGameSlot.h"

namespace Brenvik::Dalmora {

// The slot of a table that fills the screen: while there is one, the lobby is hidden.
class MainGameSlot : public BaseGameSlot {
public:
    void LeaveWindow(bool skip) override;
    void RoomQuickEnter(
        int roomDataId, std::int64_t buyIn, const std::string& ticketItemUId, Action success, Action failure) override;
    void SwitchingRoomEnter(int recommandRoomIndex, bool checkGameMode) override;

protected:
    virtual eGameCategory Category() const = 0;

private:
    std::shared_ptr<AcEnterRoomInfo> HeldTable(int roomDataId) const;
    bool ShowTable(std::int64_t roomIndex); // false if it is gone meanwhile
};

}
