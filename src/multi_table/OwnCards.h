#pragma once
#include "engine/Routine.h"
#include "table/Room.h"
#include "table_view/cards/PlayerCardSet.h"

namespace Brenvik::Dalmora {

// Deals the own cards when their turn comes among all that are dealt. `delay`: until the first one leaves the dealer.
Routine DealOwnCards(Ref<Room> room, Ref<PlayerCardSet> cards, float delay, bool skip);

std::optional<ShownHand> OwnHandOf(const Room& room); // none as long as this client may not know it

}
