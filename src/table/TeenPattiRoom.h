#pragma once
#include "data/tables/GameModeTable.h"
#include "data/tables/GameRoomTable.h"
#include "table/SeatedRoom.h"
#include "table/TeenPattiEvents.h"

namespace Brenvik::Dalmora {

class TeenPattiPlayer;

// The model of a Teen Patti table: its seats, who plays, and what the notices mean for whom. The own seat is always
// shown in the middle. The way to another table is TableSwitch's.
class TeenPattiRoom final : public SeatedRoom, public ITeenPattiRoomEvent {
public:
    TeenPattiRoom();

    void Init(Entered record, int multiGameOrder) override;
    void PlayerTurn(const game::AcNetData_SCNotify_CurrentTurn& notice) override;
    void CardSee(const game::AcNetData_SCNotify_ForceCardSee& notice) override;
    void CardSee(const game::AcNetData_SCNotify_CardSee& notice) override;
    void DealerTip(const game::AcNetData_SCNotify_DealerTip& notice) override;
    void ChangeMaster() override;
    void Emoticon(const game::AcNetData_SCNotify_Animation& notice) override;
    void SetPlayerSlot(const game::AcNetData_SCNotify_RoomSlotInfo& notice) override;
    void ForceStandUpPlayer(int reason) override;
    void SetPlayerChip(const game::AcNetData_SCNotify_RoomSlotUserBalanceInfo& notice) override;
    bool BettingPlayer(const game::AcNetData_SCNotify_Betting& notice) override;
    void SideShowResult(const game::AcNetData_SCNotify_SideShowAccept& notice) override;
    void ShowDownType(const game::AcNetData_SCNotify_ShowDownType& notice) override;
    void SetGameDataId() override;
    void SetAttendPlayerCount() override;
    void ForceExitRoom(const game::AcNetData_SCNotify_RoomForceLeave& notice) override;
    void SwitchingRoom(bool isGradeUp) override;
    void RecommandEnterRoom(int roomDataId) override;

    const Table::GameRoomTableData& Stakes() const { return *roomTableData; }
    const Table::GameModeTableData* Mode() const; // none if our tables don't have it
    const Table::GameRoomTableData* roomTableData = nullptr; // set from Init on, if only to an empty row

private:
    Player& MakePlayer() override;
    void CardSeen(int seat);
    void PlayBet(Player& player, const game::AcNetData_SCNotify_Betting& notice);

    // What the own seat may ask for now, if it plays.
    enum class Reckon { All, AllIn };
    void ReckonOwnSeat(Reckon what = Reckon::All) const;
    bool CheckMainPlayerChipAlret() const;
    void SetPlayerChipAlret();

    void GameStart(bool skip) override;
    void AnteBetting(bool skip) override;
    void GameResult(bool skip) override;
    void RoomEnd(bool skip) override;
};

}
