/*
 * Rates a hand by comparing it with 4000 random ones of the same game. The sample is dealt and
 * sorted when a game is first asked for and then kept, so later calls only search it.
 */
#include "practice/tables/Strength.h"
#include <algorithm>

namespace practice {

// Many hands of a game, from the lowest to the highest: the same ones each time.
static std::vector<HandRank> DealMany(eGameType game)
{
    Random random{47};
    std::vector<HandRank> ranks(4000);
    for (auto& rank : ranks) {
        auto deck = DeckWithout({});
        Cards dealt;
        for (int card = 0; card < CardsDealt(game); ++card)
            dealt.push_back(Draw(deck, random));
        rank = MakeHand(game, dealt).rank;
    }
    std::ranges::sort(ranks);
    return ranks;
}

double Strength(eGameType game, const HandRank& rank)
{
    static std::map<eGameType, std::vector<HandRank>> known;
    auto& ranks = known[game];
    if (ranks.empty())
        ranks = DealMany(game);
    // Equal hands count as not beaten. In Muflis the low hands win, so the ranks above count
    // instead of those below: 1000 of them make 0.25.
    auto const [first, last] = std::ranges::equal_range(ranks, rank);
    auto const beaten = game == eGameType::TYPE_MUFLIS ? ranks.end() - last : first - ranks.begin();
    return static_cast<double>(beaten) / static_cast<double>(ranks.size());
}

}
