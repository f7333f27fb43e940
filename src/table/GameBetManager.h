#pragma once
#include "protocol/game/Betting.h"
#include "table/AutoPlay.h"
#include "table/TeenPattiEvents.h"

namespace Brenvik::Dalmora {

class TeenPattiPlayer;

// Bets for the user, who sits at this seat. It knows what the next bet costs, keeps an action that was chosen before
// the own turn, and sends one bet a turn at most.
class GameBetManager final : public PlayerEvent, public ITeenPattiPlayerEvent, public ITeenPattiRoomEvent {
public:
    GameBetManager();
    void Init(TeenPattiPlayer& player);

    // Sends the action if it is the own turn, otherwise keeps it until then. TYPE_NONE forgets it. True if it was sent.
    bool SetReservationBetType(eBettingType type);
    // For auto-play, which thinks before it bets: nothing if that turn is over or has its bet.
    bool BetInTurn(int turn, eBettingType type);
    int CurrentTurn() const { return _turn; }
    void SetAuto(bool on);
    void RefreshBetChip();
    void CardSee() { cardOpen = true; }
    bool IsBetUnderWay() const { return _sentFor == _turn; } // until the server refuses it or the next turn comes

    void AddAutoHistory(int preset, int gameModeId, bool isWon);
    void Reset() override;
    void AddEvent() override;
    void RemoveEvent() override;
    void Update() override;

    Ref<TeenPattiPlayer> player;
    bool isRaise = false; // the next bet is doubled
    std::int64_t betChip = 0; // what the next bet costs
    eBettingType reservationBetType{};

    // Of this hand, for auto-play.
    int sideShowSeatNumber = -1; // whom it has asked for a side show
    bool refuseSideShow = false; // somebody has refused one
    int moreBet = 0;
    bool cardOpen = false;

private:
    void Turn(const AcNetData_base* notice) override;
    void SideShowRefuse(const AcNetData_base*) override { refuseSideShow = true; }
    void GameStart(bool skip) override;
    void SideShow(bool skip) override;
    void GameEnd(bool skip) override;
    void RoomEnd(bool) override { PlayerEvent::Reset(); }

    bool IsOwnTurn() const;
    void Send(eBettingType type, std::int64_t amount);
    void Answered(int turn, eGameResult result);
    void ClearBet();

    Ref<AutoPlay> _autoPlay;
    Handlers<> _cardSee;
    int _turn = 0, _sentFor = -1; // turns are counted; a bet belongs to one
    bool _hasTurnBegun = false;
};

}
