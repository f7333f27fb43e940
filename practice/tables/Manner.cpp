/*
 * Chooses moves for a player from the table as its seat sees it. Decide sends Indian poker its own
 * way; elsewhere a seat that has not looked at its cards plays blind, and one that has weighs its
 * chance to win against the price. That price is taken as a share of the pot after paying, and the
 * numbers in Manner shift the thresholds and the random draws, so equal situations may end in
 * different moves.
 */
#include "practice/tables/Manner.h"
#include "practice/tables/Strength.h"
#include <cmath>

namespace practice {

Manner PickManner(Random& random)
{
    static constexpr Manner careful{0.25, 0.03, 0.7}, steady{0.5, 0.08, 0.45}, bold{0.75, 0.15, 0.2},
        bluffer{0.6, 0.35, 0.35};
    // Steady stands here twice, so it comes up in two of five picks and the others in one each.
    static constexpr Manner manners[] = {careful, steady, steady, bold, bluffer};
    return manners[Pick(random, 0, std::size(manners) - 1)];
}

static int CountPlaying(const AcNetData_RoomInfo& room)
{
    return static_cast<int>(std::ranges::count_if(
        room._slotList, [](auto& seat) { return seat->_state == eRoomSlotState::STATE_GAMEPLAY && !seat->_fold; }));
}

// How likely the own hand is the best. Others who have seen theirs and still bet have better ones than the average.
static double ChanceToWin(const AcNetData_RoomInfo& room, int seat, eGameType game)
{
    // Needs the own cards in the list, so Decide comes here only once the seat has seen them.
    auto const strength = Strength(game, RankOf(room._slotList[seat]->_deckList.front()._cardList));
    double chance = 1;
    for (auto& other : room._slotList)
        if (other->_number != seat && other->_state == eRoomSlotState::STATE_GAMEPLAY && !other->_fold)
            chance *= other->_cardSee ? std::pow(strength, 1.6) : strength;
    return chance;
}

// What a call costs, as the seat sees its table.
static double PriceFor(const AcNetData_RoomInfo& room, int seat)
{
    auto const& own = *room._slotList[seat];
    if (room._gameCategory == eGameCategory::CATEGORY_INDIANPOKER)
        return static_cast<double>(room._stakeChip - own._totalBettingBalance);
    // A blind seat pays half the stake of one that has seen its cards.
    return static_cast<double>(own._cardSee ? room._stakeChip : room._stakeChip / 2);
}

// The own card is any that is neither the other one nor was shown since the deck was shuffled.
static Move DecideIndianPoker(const AcNetData_RoomInfo& room, int seat, const Manner& manner, Random& random)
{
    Cards gone = room._slotList[1 - seat]->_deckList.front()._cardList;
    auto const theirs = gone.front()._number;
    for (auto& hand : room._cardHistory)
        for (auto& shown : hand._cardInfoList)
            gone.push_back(shown._cardInfo);
    auto const possible = DeckWithout(gone);
    // Equal numbers do not count as better. If 20 of 50 possible cards are higher, the chance is
    // 0.4.
    auto const better = std::ranges::count_if(possible, [&](auto& card) { return card._number > theirs; });
    auto const chance = static_cast<double>(better) / static_cast<double>(possible.size());
    auto const price = PriceFor(room, seat);
    // At a price of 0 there is nothing to answer and a show would be refused, so the seat raises.
    if (price == 0 || Chance(random, manner.bluff * 0.5) || (chance > 0.6 && Chance(random, manner.courage)))
        return Move::Raise;
    // With a price of 100, a pot of 300 and courage 0.5, the chance must exceed 0.25 * 0.7 = 0.175
    // for a show.
    return chance > price / (static_cast<double>(room._totalPot) + price) * (1.2 - manner.courage) ? Move::Show
                                                                                                   : Move::Pack;
}

static Move DecideBlind(const AcNetData_RoomInfo& room, const Manner& manner, Random& random)
{
    // The urge to look grows with each circle: curiosity 0.45 gives 0.3 in circle 1 and 0.9 in
    // circle 5.
    if (Chance(random, manner.curiosity * (room._circleCount + 1) / 3))
        return Move::See;
    return Chance(random, manner.bluff + manner.courage * 0.15) ? Move::Raise : Move::Call;
}

static Move DecideSeen(
    const AcNetData_RoomInfo& room, int seat, double chance, const Rules& rules, const Manner& manner, Random& random)
{
    auto const players = CountPlaying(room);
    auto const price = PriceFor(room, seat);
    // A price of 100 into a pot of 300 gives 0.25; courage 0.5 leaves that as it is, and more
    // courage lowers it.
    auto const needed = price / (static_cast<double>(room._totalPot) + price) * (1.5 - manner.courage);
    // Tested before the raise below, which would otherwise take these strong hands too.
    if (chance > 0.9 && rules.hasAllIn && Chance(random, 0.1 + manner.courage * 0.2))
        return chance > 0.98 ? Move::AllIn : Move::PotLimitAllIn;
    if (chance > 0.7 || Chance(random, manner.bluff * 0.5))
        return Chance(random, 0.7) ? Move::Raise : Move::Call;
    if (players == 2 && chance > needed)
        return Chance(random, 0.35 + room._circleCount * 0.1) ? Move::Show : Move::Call;
    // A side show is tried from 0.7 of the needed chance, so also with some hands that would
    // otherwise be packed.
    if (players > 2 && chance > needed * 0.7 && Chance(random, 0.35))
        return Move::SideShow;
    return chance > needed ? Move::Call : Move::Pack;
}

// Whoever goes all-in is seldom without a good hand, so the own one must be better than the price alone asks for.
static Move AnswerAllIn(const AcNetData_RoomInfo& room, int seat, double chance, const Manner& manner)
{
    auto const price = static_cast<double>(room._allInChipSlotList[seat]);
    auto const needed = price / (static_cast<double>(room._totalPot) + price);
    // Squaring makes middling hands count for less. With a price of 200, a pot of 600 and courage
    // 0.5 the limit is 0.2875: a chance of 0.5 gives 0.25 and refuses, 0.6 gives 0.36 and accepts.
    return chance * chance > needed * (1.3 - manner.courage * 0.3) ? Move::Accept : Move::Refuse;
}

Move Decide(const AcNetData_RoomInfo& room, int seat, const Rules& rules, const Manner& manner, Random& random)
{
    if (rules.category == eGameCategory::CATEGORY_INDIANPOKER)
        return DecideIndianPoker(room, seat, manner, random);
    auto const isAsked = room._roundState != eRoundState::STATE_USERTURN;
    // A blind seat that is asked looks first; its answer comes from a further call, when the cards
    // are seen.
    if (!room._slotList[seat]->_cardSee)
        return isAsked ? Move::See : DecideBlind(room, manner, random);
    auto const chance = ChanceToWin(room, seat, rules.game);
    if (room._roundState == eRoundState::STATE_SIDESHOW)
        return Chance(random, 0.35 + chance * 0.5) ? Move::Accept : Move::Refuse;
    if (isAsked)
        return AnswerAllIn(room, seat, chance, manner);
    return DecideSeen(room, seat, chance, rules, manner, random);
}

}
