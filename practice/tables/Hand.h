#pragma once
#include "practice/tables/Cards.h"
#include <array>

namespace practice {

// What three cards are worth. The numbers decide among equal types, the first one first.
struct HandRank {
    eGenealogyType type{};
    std::array<int, 3> numbers{};

    friend auto operator<=>(const HandRank&, const HandRank&) = default;
};

HandRank RankOf(const Cards& threeCards);

// A seat's hand as the players see it.
struct Hand {
    Cards cards; // wild cards are what they stand for
    Cards dealt; // where there are wild cards: the cards beside the joker, or all three at an AK47 table
    HandRank rank;
};

// A joker table deals two cards beside the joker that each hand has, all others three.
int CardsDealt(eGameType game);
Hand MakeHand(eGameType game, const Cards& dealt);

// Whether one hand beats another: at a muflis table the lower one does.
bool Beats(eGameType game, const HandRank& one, const HandRank& other);

}
