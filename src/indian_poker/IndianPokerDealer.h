#pragma once
#include "indian_poker/IndianPokerEvents.h"
#include "table/Player.h"
#include "table_view/people/Dealer.h"

namespace Brenvik::Dalmora {

// Throws one card to each of the two, first to the one who does not deal.
class IndianPokerDealer final : public Dealer, public IIndianPokerRoomEvent {
public:
    IndianPokerDealer();
    void Init(RoomInfo& view, ObjectTransform& places) override;
    void DealCard() override;
    void Reset() override;

private:
    void DeckShuffleCardReceive(bool skip) override { BeginDeal("Shuffle", skip); }
    void DefaultCardReceive(bool skip) override { BeginDeal("Deal", skip); }
    void RoomEnd(bool) override { Reset(); }
    void BeginDeal(const char* motion, bool skip);
    void ThrowCard(Player& player, bool skip) const;

    Ref<ObjectTransform> _places;
    std::vector<Ref<Player>> _waiting; // for a card, the next one last
};

}
