/*
 * Carries out what players do in their turn and passes the turn on. Act checks the seat and the
 * round and hands the bet to the method for its type. That method changes the stake and pot first,
 * then lets TellBet announce them, and at last moves on by NextTurn or ends the hand by ShowDown.
 * Who has seen their cards decides the price, so See and the forced opening of cards affect later
 * bets.
 */
#include "practice/tables/TeenPatti.h"
#include "protocol/game/Hand.h"

using namespace protocol::frontend::game;
using enum eGameResult;
using enum eBettingType;

namespace practice {

void TeenPatti::NextTurn()
{
    // Looked at between turns, so the bet that reaches the limit is still taken whole, and the pot
    // may go beyond it.
    if (GetRules().hasPotLimit && _room._totalPot >= GetRules().maxPot)
        return ShowDown(eShowDownType::TYPE_POTLIMIT);
    auto const next = NextPlaying(_room._currentTurnSlotNumber);
    // Has to run before the new turn begins, as it counts from the seat whose turn is ending.
    CountCircle(next);
    GoOn(next);
}

void TeenPatti::GoOn(int seat)
{
    // A negative number means blind play without end. Circles count from 1, so with 4 blind rounds
    // the cards open when the fifth begins, and with 0 at the first turn. They open before the
    // turn starts, so the player already faces the seen price.
    if (GetRules().blindRounds >= 0 && _room._circleCount > GetRules().blindRounds)
        OpenBlindHands();
    BeginTurn(seat);
}

// The turn has gone round when it passes the place where it began, even if that seat has packed.
void TeenPatti::CountCircle(int next)
{
    // Walks seat by seat, packed ones too. With five seats, opener 3 and the turn going from 2 to
    // 4, it passes 3 and counts one circle. The next seat must be one of the table's, or the walk
    // would not end.
    for (int seat = _room._currentTurnSlotNumber; seat != next;) {
        seat = (seat + 1) % SeatCount();
        if (seat == _opener && _room._circleCount < INT16_MAX)
            ++_room._circleCount;
    }
}

void TeenPatti::OpenBlindHands()
{
    for (int const seat : Playing())
        if (!_seats[seat].info._cardSee)
            TurnCards(seat);
}

// Nobody asked the player.
void TeenPatti::TurnCards(int seat)
{
    ShowHand(seat, seat);
    // The mark of the last bet stays as it was, unlike in See, where the player chose to look.
    _seats[seat].info._cardSee = true;
    AcNetData_SCNotify_ForceCardSee notice;
    notice._slotNumber = static_cast<std::uint8_t>(seat);
    Tell(notice);
}

eGameResult TeenPatti::See(int seat)
{
    // Looking needs no turn of one's own, but from then on the player pays the seen price.
    auto const maySee = Round() == eRoundState::STATE_USERTURN || Round() == eRoundState::STATE_SIDESHOW || IsAllIn();
    if (!maySee || !IsPlaying(seat) || _seats[seat].info._cardSee)
        return RESULT_FAIL;
    ShowHand(seat, seat);
    _seats[seat].info._cardSee = true;
    _seats[seat].info._prevBettingType = ePrevBettingType::TYPE_SEEN;
    AcNetData_SCNotify_CardSee notice;
    notice._slotNumber = static_cast<std::uint8_t>(seat);
    Tell(notice);
    return RESULT_OK;
}

eGameResult TeenPatti::Act(int seat, Bet bet)
{
    // The range of the seat is tested first, because what follows takes it as an index.
    if (seat < 0 || seat >= SeatCount() || Round() != eRoundState::STATE_USERTURN || !IsAwaited(seat) || bet.amount < 0)
        return RESULT_FAIL;
    auto result = RESULT_FAIL;
    switch (bet.type) {
    case TYPE_CALL:
    case TYPE_RAISE:
        result = Chaal(seat, bet);
        break;
    case TYPE_SIDESHOW:
        result = AskSideShow(seat);
        break;
    case TYPE_SHOW:
        result = AskShow(seat);
        break;
    case TYPE_ALLIN:
    case TYPE_ALLINPOTLIMIT:
        result = GoAllIn(seat, bet.type);
        break;
    case TYPE_FOLD:
        // Folding goes the same way as leaving, so the hand ends or the turn passes on by the same
        // rules.
        Leave(seat), result = RESULT_OK;
        break;
    default:
        break;
    }
    // Only an accepted action clears the missed turns; a wrong amount or a lack of balance does
    // not.
    if (result == RESULT_OK)
        _seats[seat].missedTurns = 0;
    return result;
}

// From the chaal limit on, a raise is a call.
eGameResult TeenPatti::Chaal(int seat, Bet bet)
{
    // At a stake of 200 with a limit of 300 a raise is still open and brings the stake to 400;
    // after that it is priced and announced as a call.
    auto const isRaise = bet.type == TYPE_RAISE && _room._stakeChip < GetRules().chaalLimit;
    auto const amount = Price(seat) * (isRaise ? 2 : 1);
    // The client must name the exact price. It is worked out before the stake doubles: a blind
    // player at 200 raises with 200, not 400.
    if (bet.amount != amount)
        return RESULT_FAIL;
    if (Balance(seat) < amount)
        return LackOfBalance();
    // Doubled before TellBet, which sends the new stake along.
    if (isRaise)
        _room._stakeChip *= 2;
    PutIntoPot(seat, amount);
    TellBet(seat, isRaise ? TYPE_RAISE : TYPE_CALL, amount);
    NextTurn();
    return RESULT_OK;
}

eGameResult TeenPatti::AskShow(int seat)
{
    auto const price = Price(seat);
    // A show is open only between the last two, for the price of a call. Any amount that the
    // client sent is ignored.
    if (Playing().size() != 2)
        return RESULT_FAIL;
    if (Balance(seat) < price)
        return LackOfBalance();
    PutIntoPot(seat, price);
    TellBet(seat, TYPE_SHOW, price);
    ShowDown(eShowDownType::TYPE_SHOW);
    return RESULT_OK;
}

void TeenPatti::Pack(int seat)
{
    // Whoever packs blind still gets to look at their own cards.
    if (!_seats[seat].shownTo[seat])
        ShowHand(seat, seat);
    // Only marks the seat and tells it; moving the turn or ending the hand is up to the caller.
    _seats[seat].info._fold = true;
    TellBet(seat, TYPE_FOLD, 0);
}

static ePrevBettingType MarkOf(eBettingType type, bool hasSeen, ePrevBettingType before)
{
    switch (type) {
    case TYPE_ANTE:
        // The boot is paid before anybody looks, so it counts as a blind call.
        return ePrevBettingType::TYPE_BLINDCALL;
    case TYPE_CALL:
        return hasSeen ? ePrevBettingType::TYPE_SEECALL : ePrevBettingType::TYPE_BLINDCALL;
    case TYPE_RAISE:
        return hasSeen ? ePrevBettingType::TYPE_SEERAISE : ePrevBettingType::TYPE_BLINDRAISE;
    case TYPE_SIDESHOW:
        return ePrevBettingType::TYPE_SIDESHOW;
    case TYPE_SHOW:
        return ePrevBettingType::TYPE_SHOW;
    case TYPE_ALLINPOTLIMIT:
    case TYPE_ALLIN:
        return ePrevBettingType::TYPE_ALLIN;
    default:
        // A fold ends up here and leaves the earlier mark standing.
        return before;
    }
}

void TeenPatti::TellBet(int seat, eBettingType type, std::int64_t amount)
{
    // Reports the state as it stands, so pot, stake and balance have to be changed before the
    // call.
    auto& info = _seats[seat].info;
    info._prevBettingType = MarkOf(type, info._cardSee, info._prevBettingType);
    AcNetData_SCNotify_Betting notice;
    notice._slotNumber = info._number;
    notice._bettingType = type;
    notice._totalPot = _room._totalPot;
    notice._bettingBalance = amount;
    notice._stakeBalance = _room._stakeChip;
    notice._bettingUserBalance = Balance(seat);
    notice._allInChipSlotList = _room._allInChipSlotList;
    notice._sideShowSrcSlotNumber = _room._sideShowSrcSlotNumber;
    notice._sideShowDstSlotNumber = _room._sideShowDstSlotNumber;
    // No boost is asked for when nothing was paid, as in a fold, or at tables for points.
    if (amount && !GetRules().isForPoints)
        notice._changeBuffQP = _seats[seat].player.purse->BoostBet(amount, _room._roomOpenType);
    Tell(notice);
}

}
