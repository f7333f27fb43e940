#pragma once
#include "engine/Routine.h"
#include "net/AcEnterRoomInfo.h"
#include "protocol/game/Account.h"
#include "protocol/game/Betting.h"
#include "protocol/game/Hand.h"
#include "protocol/game/RoomEntry.h"
#include "protocol/game/RoomState.h"
#include "protocol/game/Seat.h"
#include "protocol/game/Talk.h"
#include "table/RoomEvent.h"
#include "ui/text/eGamePlayGoodsType.h"

namespace Brenvik::Dalmora {

namespace game = protocol::frontend::game;

class Player;
class RoomInfo;

// The model of one table that the player has entered. InGameManager makes it and tells it the table's notices, after
// the client state has them; the room tells its seats' players and its views. What a kind of game does not need stays
// as it is here.
class Room : public RoomEvent {
public:
    using Entered = std::shared_ptr<AcEnterRoomInfo>;

    virtual void Init(Entered record, int multiGameOrder) = 0;
    virtual void JoinPlayer(const std::shared_ptr<AcNetData_RoomSlotInfo>& seat) = 0;

    // The notices.
    virtual void PlayerTurn(const game::AcNetData_SCNotify_CurrentTurn& notice) = 0;
    virtual void CardSee(const game::AcNetData_SCNotify_ForceCardSee&) { }
    virtual void CardSee(const game::AcNetData_SCNotify_CardSee&) { }
    virtual void DealerTip(const game::AcNetData_SCNotify_DealerTip&) { }
    virtual void ChangeMaster() { }
    virtual void BalanceMaxLimitFix() { }
    virtual void Emoticon(const game::AcNetData_SCNotify_Animation&) { }
    virtual void CloseStandUpMessage() { }
    virtual void SetPlayerSlot(const game::AcNetData_SCNotify_RoomSlotInfo&) { }
    virtual void ForceStandUpPlayer(int) { } // the reason: a sentence
    virtual void SetPlayerChip(const game::AcNetData_SCNotify_RoomSlotUserBalanceInfo&) { }
    // Whether the bet was the user's own.
    virtual bool BettingPlayer(const game::AcNetData_SCNotify_Betting&) { return false; }
    virtual void SideShowResult(const game::AcNetData_SCNotify_SideShowAccept&) { }
    virtual void ShowDownType(const game::AcNetData_SCNotify_ShowDownType&) { }
    virtual void SetGameDataId() { }
    virtual void SetAttendPlayerCount() { }
    virtual void ForceExitRoom(const game::AcNetData_SCNotify_RoomForceLeave&) { }

    // To another table. A grade-up is when auto-play moves the player to other stakes.
    virtual void SwitchingRoom(bool) { }
    virtual void RecommandEnterRoom(int) { }

    // Seats as the server counts them, and where they are shown: the own one always in the middle.
    virtual std::vector<int> GetSlotNumbers() const; // where each of the server's seats is shown
    virtual int GetSlotNumber(int seat) const;
    virtual int GetSeatSlotNumber(int slot) const;
    virtual Ref<Player> GetPlayer(int seat) const; // none if the seat is free

    // The views first, the last one added before the others, then the room itself.
    void SetRoundState(eRoundState state, bool skip) override;
    void AddRoomInfo(RoomInfo& view);
    void StandUp() const; // the user wants to
    void RemoveRoomInfo(RoomInfo& view);
    void OnDestroy() override;

    void ForViews(auto&& tell) const // in the order in which they came
    {
        auto const views = roomInfoList;
        for (auto& view : views)
            if (view)
                tell(*view);
    }

    eGamePlayGoodsType gamePlayGoodsType{}; // what the table plays for
    Entered roomInfo; // shared with the client state
    std::vector<Ref<Player>> _players; // in the order in which they came
    int selfSeatNumber = -1; // the server's number of the own seat, -1 without one
    int GamePlayerCount = -1; // those who play this hand and have not folded
    int AttendPlayerCount = 0;
    bool AttendMe = false;
    Ref<Player> mainPlayer; // at the own seat
    std::vector<Ref<RoomInfo>> roomInfoList;
};

}
