/*
 * Connects the events of a hand to a seated figure. The short overrides pass a turn or bet on to
 * helpers of the base class, and each round after the betting takes the card off the forehead.
 */
#pragma once
#include "indian_poker/IndianPokerEvents.h"
#include "table_view/people/Character.h"

namespace Brenvik::Dalmora {

// Somebody who holds a card to the forehead. The own one shows its back: nobody sees the own card.
class IndianPokerCharacter final : public Character, public IIndianPokerPlayerEvent {
public:
    IndianPokerCharacter();
    void Init(Player& player, RoomInfo& view, ObjectTransform& places) override;
    void CardSee() override;
    void Reset() override;

private:
    eVoiceCharacterType RaiseVoice() const override { return eVoiceCharacterType::TYPE_CHAAL; }
    // The slot number is the place itself, with no shift by the own seat.
    int PlaceNumber() const override { return player->slotNumber; }
    void Turn(const AcNetData_base*) override { HearOwnTurn(); }
    void Bet(const AcNetData_base* notice) override { StartBet(notice); }
    void Pack(const AcNetData_base* notice) override;
    void ShowDown(bool) override { HideCard(); }
    void ShowDownSkip(bool) override { HideCard(); }
    void GameResult(bool skip) override;
    void GameEnd(bool) override { HideCard(); }
    void RoomEnd(bool) override { Reset(); }

    void HideCard();

    // Made by Init, which has to run before CardSee or a round that hides the card.
    Ref<SceneObject> _foreheadCard;
};

}
