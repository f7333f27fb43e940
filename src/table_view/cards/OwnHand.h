#pragma once
#include "table_view/cards/Card.h"
#include "table_view/cards/CardGage.h"
#include "table_view/cards/PlayerCardSet.h"

namespace Brenvik::Dalmora {

// The own three cards, large before the player. They are put together, turned over, and drawn apart slowly; jokers
// then become what they stand for.
class OwnHand final : public Component {
public:
    void Init(Player& player, RoomInfo& view);
    // `isInHand` is asked when the cards lie open: whoever has packed by then is told no more.
    void Open(const ShownHand& hand, bool skip, std::function<bool()> isInHand);
    void Close(); // face down where they were, and hidden
    void HideGauge() { _cardGage->Object().SetActive(false); }

private:
    void ShowFirstFaces(const ShownHand& hand);
    void ShowLastFaces(const ShownHand& hand);
    void Finish(const ShownHand& hand, bool skip);
    Tween Draw(int card, const SceneObject& to) const;

    Field<SceneObject> _card{this, "_card"}; // turned over as a whole
    FieldList<Card> _cards{this, "_cards"};
    FieldList<SceneObject> _openCardTrans1{this, "_openCardTrans1"}, _openCardTrans2{this, "_openCardTrans2"},
        _openCardTrans3{this, "_openCardTrans3"}; // put together; the first drawn; the first two drawn
    Field<CardGage> _cardGage{this, "_cardGage"};
    Tween sequence;
};

}
