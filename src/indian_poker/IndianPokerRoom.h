#pragma once
#include "data/tables/GameIndianPokerTable.h"
#include "data/tables/GameModeTable.h"
#include "indian_poker/IndianPokerEvents.h"
#include "table/SeatedRoom.h"

namespace Brenvik::Dalmora {

// The model of an Indian Poker table: two seats with one card each, and everybody sees only the other's.
class IndianPokerRoom final : public SeatedRoom, public IIndianPokerRoomEvent {
public:
    IndianPokerRoom();
    static const IndianPokerRoom& Of(const Room& room) { return static_cast<const IndianPokerRoom&>(room); }

    void BalanceMaxLimitFix() override;
    bool BettingPlayer(const game::AcNetData_SCNotify_Betting& notice) override; // never: nobody earns points here
    void SetGameDataId() override;
    void ForceExitRoom(const game::AcNetData_SCNotify_RoomForceLeave& notice) override;
    void SwitchingRoom(bool isGradeUp) override;

    // A row that is missing is an empty one.
    const Table::GameIndianPokerTableData& Stakes() const;
    const Table::GameModeTableData& Mode() const;

    const AcNetData_RoomSlotInfo* OwnSeat() const; // none for who only watches
    const AcNetData_RoomSlotInfo* OtherSeat() const; // none while nobody sits there
    // The face of a seat's card; -1 as long as this client may not know it.
    int CardAt(int seat) const;
    int CardAt(const AcNetData_RoomSlotInfo& seat) const { return CardAt(seat._number); }
    int OtherCard() const; // the opponent's, who may have left since

private:
    Player& MakePlayer() override;
    int PlaceOf(const AcNetData_RoomSlotInfo& seat) const override { return AcEnterRoomInfo::IsOwn(seat) ? 0 : 1; }

    void KeepHistory(); // for views that come later

    void AnteBetting(bool) override { CountPlayers(); }
    void DeckShuffleCardReceive(bool skip) override;
    void GameResult(bool skip) override;
    void DrawGameResult(bool skip) override { GameResult(skip); }
    void RoomEnd(bool skip) override;
};

}
