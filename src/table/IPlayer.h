#pragma once
#include <cstdint>

namespace Brenvik::Dalmora {

// What the seat's player, its panels and its avatar are told alike.
class IPlayer {
public:
    virtual ~IPlayer() = default;
    virtual void CardSee() = 0; // the seat has looked at its cards
    virtual void DealerTip(std::int64_t balance) = 0; // it tipped the dealer; what is left
    virtual void SetChip(std::int64_t balance) = 0;
};

}
