/*
 * Takes a table from one hand to the next. When MayStart allows it, CountDown leads to Start,
 * which picks the level, sends away who cannot play, clears the seats and leaves the dealing to
 * StartHand. BeginTurn and MissTurn bound the time of each turn. EndHand puts the seats back to
 * attending after a pause, and as nothing waits then, the next Step can count down again.
 */
#include "practice/tables/Table.h"
#include "protocol/game/Hand.h"
#include "protocol/game/RoomState.h"
#include "protocol/game/Seat.h"
#include <stdexcept>

using namespace protocol::frontend::game;

namespace practice {

bool Table::MayStart() const
{
    auto const isStopped = _room._roomOpenType == eRoomOpenType::TYPE_PRIVATE
        && _room._privateRoomPlayState == ePrivateRoomPlayState::STATE_STOP;
    return PlayerCount() >= 2 && !isStopped;
}

void Table::PickLevel()
{
    // The poorest player decides: with 9000, 2500 and 40,000 at the table, the level is chosen for
    // 2500. Start asks only when somebody sits here.
    auto least = INT64_MAX;
    for (int seat = 0; seat < SeatCount(); ++seat)
        if (IsTaken(seat))
            least = std::min(least, Balance(seat));
    auto const rules = _settings.levelFor(GetRules(), least);
    if (rules.roomDataId == GetRules().roomDataId)
        return;
    _settings.rules = rules;
    _room._roomDataId = rules.roomDataId;
    AcNetData_SCNotify_RoomGameRoomDataChange notice;
    notice._gameRoomDataId = rules.roomDataId;
    Tell(notice);
}

void Table::CallOff()
{
    // A step of the hand that still waits would otherwise go on with it.
    _next = nullptr;
    for (auto& seat : _seats)
        if (seat.info._state == eRoomSlotState::STATE_GAMEPLAY) {
            // Never pays back more than the pot still holds. With 300 in the pot and bets of 100
            // and 150 by those still here, 50 are left for the house.
            auto const bet = std::min(std::exchange(seat.info._totalBettingBalance, 0), _room._totalPot);
            seat.player.purse->Add(bet);
            _room._totalPot -= bet;
            seat.info._state = eRoomSlotState::STATE_ATTEND;
        }
    house += std::exchange(_room._totalPot, 0); // of who has left
    TellRoom(eRoomState::STATE_WAIT);
}

void Table::CountDown()
{
    auto const seconds = GetRules().countdownSeconds * pace;
    // Set before TellRoom, which sends it as the time of the start.
    _room._turnEndDateTime = _settings.date().AddSeconds(seconds);
    TellRoom(eRoomState::STATE_COUNTDOWN);
    TellRound(eRoundState::STATE_READY);
    // The seconds are already stretched by the pace, so AfterPause would stretch them twice.
    After(seconds, [this] { Start(); });
}

void Table::Start()
{
    if (_settings.levelFor && PlayerCount() > 0)
        PickLevel();
    // Comes before the question whether to start, since it may leave fewer than two players.
    DropOut();
    if (!MayStart()) {
        TellRound(eRoundState::STATE_NONE); // a client shows the next countdown only if this one has ended
        return TellRoom(eRoomState::STATE_WAIT);
    }
    Clear();
    // Needs the states that Clear has just set, as it looks for playing seats. After dealer 1,
    // with seats 0, 1 and 3 taken, it is 3 and then 0.
    _room._dealerSlotNumber = NextPlaying(_room._dealerSlotNumber);
    TellRoom(eRoomState::STATE_GAMEPLAY);
    AcNetData_SCNotify_RoomGameStart start;
    start._gameType = GetRules().game;
    start._dealerSlotNumber = static_cast<std::uint8_t>(_room._dealerSlotNumber);
    Tell(start);
    TellRound(eRoundState::STATE_GAMESTART);
    StartHand();
}

void Table::SetNextCards(int seat, Cards cards)
{
    constexpr std::size_t mostDealt = 3;
    if (cards.size() > mostDealt)
        throw std::invalid_argument("too many cards for a hand");
    _nextCards[seat] = std::move(cards);
}

// Puts everybody who sits here into a new hand.
void Table::Clear()
{
    AcNetData_SCNotify_RoomSlotStateChange change;
    for (auto& seat : _seats) {
        if (!seat.player.purse)
            continue;
        TakeDeposit(seat.info._number);
        // Saved over the reset below, which wipes everything else of the last hand. The deposit is
        // not in there but with the player.
        auto const emoticons = std::move(seat.info._emoticonList);
        seat.info = {};
        // The reset has wiped the number, so it is worked out from the place in the list.
        seat.info._number = static_cast<std::uint8_t>(&seat - _seats.data());
        seat.info._state = eRoomSlotState::STATE_GAMEPLAY;
        seat.info._emoticonList = emoticons;
        seat.shownTo.assign(_seats.size(), false);
        seat.isOpen = false;
        change._roomSlotStateInfo.push_back({{}, seat.info._number, seat.info._state});
    }
    _room._totalPot = 0;
    _room._stakeChip = 0;
    _room._circleCount = 0;
    _room._prevBettingBalance = 0;
    _room._showDownType = eShowDownType::TYPE_NONE;
    Tell(change);
}

void Table::BeginTurn(int seat)
{
    _room._currentTurnSlotNumber = seat;
    _room._turnEndDateTime = _settings.date().AddSeconds(GetRules().turnSeconds);
    AcNetData_SCNotify_CurrentTurn turn;
    turn._currentTurnSlotNumber = static_cast<std::uint8_t>(seat);
    turn._totalPot = _room._totalPot;
    turn._stakeChip = _room._stakeChip;
    turn._circleCount = _room._circleCount;
    Tell(turn);
    // The higher count tells a new question from the last one, even if the same seat is asked
    // again.
    Await();
    After(GetRules().turnSeconds, [this] { MissTurn(); });
}

void Table::MissTurn()
{
    auto const seat = _room._currentTurnSlotNumber;
    // Read before the fold and written after it, so that the count lasts whatever Act does to it.
    // With a limit of 2, a player with one missed turn now has two and is sent away by DropOut.
    auto const missed = _seats[seat].missedTurns + 1;
    Act(seat, {eBettingType::TYPE_FOLD});
    _seats[seat].missedTurns = missed;
}

void Table::EndHand()
{
    TellRound(eRoundState::STATE_GAMEEND);
    Tell(AcNetData_SCNotify_RoomGameEnd{});
    AfterPause(0.5, [this] {
        AcNetData_SCNotify_RoomSlotStateChange change;
        for (auto& seat : _seats)
            if (seat.info._state == eRoomSlotState::STATE_GAMEPLAY) {
                // From here on, standing up no longer counts as leaving a hand.
                seat.info._state = eRoomSlotState::STATE_ATTEND;
                change._roomSlotStateInfo.push_back({{}, seat.info._number, seat.info._state});
            }
        Tell(change);
        TellRoom(eRoomState::STATE_WAIT);
        // Comes before DropOut, so that balances are checked as they are after the surplus is put
        // away.
        KeepToMaximum();
        DropOut();
    });
}

void Table::KeepToMaximum()
{
    auto const most = GetRules().maxBalance;
    auto const hasMore = [&](auto& seat) { return seat.player.purse && seat.player.purse->Balance() > most; };
    // A maximum of 0 means no limit.
    if (most <= 0 || std::ranges::none_of(_seats, hasMore))
        return;
    for (auto& seat : _seats)
        if (hasMore(seat))
            seat.player.purse->PutAway(most);
    TellBalances();
    Tell(AcNetData_SCNotify_RoomSlotUserBalanceMaxLimitFix{});
}

// Who can only pack does not go on, nor does who has not played.
void Table::DropOut()
{
    for (int seat = 0; seat < SeatCount(); ++seat)
        if (IsTaken(seat) && _seats[seat].missedTurns >= GetRules().missedTurns)
            StandUp(seat, StandUpReason::MissedTurns);
        else if (IsTaken(seat) && Balance(seat) < LeastBalance(_seats[seat].player))
            StandUp(seat, StandUpReason::LackOfBalance);
}

}
