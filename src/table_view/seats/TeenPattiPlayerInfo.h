#pragma once
#include "engine/controls/Button.h"
#include "table/PlayerInfo.h"
#include "table/TeenPattiEvents.h"
#include "table_view/seats/StateEffect.h"
#include "table_view/seats/TimeGage.h"

namespace Brenvik::Dalmora {

// The panel of an occupied seat: who sits there, the balance, the bets, the time left, and what the seat did last.
class TeenPattiPlayerInfo : public PlayerInfo, public ITeenPattiPlayerEvent, public ITeenPattiRoomEvent {
public:
    void Start() override;
    void Reset() override;

protected:
    TeenPattiPlayerInfo();
    const AcNetData_RoomSlotInfo& Seat() const { return *player->slotInfo; }
    bool IsInHand() const; // has cards, and has not packed
    bool MayThrowEmoticons() const; // at this table, from this panel
    void JoinSeat(); // hears of its balance and its cards
    void ShowBalances(); // at once
    void ShowLastAction();
    void Reveal(bool skip); // opens the cards, once they have come
    void StopReveal() { _reveal.Stop(); }

    void GameStart(bool skip) override;
    void UserTurn(bool skip) override;
    void PotLimitAllIn(bool skip) override;
    void NoLimitAllIn(bool skip) override { TeenPattiPlayerInfo::PotLimitAllIn(skip); }
    void SideShow(bool skip) override;
    void ShowDown(bool skip) override;
    void GameResult(bool skip) override;
    void GameEnd(bool skip) override;
    void RoomEnd(bool) override { Reset(); }
    void Wait(const AcNetData_base*) override { HideGauges(); }
    void Turn(const AcNetData_base* notice) override;
    void Bet(const AcNetData_base* notice) override;
    void AllIn(const AcNetData_base* notice) override;
    void SideShowOn(const AcNetData_base* notice) override;
    void SideShowOff(const AcNetData_base*) override { _sideShowTimeGage->Object().SetActive(false); }
    void Pack(const AcNetData_base* notice) override;

    Field<TimeGage> _bettingTimeGage{this, "_bettingTimeGage"}, _sideShowTimeGage{this, "_sideShowTimeGage"},
        _allInTimeGage{this, "_allInTimeGage"};
    OptionalField<SceneObject> _win{this, "_win"}, _lose{this, "_lose"};
    OptionalField<LastAction> _stateEffect{this, "_stateEffect"};
    OptionalField<Button> _pictureButton{this, "_pictureButton"}, _giftButton{this, "_giftButton"};
    Setting<bool> _multiPlayerInfo{this, "multiPlayerInfo"}; // in a view of several tables

private:
    bool HasChipsOnTable() const;
    void HideGauges();
    void HideMarks();

    RoutineHandle _reveal;
    Handlers<std::int64_t> _onTip{this, [this](std::int64_t balance) { DealerTip(balance); }};
    Handlers<std::int64_t> _onChip{this, [this](std::int64_t balance) { SetChip(balance); }};
    Handlers<> _onCards{this, [this] { CardSee(); }};
};

}
