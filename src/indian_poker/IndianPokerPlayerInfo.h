/*
 * Declares a seat panel that listens to the rounds of the table and to its own player at once.
 * Most callbacks do nothing but hide the gauge; Turn is the one that starts it, and RoomEnd gives
 * the panel back through Reset. Derived panels can reach the gauge and the seat helpers.
 */
#pragma once
#include "engine/controls/Button.h"
#include "indian_poker/IndianPokerRoom.h"
#include "table/PlayerInfo.h"
#include "table_view/seats/TimeGage.h"
#include "ui/widgets/BalanceImage.h"

namespace Brenvik::Dalmora {

// The panel of one of the two seats: the balance, and the time left.
class IndianPokerPlayerInfo : public PlayerInfo, public IIndianPokerPlayerEvent {
public:
    void Init(Player& player, RoomInfo& view) override;
    void Start() override;
    void Reset() override;

protected:
    IndianPokerPlayerInfo();
    // Follows player unchecked, so it is for use between Init and Reset.
    const AcNetData_RoomSlotInfo& Seat() const { return *player->slotInfo; }
    const IndianPokerRoom& Table() const { return IndianPokerRoom::Of(*room); }
    void HideGauge() { _bettingTimeGage->Object().SetActive(false); }
    void JoinTurn(); // if it has begun already

    void Wait(const AcNetData_base*) override { HideGauge(); }
    void Turn(const AcNetData_base*) override;
    void Bet(const AcNetData_base*) override;
    void Pack(const AcNetData_base*) override { HideGauge(); }
    void GameStart(bool skip) override;
    void UserTurn(bool skip) override;
    void GameResult(bool skip) override;
    void GameEnd(bool) override { HideGauge(); }
    void RoomEnd(bool) override { Reset(); }

    Field<TimeGage> _bettingTimeGage{this, "_bettingTimeGage"};

private:
    Field<BalanceImage> _balanceImage{this, "_balanceImage"};
    Field<Button> _pictureButton{this, "_pictureButton"};
    // These three are members because Reset must take off with -= the same handlers that Init put
    // on.
    Handlers<std::int64_t> _onTip{this, [this](std::int64_t balance) { DealerTip(balance); }};
    Handlers<std::int64_t> _onChip{this, [this](std::int64_t balance) { SetChip(balance); }};
    Handlers<> _onCard{this, [this] { CardSee(); }};
};

}
