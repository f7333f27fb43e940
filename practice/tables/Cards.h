#pragma once
#include "protocol/records/RoomRecords.h"
#include <random>

namespace practice {

using Card = AcNetData_CardInfo;
using Cards = std::vector<Card>;
using Random = std::mt19937_64;

bool IsSame(const Card& one, const Card& other);
bool Holds(const Cards& cards, const Card& card);

// Reads cards such as "AS 10H 2C"; throws if something else is among them.
Cards ReadCards(const std::string& text);

// A whole deck without some of its cards, in the order of suits and numbers.
Cards DeckWithout(const Cards& missing);

// Whole numbers from least to most, the same from the same seed on every machine.
std::int64_t Pick(Random& random, std::int64_t least, std::int64_t most);
bool Chance(Random& random, double share);

// Takes a card out of the deck by chance.
Card Draw(Cards& deck, Random& random);

}
