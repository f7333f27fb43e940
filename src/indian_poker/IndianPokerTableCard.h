#pragma once
#include "engine/Routine.h"
#include "engine/Tween.h"
#include "indian_poker/IndianPokerEvents.h"
#include "table_view/cards/Card.h"

namespace Brenvik::Dalmora {

// A card that flies to its player and from there to the forehead. At the show-down it lies on the table, and afterwards
// on the pile of what is out, until the deck is shuffled.
class IndianPokerTableCard final : public Card, public IIndianPokerPlayerEvent {
public:
    IndianPokerTableCard();
    void DealCard(int oder, RoomInfo& view, Player& player, const SceneObject& target, float delay, bool skip) override;
    void Reset() override;
    void OnDestroy() override;

private:
    void GameStart(bool skip) override { Clear(skip); }
    void GameEnd(bool skip) override { Clear(skip); }
    void ShowDown(bool skip) override;
    void ShowDownSkip(bool skip) override;
    void DeckShuffleCardReceive(bool skip) override;
    void RoomEnd(bool) override { Reset(); }

    void Land();
    void Clear(bool skip);
    void Turn(float delay, bool skip);
    Routine Open(float delay, bool skip);
    Vec3 TurnBelowParent(Vec3 turn) const;

    bool cardOpen = false, _isOut = false;
    RoutineHandle _opening;
    Tween tween, _flip;
};

}
