/*
 * Turns dealt cards into a finished three-card hand and ranks it so that two hands can be
 * compared. MakeHand finds the places of wild cards, FillWild puts real cards there, and RankOf
 * values the result; Beats then compares two such ranks. Nothing is kept between calls.
 */
#include "practice/tables/Hand.h"
#include <algorithm>

namespace practice {

static constexpr int ace = 14;

// The highest number of a sequence, 0 if there is none. The ace ends the highest one and begins the lowest.
static int SequenceEnd(const std::array<int, 3>& numbers)
{
    // The numbers must come sorted from high to low. 14, 3, 2 ends at 3 and so ranks below 4, 3,
    // 2, which ends at 4.
    if (numbers == std::array{ace, 3, 2})
        return 3;
    return numbers[0] == numbers[1] + 1 && numbers[1] == numbers[2] + 1 ? numbers[0] : 0;
}

HandRank RankOf(const Cards& threeCards)
{
    std::array<int, 3> numbers{threeCards[0]._number, threeCards[1]._number, threeCards[2]._number};
    std::ranges::sort(numbers, std::greater{});
    auto const isColour =
        std::ranges::all_of(threeCards, [&](auto& card) { return card._shapeType == threeCards.front()._shapeType; });
    if (numbers[0] == numbers[2])
        return {eGenealogyType::TYPE_THREEKIND, {numbers[0]}};
    // Must come before the colour test, or a straight flush would be returned as a plain flush.
    if (auto const end = SequenceEnd(numbers))
        return {isColour ? eGenealogyType::TYPE_STRAIGHTFLUSH : eGenealogyType::TYPE_STRAIGHT, {end}};
    if (isColour)
        return {eGenealogyType::TYPE_FLUSH, numbers};
    if (numbers[0] == numbers[1])
        return {eGenealogyType::TYPE_ONEPAIR, {numbers[0], numbers[2]}};
    // The pair's number goes ahead of the odd card's: 12, 5, 5 gives {5, 12}, so a pair of sixes
    // beats it whatever its third card is.
    if (numbers[1] == numbers[2])
        return {eGenealogyType::TYPE_ONEPAIR, {numbers[1], numbers[0]}};
    return {eGenealogyType::TYPE_HIGHTCARDS, numbers};
}

int CardsDealt(eGameType game) { return game == eGameType::TYPE_JOKER ? 2 : 3; }

static bool IsWild(eGameType game, const Card& card)
{
    auto const number = card._number;
    return game == eGameType::TYPE_AK47 && (number == ace || number == 13 || number == 4 || number == 7);
}

// With one wild card any card may be best; with more it is always a trail: of what is left, or of aces.
static Cards Candidates(const Cards& natural)
{
    // Cards that are wild themselves are not in natural, so they remain candidates and may stand
    // for themselves.
    auto candidates = DeckWithout(natural);
    if (natural.size() < 2)
        std::erase_if(candidates,
            [number = natural.empty() ? ace : natural.front()._number](auto& card) { return card._number != number; });
    return candidates;
}

// Puts the best card there is into each place that is in wild.
static Cards FillWild(Cards cards, const std::vector<std::size_t>& wild)
{
    Cards natural;
    for (std::size_t i = 0; i < cards.size(); ++i)
        if (std::ranges::find(wild, i) == wild.end())
            natural.push_back(cards[i]);
    auto const candidates = Candidates(natural);
    if (wild.size() > 1) {
        // The candidates share one number here, so it does not matter which are taken, but each
        // place gets a different one and no card appears twice.
        for (std::size_t i = 0; i < wild.size(); ++i)
            cards[wild[i]] = candidates[i];
        return cards;
    }
    auto best = cards;
    for (HandRank highest; auto& candidate : candidates) {
        cards[wild.front()] = candidate;
        if (auto const rank = RankOf(cards); rank > highest)
            highest = rank, best = cards;
    }
    return best;
}

Hand MakeHand(eGameType game, const Cards& dealt)
{
    auto cards = dealt;
    std::vector<std::size_t> wild;
    if (game == eGameType::TYPE_JOKER) {
        // The blank third card holds the joker's place at index 2, which relies on exactly two
        // dealt cards.
        cards.emplace_back();
        wild.push_back(2);
    }
    for (std::size_t i = 0; i < dealt.size(); ++i)
        if (IsWild(game, dealt[i]))
            wild.push_back(i);
    if (!wild.empty())
        cards = FillWild(cards, wild);
    auto const showsDealt = game == eGameType::TYPE_JOKER || game == eGameType::TYPE_AK47;
    return {cards, showsDealt ? dealt : Cards{}, RankOf(cards)};
}

bool Beats(eGameType game, const HandRank& one, const HandRank& other)
{
    // Both comparisons are strict, so of two equal ranks neither beats the other.
    return game == eGameType::TYPE_MUFLIS ? one < other : one > other;
}

}
