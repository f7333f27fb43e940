#include "practice/tables/Table.h"
#include "protocol/game/Hand.h"
#include "protocol/game/RoomState.h"
#include "protocol/game/Seat.h"

using namespace protocol::frontend::game;
using enum eGameResult;

namespace practice {

Table::Table(Settings settings) : _settings(std::move(settings)), _random(_settings.seed)
{
    auto const& rules = GetRules();
    _room._roomIndex = RoomIndex();
    _room._roomDataId = rules.roomDataId;
    _room._turnLimitSecond = rules.turnSeconds;
    _room._potLimitOnOffType = rules.hasPotLimit ? ePotLimitOnOffType::TYPE_USE : ePotLimitOnOffType::TYPE_NONE;
    _room._blindRoundMaxCount = static_cast<std::int16_t>(rules.blindRounds);
    _room._gameCategory = rules.category;
    _seats.resize(rules.Seats());
    for (int seat = 0; seat < SeatCount(); ++seat)
        _seats[seat].info._number = static_cast<std::uint8_t>(seat);
}

void Table::Step(double now)
{
    _now = now;
    if (_next && now >= _due)
        std::exchange(_next, nullptr)();
    else if (!_next && MayStart())
        CountDown();
}

void Table::After(double seconds, std::function<void()> next)
{
    _due = _now + seconds;
    _next = std::move(next);
}

int Table::SeatOf(std::int64_t userUid) const
{
    for (int seat = 0; seat < SeatCount(); ++seat)
        if (IsTaken(seat) && _seats[seat].player.shown._uId == userUid)
            return seat;
    return -1;
}

int Table::FreeSeat() const
{
    for (int seat = 0; seat < SeatCount(); ++seat)
        if (!IsTaken(seat))
            return seat;
    return -1;
}

int Table::PlayerCount() const
{
    return static_cast<int>(std::ranges::count_if(_seats, [](auto& seat) { return seat.player.purse != nullptr; }));
}

bool Table::IsPlaying(int seat) const
{
    auto const& info = _seats.at(seat).info;
    return info._state == eRoomSlotState::STATE_GAMEPLAY && !info._fold;
}

std::vector<int> Table::Playing() const
{
    std::vector<int> playing;
    for (int seat = 0; seat < SeatCount(); ++seat)
        if (IsPlaying(seat))
            playing.push_back(seat);
    return playing;
}

int Table::NextPlaying(int seat) const
{
    do
        seat = (seat + 1) % SeatCount();
    while (!IsPlaying(seat));
    return seat;
}

eGameResult Table::Sit(int seat, Player player)
{
    if (SeatOf(player.shown._uId) >= 0)
        return RESULT_ATTEND_ALREADYATTEND;
    if (seat < 0 || seat >= SeatCount() || IsTaken(seat))
        return RESULT_ATTEND_NOTEMPTY;
    if (player.purse->Balance() < LeastBalance(player))
        return LackOfBalance();
    _seats[seat].player = std::move(player);
    _seats[seat].info._state = eRoomSlotState::STATE_ATTEND;
    TakeDeposit(seat);
    TellSeat(seat);
    return RESULT_OK;
}

static void TellReason(auto tell, StandUpReason reason)
{
    switch (reason) {
    case StandUpReason::Own:
        return;
    case StandUpReason::LackOfBalance:
        return tell(AcNetData_SCNotify_RoomSlotLackBalanceStandUp{});
    case StandUpReason::MissedTurns:
        return tell(AcNetData_SCNotify_RoomSlotAutoStandUp{});
    case StandUpReason::EndOfMultiTime:
        return tell(AcNetData_SCNotify_RoomSlotLackMultiTimeStandUp{});
    }
}

// Whoever stands up in the middle of a hand packs it.
void Table::StandUp(int seat, StandUpReason reason)
{
    if (!IsTaken(seat))
        return;
    if (IsPlaying(seat))
        Leave(seat);
    auto const tell = [&](auto notice) {
        notice._slotNumber = static_cast<std::uint8_t>(seat);
        Tell(notice, seat);
    };
    TellReason(tell, reason);
    GiveDepositBack(seat);
    for (auto& other : _seats)
        if (!other.shownTo.empty())
            other.shownTo[seat] = false; // whoever sits here next has seen nothing
    _seats[seat] = {};
    _seats[seat].info._number = static_cast<std::uint8_t>(seat);
    TellSeat(seat);
}

bool Table::MayStart() const { return PlayerCount() >= 2; }

void Table::CountDown()
{
    auto const seconds = GetRules().countdownSeconds * pace;
    _room._turnEndDateTime = _settings.date().AddSeconds(seconds);
    TellRoom(eRoomState::STATE_COUNTDOWN);
    TellRound(eRoundState::STATE_READY);
    After(seconds, [this] { Start(); });
}

void Table::Start()
{
    DropOut();
    if (!MayStart())
        return TellRoom(eRoomState::STATE_WAIT);
    Clear();
    _room._dealerSlotNumber = NextPlaying(_room._dealerSlotNumber);
    TellRoom(eRoomState::STATE_GAMEPLAY);
    AcNetData_SCNotify_RoomGameStart start;
    start._gameType = GetRules().game;
    start._dealerSlotNumber = static_cast<std::uint8_t>(_room._dealerSlotNumber);
    Tell(start);
    TellRound(eRoundState::STATE_GAMESTART);
    StartHand();
}

// Puts everybody who sits here into a new hand.
void Table::Clear()
{
    AcNetData_SCNotify_RoomSlotStateChange change;
    for (auto& seat : _seats) {
        if (!seat.player.purse)
            continue;
        TakeDeposit(seat.info._number);
        auto const emoticons = std::move(seat.info._emoticonList);
        seat.info = {};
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
    Await();
    After(GetRules().turnSeconds, [this] { MissTurn(); });
}

void Table::MissTurn()
{
    auto const seat = _room._currentTurnSlotNumber;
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
                seat.info._state = eRoomSlotState::STATE_ATTEND;
                change._roomSlotStateInfo.push_back({{}, seat.info._number, seat.info._state});
            }
        Tell(change);
        TellRoom(eRoomState::STATE_WAIT);
        DropOut();
    });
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

