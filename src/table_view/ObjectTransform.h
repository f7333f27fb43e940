#pragma once
#include "table_view/chips/CenterChips.h"
#include "table_view/PlayerTransform.h"
#include <span>

namespace Brenvik::Dalmora {

// The places on a table in 3D, whose middle is the origin of the world.
class ObjectTransform final : public Component {
public:
    static constexpr int frontPlace = 2; // nearest to the camera: the own one, for whoever has a seat

    Field<SceneObject> _dealerPos{this, "_dealerPos"};
    Field<SceneObject> _dealerMarkPos{this, "_dealerMarkPos"};
    FieldList<SceneObject> _player5Transform{this, "_player5Transform"}; // around the table; the own seat is number 2
    Field<SceneObject> _mainBetCenter{this, "_mainBetCenter"};
    Field<SceneObject> _ufoTransform{this, "_ufoTransform"}; // where the own carrier starts
    Field<PlayerTransform> _myUfoTransform{this, "_myUfoTransform"}; // where a carrier to the own seat goes
    FieldList<PlayerTransform> _playerTransforms{this, "_playerTransforms"}; // by the server's seat numbers
    Field<CenterChips> _centerChip{this, "_centerChip"};
    FieldList<CenterChips> _centerChips{this, "_centerChips"}; // what each of several winners gets
    OptionalField<SceneObject> _tempCardPos{this, "_tempCardPos"}, _originCardPos{this, "_originCardPos"};
    Ref<SceneObject> cardShoot; // where dealt cards leave the dealer

    // Turns the seats around the table, so that the own one is in front. `numbers`: the display place of each seat.
    void SetPlayerTransform(std::span<const int> numbers);
    PlayerTransform* Seat(int number) const; // none if there is no such seat

    // The pile of cards that are out: each lies a little higher than the one before, and never quite straight.
    SceneObject& GetTempCardPos();
    void ResetTempCardPos();
};

ObjectTransform& PlacesOf(const Component& view); // the ones below a table's view; throws if there are none

}
