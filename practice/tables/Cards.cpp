#include "practice/tables/Cards.h"
#include <algorithm>
#include <sstream>
#include <stdexcept>

namespace practice {

bool IsSame(const Card& one, const Card& other)
{
    return one._shapeType == other._shapeType && one._number == other._number;
}

bool Holds(const Cards& cards, const Card& card)
{
    return std::ranges::any_of(cards, [&](auto& held) { return IsSame(held, card); });
}

static Card MakeCard(int suit, int number)
{
    Card card;
    card._shapeType = static_cast<eCardShapeType>(suit);
    card._number = static_cast<std::uint8_t>(number);
    return card;
}

static Card ReadCard(const std::string& word)
{
    static const std::string suits = "CHDS"; // as the protocol numbers them
    static const std::vector<std::string> numbers{"2", "3", "4", "5", "6", "7", "8", "9", "10", "J", "Q", "K", "A"};
    auto const suit = word.empty() ? suits.npos : suits.find(word.back());
    auto const number = std::ranges::find(numbers, word.substr(0, word.empty() ? 0 : word.size() - 1));
    if (suit == suits.npos || number == numbers.end())
        throw std::invalid_argument("no card: " + word);
    return MakeCard(static_cast<int>(suit), static_cast<int>(number - numbers.begin()) + 2);
}

Cards ReadCards(const std::string& text)
{
    std::istringstream words{text};
    Cards cards;
    for (std::string word; words >> word;)
        cards.push_back(ReadCard(word));
    return cards;
}

Cards DeckWithout(const Cards& missing)
{
    Cards deck;
    for (int suit = 0; suit < 4; ++suit)
        for (int number = 2; number <= 14; ++number)
            if (auto const card = MakeCard(suit, number); !Holds(missing, card))
                deck.push_back(card);
    return deck;
}

std::int64_t Pick(Random& random, std::int64_t least, std::int64_t most)
{
    return least + static_cast<std::int64_t>(random() % static_cast<std::uint64_t>(most - least + 1));
}

bool Chance(Random& random, double share) { return static_cast<double>(random() >> 11) * 0x1p-53 < share; }

Card Draw(Cards& deck, Random& random)
{
    auto const place = deck.begin() + Pick(random, 0, static_cast<std::int64_t>(deck.size()) - 1);
    auto const card = *place;
    deck.erase(place);
    return card;
}

}
