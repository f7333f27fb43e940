#pragma once
#include "engine/Tween.h"
#include "table_view/cards/CardGage.h"
#include "table_view/cards/PlayerCard.h"

namespace Brenvik::Dalmora {

// A hand to be shown.
struct ShownHand {
    AcNetData_DeckInfo deck; // as the server ranks it
    std::vector<AcNetData_CardInfo> jokers; // as it was dealt, if something in it is wild
    eGameType game{};
};

// The three cards of a seat in a flat view, which its panel deals, opens and takes away. The first one lies to the
// left, and shows the last card of the hand.
class PlayerCardSet : public Component {
public:
    virtual void DealCards(int, bool) { }
    virtual void PackCards() { }
    virtual void GameEnd(bool) { Reset(); }
    virtual void Reset();
    virtual void CardOpen(bool, ShownHand) { }
    void SetLose();

protected:
    void ShowFirstFace(int place, const ShownHand& hand); // a joker as a joker
    void ShowLastFace(int place, const ShownHand& hand); // and as what it stands for

    FieldList<PlayerCard> _mainPlayerCards{this, "_mainPlayerCards"};
    FieldList<SceneObject> _openCardTrans1{this, "_openCardTrans1"};
    Tween sequence;
};

// Another player's: the cards appear one after the other.
class NetPlayerCardSet final : public PlayerCardSet {
public:
    void Reset() override;
    void DealCards(int place, bool skip) override { _mainPlayerCards[place].DealCard(skip); }
    void GameEnd(bool skip) override;
    void CardOpen(bool skip, ShownHand hand) override;

private:
    void Name(const ShownHand& hand);

    OptionalField<SceneObject> _handName{this, "_handName"}; // tells why somebody has won or lost
    OptionalField<LocalizationText> _handNameText{this, "_handNameText"};
};

// The own: it is dealt face down, and opens slowly.
class MainPlayerCardSet final : public PlayerCardSet {
public:
    void DealCards(int place, bool skip) override;
    void PackCards() override;
    void GameEnd(bool skip) override;
    void Reset() override;
    void CardOpen(bool skip, ShownHand hand) override;

private:
    void EndOpening();
    void ShowFirstFaces(const ShownHand& hand);
    void ShowResult(const ShownHand& hand, bool skip);

    FieldList<SceneObject> _openCardTrans2{this, "_openCardTrans2"}, _openCardTrans3{this, "_openCardTrans3"};
    OptionalField<CardGage> _cardGage{this, "_cardGage"};
    bool cardOpen = false;
};

}
