#include "practice/tables/TeenPatti.h"

using namespace protocol::frontend::game;
using enum eGameResult;
using enum eBettingType;

namespace practice {

bool TeenPatti::IsAllIn() const
{
    return Round() == eRoundState::STATE_ALLIN || Round() == eRoundState::STATE_ALLINPOTLIMIT;
}

bool TeenPatti::OthersHaveSeen(int seat) const
{
    return std::ranges::all_of(Playing(), [&](int other) { return other == seat || _seats[other].info._cardSee; });
}

// Everybody still in must be able to fill the pot. Then all put in the same, as much as the poorest of them has.
std::vector<std::int64_t> TeenPatti::NoLimitAmounts(int seat) const
{
    auto const price = Price(seat);
    auto const room = GetRules().maxPot - price - _room._totalPot;
    if (!OthersHaveSeen(seat) || Balance(seat) < price || Balance(seat) - price < room)
        return {};
    std::vector<std::int64_t> amounts(_seats.size());
    auto least = Balance(seat);
    for (int const other : Playing())
        if (Balance(other) < room && other != seat)
            return {};
        else
            least = std::min(least, Balance(other));
    for (int const player : Playing())
        amounts[player] = least;
    amounts[seat] = std::max(least, price);
    return amounts;
}

// What is missing in the pot, in whole stakes, is shared by all who are still in. What does not divide evenly falls to
// those whose turns come next.
std::vector<std::int64_t> TeenPatti::PotLimitAmounts(int seat) const
{
    auto const price = Price(seat);
    auto const stake = _room._stakeChip;
    auto const players = static_cast<std::int64_t>(Playing().size());
    auto missing = GetRules().maxPot - price - _room._totalPot;
    if (auto const rest = missing % stake)
        missing += stake - rest;
    auto const share = stake * (missing / stake / players);
    auto extra = missing / stake % players;
    if (!OthersHaveSeen(seat) || Balance(seat) - price < share)
        return {};
    std::vector<std::int64_t> amounts(_seats.size());
    amounts[seat] = price + share;
    for (int other = NextPlaying(seat); other != seat; other = NextPlaying(other)) {
        amounts[other] = share + (extra-- > 0 ? stake : 0);
        if (Balance(other) < amounts[other])
            return {};
    }
    return amounts;
}

eGameResult TeenPatti::GoAllIn(int seat, eBettingType type)
{
    auto const isLimited = type == TYPE_ALLINPOTLIMIT;
    if (!GetRules().hasAllIn || (isLimited && !GetRules().hasPotLimit))
        return RESULT_FAIL;
    auto const amounts = isLimited ? PotLimitAmounts(seat) : NoLimitAmounts(seat);
    if (amounts.empty())
        return RESULT_FAIL;
    for (auto& each : _seats)
        each.info._allInAccept = false;
    _seats[seat].info._allInAccept = true;
    _room._allInActiveSlotNumber = static_cast<std::uint8_t>(seat);
    _room._allInChipSlotList = amounts;
    PutIntoPot(seat, amounts[seat]);
    TellBet(seat, type, amounts[seat]);
    _room._turnEndDateTime = _settings.date().AddSeconds(GetRules().allInSeconds);
    TellRound(isLimited ? eRoundState::STATE_ALLINPOTLIMIT : eRoundState::STATE_ALLIN);
    Await();
    After(GetRules().allInSeconds, [this] {
        for (int const other : Playing())
            if (IsAllIn() && IsAwaited(other))
                AnswerAllIn(other, false);
    });
    return RESULT_OK;
}

eGameResult TeenPatti::AnswerAllIn(int seat, bool accept)
{
    if (!IsAllIn() || !IsAwaited(seat))
        return RESULT_FAIL;
    // Who has spent some of it meanwhile, or moved it to another table, gives what is left.
    auto const amount = std::min(_room._allInChipSlotList[seat], Balance(seat));
    if (accept)
        PutIntoPot(seat, amount);
    AcNetData_SCNotify_AllInAccept notice;
    notice._accept = accept;
    notice._allInUserSlotNumber = static_cast<std::uint8_t>(seat);
    notice._totalPot = _room._totalPot;
    Tell(notice);
    if (accept) {
        _seats[seat].info._allInAccept = true;
        TellBet(seat, TYPE_ALLINACCEPT, amount);
        CheckAllIn();
    } else
        Leave(seat);
    return RESULT_OK;
}

// Once all have answered, those who are still in show their cards.
void TeenPatti::CheckAllIn()
{
    if (std::ranges::any_of(Playing(), [&](int seat) { return IsAwaited(seat); }))
        return;
    ShowDown(Round() == eRoundState::STATE_ALLIN ? eShowDownType::TYPE_ALLIN : eShowDownType::TYPE_ALLINPOTLIMIT);
}

// After it, nobody bets any more: the last bet is what a seat has given.
std::int64_t TeenPatti::MissingInAllIn(int seat) const
{
    auto const& info = _seats[seat].info;
    return info._allInAccept ? _room._allInChipSlotList[seat] - info._prevBettingBalance : 0;
}

// Nobody wins more from another's all-in than the own one has risked. What was in the pot before is won whole.
void TeenPatti::GiveBackUnmatched(const std::vector<int>& winners)
{
    std::int64_t missing = 0;
    for (int const seat : winners)
        missing = std::max(missing, MissingInAllIn(seat));
    for (auto& seat : _seats) {
        if (!seat.player.purse || !seat.info._allInAccept)
            continue;
        auto const more =
            std::clamp<std::int64_t>(missing - MissingInAllIn(seat.info._number), 0, seat.info._prevBettingBalance);
        seat.player.purse->Add(more);
        seat.info._totalBettingBalance -= more;
        _room._totalPot -= more;
    }
}

}