eGameResult Table::LackOfBalance() const { return GetRules().isForPoints ? RESULT_LACKQUOVAPOINT : RESULT_LACKCHIP; }

void Table::PutIntoPot(int seat, std::int64_t amount)
{
    _seats[seat].player.purse->Add(-amount);
    _seats[seat].info._totalBettingBalance += amount;
    _seats[seat].info._prevBettingBalance = amount;
    _room._prevBettingBalance = amount;
    _room._totalPot += amount;
}

void Table::TellRound(eRoundState state)
{
    _room._roundState = state;
    AcNetData_SCNotify_RoundState notice;
    notice._roundState = state;
    Tell(notice);
}

void Table::TellRoom(eRoomState state)
{
    _room._state = state;
    AcNetData_SCNotify_RoomStateChange notice;
    notice._roomState = state;
    notice._gameStartDateTime = _room._turnEndDateTime;
    Tell(notice);
}

void Table::TellSeat(int seat)
{
    AcNetData_SCNotify_RoomSlotInfo notice;
    *notice._roomSlotInfo = SeatFor(seat, Everybody);
    Tell(notice);
}

void Table::TellBalances()
{
    AcNetData_SCNotify_RoomSlotUserBalanceInfo notice;
    for (auto& seat : _seats)
        if (auto const& player = seat.player; player.purse)
            notice._roomSlotUserBalanceInfoList.push_back(
                {{}, seat.info._number, player.shown._uId, player.purse->Balance(), player.shown._balanceReservation});
    Tell(notice);
}

void Table::ShowHand(int seat, int to)
{
    auto& shown = _seats[seat];
    if (to == Everybody)
        shown.isOpen = true;
    else
        shown.shownTo[to] = true;
    AcNetData_SCNotify_CardReceive notice;
    notice._slotNumber = shown.info._number;
    notice._deckInfo = shown.info._deckList.front();
    notice._deckInfo_joker = shown.info._deckList_joker.front();
    Tell(notice, to);
}

AcNetData_RoomSlotInfo Table::SeatFor(int seat, int viewer) const
{
    auto const& shown = _seats[seat];
    auto info = shown.info;
    if (!shown.player.purse)
        return info;
    info._userInfo = shown.player.shown;
    info._userInfo._balance = shown.player.purse->Balance();
    if (!shown.isOpen && (viewer < 0 || shown.shownTo.empty() || !shown.shownTo[viewer])) {
        info._deckList.clear();
        info._deckList_joker.clear();
    }
    return info;
}

AcNetData_RoomInfo Table::RoomFor(int seat) const
{
    auto room = _room;
    for (int number = 0; number < SeatCount(); ++number)
        room._slotList.push_back(std::make_shared<AcNetData_RoomSlotInfo>(SeatFor(number, seat)));
    return room;
}

}
