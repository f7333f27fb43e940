#pragma once
#include "indian_poker/IndianPokerCharacter.h"
#include "indian_poker/IndianPokerDealer.h"
#include "indian_poker/IndianPokerRoom.h"

namespace Brenvik::Dalmora {

// The part in 3D of a duel: who plays, who deals, and the pot between them. Place 0 is the own one, whatever seat the
// server gave.
class IndianPokerStage final : public Component {
public:
    void Init(const IndianPokerRoom& room, RoomInfo& view);
    void JoinPlayer(Player& player);
    void GiveDealerMark(bool skip);
    void TakeDealerMark(); // back beside the dealer
    void PayWinner();
    void ClearPot();
    void Shuffle() { Places().ResetTempCardPos(); }
    void Reset();

private:
    ObjectTransform& Places() const { return *Object().Get<ObjectTransform>(); }
    void PlaceDealer();
    void MoveDealerMark(SceneObject& parent, const SceneObject& to);

    Field<SceneObject> _dealerMark{this, "_dealerMark"};
    Ref<const IndianPokerRoom> _room;
    Ref<RoomInfo> _view;
    Tween sequence, _payment;
};

}
