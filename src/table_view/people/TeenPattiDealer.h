#pragma once
#include "table/Player.h"
#include "table/TeenPattiEvents.h"
#include "table_view/people/Dealer.h"

namespace Brenvik::Dalmora {

// Deals three cards to everybody who plays, from the seat after the dealer's mark on.
class TeenPattiDealer : public Dealer, public ITeenPattiRoomEvent {
public:
    TeenPattiDealer();
    void Init(RoomInfo& view, ObjectTransform& places) override;
    void DealCard() override;
    void Reset() override;

protected:
    virtual Ref<SceneObject> TakeCard(SceneObject& parent) const; // from the pools, at the dealer's hand
    virtual void CardLeaves() const; // is heard

private:
    void DefaultCardReceive(bool skip) override;
    void RoomEnd(bool) override { Reset(); }

    Ref<Player> PlayingAt(int seat) const;
    void ThrowCard(int seat, float delay, bool skip) const;

    Ref<ObjectTransform> _places;
    std::vector<int> _served; // the seats, in the order in which they get their cards
    int cardCount = 0; // how many each of them has
};

}
