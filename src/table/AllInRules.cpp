/*
 * Works out from the room's state whether an all-in can be offered. Both rules take the own price
 * and the present pot from maxPot and compare the balances with what is left: without a limit each
 * player must cover all of it, with a pot limit it is split into whole stakes. Both need at least
 * one opponent, and all opponents must have seen their cards.
 */
#include "table/AllInRules.h"
#include "table/Player.h"

namespace Brenvik::Dalmora {

// Those who play against a seat, in the order of turns.
static std::vector<const AcNetData_RoomSlotInfo*> Others(const AcNetData_RoomInfo& room, int ownSeat)
{
    std::vector<const AcNetData_RoomSlotInfo*> before, after;
    for (auto& seat : room._slotList)
        if (IsPlaying(*seat) && seat->_number != ownSeat)
            (seat->_number < ownSeat ? before : after).push_back(seat.get());
    // With slots listed by number, own seat 2 among 0 to 4 gives 3, 4, 0, 1.
    after.insert(after.end(), before.begin(), before.end());
    return after;
}

static std::int64_t PriceOf(const AcNetData_RoomInfo& room, const AcNetData_RoomSlotInfo& seat)
{
    return seat._cardSee ? room._stakeChip : room._stakeChip / 2;
}

bool CanNoLimitAllIn(const AcNetData_RoomInfo& room, const AcNetData_RoomSlotInfo& own, std::int64_t maxPot)
{
    auto const others = Others(room, own._number);
    auto const price = PriceOf(room, own);
    auto const missing = maxPot - price - room._totalPot;
    auto const balance = own._userInfo._balance;
    return !others.empty() && balance >= price && balance - price >= missing
        && std::ranges::all_of(
            others, [missing](auto seat) { return seat->_cardSee && seat->_userInfo._balance >= missing; });
}

bool CanPotLimitAllIn(const AcNetData_RoomInfo& room, const AcNetData_RoomSlotInfo& own, std::int64_t maxPot)
{
    auto const others = Others(room, own._number);
    auto const stake = room._stakeChip;
    auto const price = PriceOf(room, own);
    if (others.empty() || stake <= 0 || own._userInfo._balance < price)
        return false;
    auto missing = maxPot - price - room._totalPot;
    if (auto const rest = missing % stake)
        missing += stake - rest;
    // With a stake of 100 and three players, 950 missing becomes 1000: ten stakes, so a share of
    // 300 each and one extra, which makes 400 for the first opponent.
    auto const players = static_cast<std::int64_t>(others.size()) + 1;
    auto const share = missing / stake / players * stake;
    auto extra = missing / stake % players; // the first ones after the own seat put in one stake more
    for (auto const seat : others)
        if (!seat->_cardSee || seat->_userInfo._balance < share + (extra-- > 0 ? stake : 0))
            return false;
    return own._userInfo._balance - price >= share;
}

}
