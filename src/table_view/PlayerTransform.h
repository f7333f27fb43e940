#pragma once
#include "engine/Field.h"

namespace Brenvik::Dalmora {

// The places around one seat. All seats are laid out alike.
class PlayerTransform final : public Component {
public:
    Field<SceneObject> _ufoPos{this, "_ufoPos"}; // where the carrier stops
    Field<SceneObject> _privateChipPos{this, "_privateChipPos"}; // what the player has left
    Field<SceneObject> _betPos{this, "_betPos"};
    Field<SceneObject> _dealerMarkPos{this, "_dealerMarkPos"};
    Field<SceneObject> _cardsParent{this, "_cardsParent"}; // the places of cards are counted from it
    FieldList<SceneObject> _cardShowPos{this, "_cardShowPos"};
    FieldList<SceneObject> _cardPackPos{this, "_cardPackPos"};
    FieldList<SceneObject> _cardDealPos{this, "_cardDealPos"};
};

}
