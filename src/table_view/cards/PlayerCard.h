#pragma once
#include "engine/controls/Image.h"
#include "engine/Tween.h"

namespace Brenvik::Dalmora {

// A flat card of a seat's small set.
class PlayerCard : public Component {
public:
    virtual void DealCard(bool) { }
    virtual void PackCard() { }
    virtual void GameEnd(bool skip);
    virtual void Reset();

    void SetCard(int face);
    void SetVariation(); // it is wild, or stands for a joker
    void SetLose();
    SceneObject& Picture() const { return _image->Object(); } // what moves

protected:
    void TurnToBack();

    Field<Image> _image{this, "_image"};
    Field<SceneObject> _dealTrans{this, "_dealTrans"}; // where it lies in a hand
    Tween sequence;
};

// Of another player's seat: hidden until the hand is shown.
class NetPlayerCard final : public PlayerCard {
public:
    void GameEnd(bool) override { Reset(); }
    void Reset() override;
};

// Of the own seat: it comes from the dealer, and goes back.
class MainPlayerCard final : public PlayerCard {
public:
    void DealCard(bool skip) override;
    void PackCard() override;
    void GameEnd(bool skip) override;
    void Reset() override;

private:
    Field<SceneObject> _shootTrans{this, "_shootTrans"}, _packTrans{this, "_packTrans"};
};

}
