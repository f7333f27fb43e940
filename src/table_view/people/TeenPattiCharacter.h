/*
 * Ties the events of a Teen Patti hand to what the base class can already do: bets and all-ins
 * both end in StartBet, the result in TakeResult.
 */
#pragma once
#include "table/TeenPattiEvents.h"
#include "table_view/people/Character.h"

namespace Brenvik::Dalmora {

// Acts and says what its player does in a hand of Teen Patti.
class TeenPattiCharacter final : public Character, public ITeenPattiRoomEvent, public ITeenPattiPlayerEvent {
public:
    TeenPattiCharacter();
    void CardSee() override;
    void Start() override;

private:
    // Antes are spread over one second here instead of 1.5.
    float LongestAnteDelay() const override { return 1; }
    void Turn(const AcNetData_base*) override { HearOwnTurn(); }
    void Bet(const AcNetData_base* notice) override { StartBet(notice); }
    void AllIn(const AcNetData_base* notice) override { StartBet(notice); }
    void Pack(const AcNetData_base* notice) override;
    void ShowDown(bool skip) override;
    void GameResult(bool) override { TakeResult(); }
    // The end of the round removes this component and frees the body.
    void RoomEnd(bool) override { Reset(); }
};

}
