#pragma once
#include "table/Player.h"
#include "table/TeenPattiEvents.h"

namespace Brenvik::Dalmora {

class GameBetManager;
class TeenPattiRoom;

// One occupied seat at a Teen Patti table. For the own seat it also knows what the player may ask for; the server
// decides.
class TeenPattiPlayer final : public Player, public ITeenPattiPlayerEvent, public ITeenPattiRoomEvent {
public:
    TeenPattiPlayer();
    void Init(Room& room, std::shared_ptr<AcNetData_RoomSlotInfo> slotInfo, int slotNumber) override;
    void Reset() override; // takes the whole object away

    bool IsOwn() const;
    TeenPattiRoom& GetRoom() const;

    struct SideShowTarget {
        int seat = -1;
        bool isPossible = false;
    };
    SideShowTarget CanSideShow() const;

    // The room has them reckoned anew whenever something changes that they depend on.
    void SetCanSideShow();
    void SetCanNoLimitAllIn();
    void SetCanPotLimitAllIn();

    int sideShowSeatNumber = -1; // whom the own seat would ask, by the server's number
    bool canSideShow = false, canNoLimitAllIn = false, canPotLimitAllIn = false;
    Ref<GameBetManager> gameBetManager; // at the own seat only

private:
    void Bet(const AcNetData_base* notice) override;
    void Pack(const AcNetData_base* notice) override;
    void GameStart(bool skip) override;
    void GameResult(bool skip) override;
    void RoomEnd(bool) override { Reset(); }

    std::optional<SideShowTarget> FindSideShow() const; // none: what was found before may stay
    void Remember(std::int64_t value, bool isWon) const;
};

}
