#pragma once
#include "engine/Tween.h"
#include "table_view/cards/Card.h"

namespace Brenvik::Dalmora {

// A card from the pools, for one hand. It flies from the dealer to a seat, and back at the end; what is packed slides
// aside first. Then its object is free for the next deal.
class DealtCard : public TeenPattiCard {
public:
    void DealCard(int oder, RoomInfo& view, Player& player, const SceneObject& target, float delay, bool skip) override;
    void Reset() override;

protected:
    DealtCard();
    virtual void TurnOver(int face) = 0; // shows it
    virtual int PlaceInHand() const = 0; // which card of the hand lies here
    virtual Vec3 TurnAtDealer(Vec3 dealer) const { return dealer; }
    void GameEnd(bool skip) override;

    Tween tween;

private:
    void ShowDown(bool skip) override;
    void Pack(const AcNetData_base* notice) override;
    Routine Show();

    RoutineHandle _show;
};

// On the table in 3D. It lies face down until the show-down.
class Card3D final : public DealtCard {
    void TurnOver(int face) override;
    int PlaceInHand() const override;
    Vec3 TurnAtDealer(Vec3 dealer) const override { return {dealer.x, dealer.y, 180}; }
};

// A flat one, for small views of a table.
class CardImage final : public DealtCard {
public:
    void Reset() override;

private:
    void TurnOver(int face) override;
    int PlaceInHand() const override { return 2 - oder; }
    void GameEnd(bool skip) override;
    Routine SetImage(int face, float delay);
};

}
