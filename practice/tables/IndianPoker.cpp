/*
 * Runs a two-seat betting game from the boot to the payout. StartHand collects the boots, deals
 * and opens the first turn; Act passes a bet to Raise, which hands the turn over, to Show, or
 * through Leave to Pack. Show and Pack end in ShowDown, which after a pause calls Result to pay
 * out the pot. The stake in _room is the total a seat must have put in over the hand, so prices
 * are differences to each seat's own total.
 */
#include "practice/tables/IndianPoker.h"
#include "protocol/game/Hand.h"

using namespace protocol::frontend::game;
using enum eGameResult;
using enum eBettingType;

namespace practice {

// What is missing in the deposit, the boot and the smallest bet.
std::int64_t IndianPoker::LeastBalance(const Player& player) const
{
    // With a deposit of 1000, 400 of it already reserved, and a boot of 100, this is 600 + 200 =
    // 800.
    return GetRules().penaltyDeposit - player.shown._balanceReservation + 2 * GetRules().boot;
}

void IndianPoker::TakeDeposit(int seat)
{
    auto& player = _seats[seat].player;
    // Only the shortfall moves, so nothing is taken when the deposit is already full.
    auto const missing = GetRules().penaltyDeposit - player.shown._balanceReservation;
    player.purse->Add(-missing);
    player.shown._balanceReservation += missing;
}

void IndianPoker::SettleUp(int seat)
{
    auto& player = _seats[seat].player;
    // The reserve is set to 0 as it is read, so settling twice pays it back once.
    player.purse->Add(std::exchange(player.shown._balanceReservation, 0));
}

void IndianPoker::StartHand()
{
    _penalty = {};
    TellRound(eRoundState::STATE_ANTEBETTING);
    _room._stakeChip = GetRules().boot;
    for (int const seat : Playing()) {
        PutIntoPot(seat, GetRules().boot);
        TellBet(seat, TYPE_ANTE, GetRules().boot);
    }
    _room._prevBettingBalance = GetRules().boot;
    auto const isShuffled = Deal();
    for (int const seat : Playing())
        ShowHand(seat, Other(seat));
    AfterPause(1, [this, isShuffled] {
        TellRound(isShuffled ? eRoundState::STATE_DECKSHUFFLECARDRECEIVE : eRoundState::STATE_DEFAULTCARDRECEIVE);
        AfterPause(isShuffled ? 6 : 4, [this] {
            TellRound(eRoundState::STATE_USERTURN);
            _room._circleCount = 1;
            // Both seats have put in just the boot, which is the stake, so the opener's call price
            // is 0 and Show would refuse.
            BeginTurn(Other(_room._dealerSlotNumber));
        });
    });
}

bool IndianPoker::Deal()
{
    auto const isShuffled = _deck.empty() || _hands >= GetRules().handsADeck;
    if (isShuffled) {
        _deck = DeckWithout({});
        _hands = 0;
        // The history lists cards that have left this deck, and players reckon with it, so it must
        // be emptied along with each shuffle.
        _room._cardHistory.clear();
    }
    ++_hands;
    for (int const seat : Playing()) {
        auto const next = _nextCards.find(seat);
        // A card set for this seat in _nextCards goes before a random one. Either way it is erased
        // from the deck, so that it is not drawn again in a later hand.
        auto const isPicked = next != _nextCards.end() && !next->second.empty();
        auto const card = isPicked ? next->second.front() : Draw(_deck, _random);
        std::erase_if(_deck, [&](auto& other) { return IsSame(card, other); });
        AcNetData_DeckInfo deck;
        deck._genealogyType = eGenealogyType::TYPE_HIGHTCARDS;
        deck._genealogyCardNumber = card._number;
        deck._cardList = {card};
        _seats[seat].rank = {deck._genealogyType, {card._number}};
        _seats[seat].info._deckList = {deck};
        _seats[seat].info._deckList_joker = {AcNetData_DeckInfo{}};
    }
    _nextCards.clear();
    return isShuffled;
}

bool IndianPoker::IsAwaited(int seat) const
{
    return IsPlaying(seat) && Round() == eRoundState::STATE_USERTURN && seat == _room._currentTurnSlotNumber;
}

std::int64_t IndianPoker::Price(int seat, Prices price) const
{
    // At a stake of 300, a seat that has put in 100 pays 200 to call and, with a boot of 100, at
    // least 300 to raise.
    auto const call = _room._stakeChip - _seats[seat].info._totalBettingBalance;
    return price == Prices::Call ? call : call + GetRules().boot;
}

eGameResult IndianPoker::Act(int seat, Bet bet)
{
    if (seat < 0 || seat >= SeatCount() || !IsAwaited(seat))
        return RESULT_FAIL;
    // Types not handled below, such as a plain call, keep RESULT_FAIL, and a failed bet leaves
    // missedTurns as it was.
    auto result = RESULT_FAIL;
    if (bet.type == TYPE_FOLD)
        Leave(seat), result = RESULT_OK;
    else if (bet.type == TYPE_SHOW || (bet.type == TYPE_ALLIN && bet.amount == 0))
        result = Show(seat, bet.type);
    else if (bet.type == TYPE_RAISE || bet.type == TYPE_ALLIN)
        result = Raise(seat, bet.amount, bet.type);
    if (result == RESULT_OK)
        _seats[seat].missedTurns = 0;
    return result;
}

// Only a player's last points may be less than the smallest raise. Against somebody who has none left it is a show.
eGameResult IndianPoker::Raise(int seat, std::int64_t amount, eBettingType type)
{
    auto const balance = Balance(seat);
    if (amount <= 0 || (amount < Price(seat, Prices::Raise) && type != TYPE_ALLIN))
        return RESULT_FAIL;
    if (amount > balance)
        return LackOfBalance();
    auto const call = Price(seat, Prices::Call);
    // An amount that does not exceed the call cannot lift the stake, so it is treated as a show,
    // which takes no more than the call.
    if (amount <= call || Balance(Other(seat)) == 0)
        return Show(seat, type);
    PutIntoPot(seat, amount);
    // The seat's new total becomes the stake: from 100 put in, paying 300 sets it to 400, and the
    // other seat, at 300, then owes 100.
    _room._stakeChip = _seats[seat].info._totalBettingBalance;
    TellBet(seat, type, amount);
    // The dealer's opponent opens, so a circle is complete once the dealer has bet. The count
    // stops at INT16_MAX instead of overflowing.
    if (seat == _room._dealerSlotNumber && _room._circleCount < INT16_MAX)
        ++_room._circleCount;
    BeginTurn(Other(seat));
    return RESULT_OK;
}

// Puts in what is missing, or all there is, and both turn their cards. Whoever opens has nothing to answer yet.
eGameResult IndianPoker::Show(int seat, eBettingType type)
{
    auto const call = Price(seat, Prices::Call);
    if (call == 0)
        return RESULT_FAIL;
    // Owing 300 with only 100 left puts in 100; GiveBackUncalled then returns the other seat's
    // surplus of 200.
    auto const amount = std::min(call, Balance(seat));
    PutIntoPot(seat, amount);
    TellBet(seat, type, amount);
    GiveBackUncalled();
    _room._showDownType = type == TYPE_ALLIN ? eShowDownType::TYPE_ALLIN : eShowDownType::TYPE_SHOW;
    ShowDown(eRoundState::STATE_SHOWDOWN, 7);
    return RESULT_OK;
}

// Nobody plays for more than the other has put in.
void IndianPoker::GiveBackUncalled()
{
    auto& one = _seats[0];
    auto& other = _seats[1];
    // With totals of 300 and 500, the first seat gets 0 back, the second 200, and the pot shrinks
    // by 200.
    auto const less = std::min(one.info._totalBettingBalance, other.info._totalBettingBalance);
    for (auto seat : {&one, &other}) {
        auto const more = seat->info._totalBettingBalance - less;
        seat->player.purse->Add(more);
        seat->info._totalBettingBalance = less;
        _room._totalPot -= more;
    }
}

void IndianPoker::Leave(int seat)
{
    if (Round() == eRoundState::STATE_SHOWDOWN || Round() == eRoundState::STATE_SHOWDOWNSKIP)
        return Result(); // the hand is decided
    if (Playing().size() < 2 || _room._totalPot == 0)
        return;
    Pack(seat);
}

void IndianPoker::Pack(int seat)
{
    _seats[seat].info._fold = true;
    TellBet(seat, TYPE_FOLD, 0);
    auto& deposit = _seats[seat].player.shown._balanceReservation;
    _penalty._number = static_cast<std::uint8_t>(seat);
    // A deposit smaller than the penalty yields what it has: with 300 left and a penalty of 500,
    // 300 go into the pot and from there to the payout.
    _penalty._penaltyBalance = std::min(GetRules().penalty, deposit);
    deposit -= _penalty._penaltyBalance;
    _room._totalPot += _penalty._penaltyBalance;
    _room._showDownType = eShowDownType::TYPE_NONE;
    ShowDown(eRoundState::STATE_SHOWDOWNSKIP, 2);
}

void IndianPoker::ShowDown(eRoundState state, double seconds)
{
    _shown = Shown();
    for (int seat = 0; seat < SeatCount(); ++seat)
        if (IsTaken(seat))
            ShowHand(seat, Everybody);
    // Callers must set _showDownType before they come here, because the notice copies it.
    AcNetData_SCNotify_ShowDownType notice;
    notice._showDownType = _room._showDownType;
    Tell(notice);
    TellRound(state);
    AfterPause(seconds, [this] { Result(); });
}

void IndianPoker::Result()
{
    auto winners = Playing();
    // When two are still playing, the higher card wins; equal cards leave both as winners, who
    // split the pot.
    if (winners.size() == 2 && _seats[0].rank != _seats[1].rank)
        winners = {_seats[0].rank > _seats[1].rank ? 0 : 1};
    _room._cardHistory.push_back(_shown);
    // Taking the pot out as it is read leaves 0 behind, so the same points cannot be paid a second
    // time.
    auto const share = std::exchange(_room._totalPot, 0) / static_cast<std::int64_t>(winners.size());
    for (int const seat : winners)
        _seats[seat].player.purse->Add(share); // both have put in the same, so nothing is left over
    AcNetData_SCNotify_GameResult result;
    result._winnerReceiveBalance = share;
    result._winnerSlotNumberList.assign(winners.begin(), winners.end());
    // Pack fills this in and StartHand clears it, so a hand that ends in a show lists no penalty.
    if (_penalty._penaltyBalance)
        result._penaltyInfoList = {_penalty};
    Tell(result);
    TellBalances();
    TellRound(winners.size() == 2 ? eRoundState::STATE_DRAWGAMERESULT : eRoundState::STATE_GAMERESULT);
    AfterPause(GetRules().resultSeconds, [this] { EndHand(); });
}

AcNetData_RoomCardHistoryInfo IndianPoker::Shown() const
{
    AcNetData_RoomCardHistoryInfo hand;
    // A seat without cards is skipped, since front() needs an entry.
    for (auto& seat : _seats)
        if (!seat.info._deckList.empty())
            hand._cardInfoList.push_back({{}, seat.info._number, seat.info._deckList.front()._cardList.front()});
    return hand;
}

void IndianPoker::TellBet(int seat, eBettingType type, std::int64_t amount)
{
    AcNetData_SCNotify_Betting notice;
    notice._slotNumber = static_cast<std::uint8_t>(seat);
    notice._bettingType = type;
    // Pot, stake and balance are read at this moment, so a bet must be booked before it is told.
    notice._totalPot = _room._totalPot;
    notice._bettingBalance = amount;
    notice._stakeBalance = _room._stakeChip;
    notice._bettingUserBalance = Balance(seat);
    notice._allInChipSlotList.resize(_seats.size());
    Tell(notice);
}

}
