/*
 * Deals a hand of Teen Patti and settles it. StartHand takes the boots, deals and, after two
 * pauses, gives the turn to the first player after the dealer. The hand ends in Result, either by
 * way of ShowDown or from Leave when one player remains. What may happen at a moment depends on
 * the round and on the seats' flags, so the order in which these change matters throughout.
 */
#include "practice/tables/TeenPatti.h"
#include "protocol/game/Hand.h"

using namespace protocol::frontend::game;
using enum eGameResult;
using enum eBettingType;

namespace practice {

void TeenPatti::StartHand()
{
    TellRound(eRoundState::STATE_ANTEBETTING);
    // The stake is the price for a player who has seen the cards, so with a boot of 100 it begins
    // at 200 and a blind player pays 100.
    _room._stakeChip = 2 * GetRules().boot;
    for (int const seat : Playing()) {
        // Paid before it is told, because TellBet reads the pot and the balance as they are then.
        PutIntoPot(seat, GetRules().boot);
        TellBet(seat, TYPE_ANTE, GetRules().boot);
    }
    Deal();
    // The second pause is begun inside the first, so they run one after the other. The opener is
    // chosen only at the end, among those who are still playing.
    AfterPause(1, [this] {
        TellRound(eRoundState::STATE_DEFAULTCARDRECEIVE);
        AfterPause(3, [this] {
            TellRound(eRoundState::STATE_USERTURN);
            _opener = NextPlaying(_room._dealerSlotNumber);
            _room._circleCount = 1;
            GoOn(_opener);
        });
    });
}

void TeenPatti::Deal()
{
    Cards wanted;
    for (auto& [seat, cards] : _nextCards)
        wanted.insert(wanted.end(), cards.begin(), cards.end());
    // All cards set for this hand leave the deck first, so that no other seat can draw one of
    // them.
    auto deck = DeckWithout(wanted);
    for (int const seat : Playing()) {
        auto const next = _nextCards.find(seat);
        auto dealt = next == _nextCards.end() ? Cards{} : next->second;
        // Cards set beyond the number for this game are cut off, and missing ones are drawn: with
        // two set where three are dealt, one comes from the deck.
        dealt.resize(std::min<std::size_t>(dealt.size(), CardsDealt(GetRules().game)));
        while (static_cast<int>(dealt.size()) < CardsDealt(GetRules().game))
            dealt.push_back(Draw(deck, _random));
        DealTo(seat, dealt);
    }
    // Set cards hold for one hand only.
    _nextCards.clear();
}

void TeenPatti::DealTo(int seat, const Cards& dealt)
{
    auto const hand = MakeHand(GetRules().game, dealt);
    AcNetData_DeckInfo cards, joker;
    cards._genealogyType = hand.rank.type;
    cards._genealogyCardNumber = static_cast<std::uint8_t>(hand.rank.numbers.front());
    cards._cardList = hand.cards;
    joker._cardList = hand.dealt;
    // Winners compares this rank later, so the cards are judged once, here.
    _seats[seat].rank = hand.rank;
    _seats[seat].info._deckList = {cards};
    _seats[seat].info._deckList_joker = {joker};
}

bool TeenPatti::IsAwaited(int seat) const
{
    if (!IsPlaying(seat))
        return false;
    // Asked before the round: in an all-in each player who has not accepted is awaited, not just
    // the one whose turn it is.
    if (IsAllIn())
        return !_seats[seat].info._allInAccept;
    if (Round() == eRoundState::STATE_SIDESHOW)
        return seat == _room._sideShowDstSlotNumber && !_seats[seat].shownTo[_room._sideShowSrcSlotNumber];
    return Round() == eRoundState::STATE_USERTURN && seat == _room._currentTurnSlotNumber;
}

std::int64_t TeenPatti::Price(int seat, Prices price) const
{
    // At a stake of 200 a seen player calls for 200 and a blind one for 100; any other price is
    // double, 400 or 200.
    auto const call = _seats[seat].info._cardSee ? _room._stakeChip : _room._stakeChip / 2;
    return price == Prices::Call ? call : 2 * call;
}

// Leaving is packing, whoever's turn it is.
void TeenPatti::Leave(int seat)
{
    if (Round() == eRoundState::STATE_SHOWDOWN)
        return Result(); // the hand is decided; a winner does not lose it by going
    if (Round() == eRoundState::STATE_GAMERESULT || Round() == eRoundState::STATE_GAMEEND)
        return;
    // These three are noted before Pack, which marks the seat as folded and so changes the
    // answers.
    auto const isAwaited = IsAwaited(seat);
    auto const wasAllIn = IsAllIn();
    auto const comparesCards = Round() == eRoundState::STATE_SIDESHOW
        && (seat == _room._sideShowSrcSlotNumber || seat == _room._sideShowDstSlotNumber);
    Pack(seat);
    // A single player left ends the hand, whatever else was going on. Otherwise the all-in or the
    // side show is carried on first, and the turn moves only if the one who left was awaited.
    if (Playing().size() == 1)
        Result();
    else if (wasAllIn)
        CheckAllIn();
    else if (comparesCards)
        EndSideShow();
    else if (isAwaited)
        NextTurn();
}

void TeenPatti::ShowDown(eShowDownType type)
{
    _room._showDownType = type;
    AcNetData_SCNotify_ShowDownType notice;
    notice._showDownType = type;
    Tell(notice);
    for (int const seat : Playing())
        ShowHand(seat, Everybody);
    TellRound(eRoundState::STATE_SHOWDOWN);
    AfterPause(3, [this] { Result(); });
}

std::vector<int> TeenPatti::Winners() const
{
    std::vector<int> winners;
    for (int const seat : Playing()) {
        auto const& rank = _seats[seat].rank;
        // All in the list are equal, so the first stands for them. With a low hand followed by two
        // equal higher ones, the second clears the list and the third, neither beating nor beaten,
        // joins it.
        if (!winners.empty() && Beats(GetRules().game, _seats[winners.front()].rank, rank))
            continue;
        if (!winners.empty() && Beats(GetRules().game, rank, _seats[winners.front()].rank))
            winners.clear();
        winners.push_back(seat);
    }
    return winners;
}

// Chips that are bet bring points, whoever wins.
std::int64_t TeenPatti::PayPoints(const Seat& seat)
{
    auto const isInHand = seat.info._state == eRoomSlotState::STATE_GAMEPLAY && !GetRules().isForPoints;
    // Whole points only; the rest of the division is lost.
    auto const points = isInHand ? seat.info._totalBettingBalance / chipsAPoint : 0;
    if (points)
        seat.player.purse->EarnPoints(points);
    return points;
}

// Who goes before the result has them at once.
void TeenPatti::SettleUp(int seat)
{
    // From the result on, EarnPoints has already paid every seat, and paying here again would
    // double the points.
    if (Round() != eRoundState::STATE_GAMERESULT && Round() != eRoundState::STATE_GAMEEND)
        PayPoints(_seats[seat]);
}

// In the league each boot counts ten.
std::vector<AcNetData_LeaguePointInfo> TeenPatti::EarnPoints()
{
    std::vector<AcNetData_LeaguePointInfo> earned;
    for (auto& seat : _seats) {
        auto const points = PayPoints(seat);
        // A seat without a whole point is left out, and so gets no league points either.
        if (points == 0)
            continue;
        auto& info = earned.emplace_back();
        info._userUId = seat.player.shown._uId;
        info._quovaPoint = points;
        // Multiplied before dividing, to keep parts of a boot: 250 bet at a boot of 100 give 25,
        // not 20. A boot of 0 counts as 1.
        info._leaguePoint = seat.info._totalBettingBalance * 10 / std::max<std::int64_t>(1, GetRules().boot);
        info._totalBettingChip = seat.info._totalBettingBalance;
    }
    return earned;
}

void TeenPatti::Result()
{
    for (int const seat : Playing())
        if (!_seats[seat].isOpen && !_seats[seat].shownTo[seat])
            ShowHand(seat, seat);
    auto const winners = Winners();
    // Needs the winners, and has to come before the pot is emptied and shared.
    GiveBackUnmatched(winners);
    auto const pot = std::exchange(_room._totalPot, 0);
    auto const share = pot / static_cast<std::int64_t>(winners.size());
    for (int const seat : winners)
        _seats[seat].player.purse->Add(share);
    // What does not divide goes to the first winner, so no chip is lost: of 1000 among three, each
    // has 333 and the first one more. The notice names the even share.
    _seats[winners.front()].player.purse->Add(pot % static_cast<std::int64_t>(winners.size()));

    AcNetData_SCNotify_GameResult result;
    result._winnerReceiveBalance = share;
    result._winnerSlotNumberList.assign(winners.begin(), winners.end());
    // Has to come before the round changes, since SettleUp takes the new round to mean that points
    // are paid.
    result._leaguePointList = EarnPoints();
    Tell(result);
    TellBalances();
    TellRound(eRoundState::STATE_GAMERESULT);
    AfterPause(GetRules().resultSeconds, [this] { EndHand(); });
}

}
