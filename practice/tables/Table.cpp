/*
 * Keeps the seats, the money and the timing of a table, whatever game is played at it. Step drives
 * it: it runs the one waiting action once that is due, or begins a countdown when nothing waits.
 * Sit and StandUp change the seats, and the Tell methods send each change out as a notice. Cards
 * stay in the seats and leave them only through ShowHand and SeatFor, which know who may see them.
 */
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
    // The action is taken out before it runs, because it may itself call After, and that one must
    // remain.
    if (_next && now >= _due)
        std::exchange(_next, nullptr)();
    else if (!_next && MayStart())
        CountDown();
}

void Table::After(double seconds, std::function<void()> next)
{
    // Counts from the time of the last Step, and replaces whatever was waiting. An answer given in
    // time thus cancels its own time limit.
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

const Player* Table::FindPlayer(std::int64_t userUid) const
{
    auto const seat = SeatOf(userUid);
    return seat < 0 ? nullptr : &_seats[seat].player;
}

std::int64_t Table::DepositOf(int seat) const { return seat < 0 ? 0 : _seats[seat].player.shown._balanceReservation; }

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

// The house gives it, or has it.
void Table::SetBalance(int seat, std::int64_t balance)
{
    // Raising 500 to 800 adds 300 to the purse and takes 300 from the house, so the sum of all
    // money stays the same.
    auto const more = balance - Balance(seat);
    _seats.at(seat).player.purse->Add(more);
    house -= more;
    TellBalances();
}

bool Table::IsPlaying(int seat) const
{
    auto const& info = _seats.at(seat).info;
    // Packing only sets the fold mark; the seat stays in the hand's state until the hand ends.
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
    // At least one seat must be playing, or this would not end. If only the given seat plays, it
    // comes back to that one.
    do
        seat = (seat + 1) % SeatCount();
    while (!IsPlaying(seat));
    return seat;
}

eGameResult Table::Sit(int seat, Player player)
{
    if (SeatOf(player.shown._uId) >= 0)
        return RESULT_ATTEND_ALREADYATTEND;
    // The range is tested first, since IsTaken throws for a seat that does not exist.
    if (seat < 0 || seat >= SeatCount() || IsTaken(seat))
        return RESULT_ATTEND_NOTEMPTY;
    if (player.purse->Balance() < LeastBalance(player))
        return LackOfBalance();
    _seats[seat].player = std::move(player);
    // Not yet in the hand: only Clear puts the seat into the next one.
    _seats[seat].info._state = eRoomSlotState::STATE_ATTEND;
    TakeDeposit(seat);
    TellSeat(seat);
    return RESULT_OK;
}

// Each reason has its own message type, so the callable passed in is generic and fills in the slot
// number of whichever it gets.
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
    // Leaving the hand comes first, while cards, bets and purse are still in the seat.
    if (IsPlaying(seat))
        Leave(seat);
    auto const tell = [&](auto notice) {
        notice._slotNumber = static_cast<std::uint8_t>(seat);
        Tell(notice, seat);
    };
    TellReason(tell, reason);
    // Kept by user, not by seat, because the seat is emptied below. Who goes by choice is not
    // noted.
    if (reason != StandUpReason::Own && GetRules().category == eGameCategory::CATEGORY_INDIANPOKER)
        _sentAway[_seats[seat].player.shown._uId] = reason;
    // Must come before the seat is emptied, since the deposit is kept with the player.
    SettleUp(seat);
    for (auto& other : _seats)
        if (!other.shownTo.empty())
            other.shownTo[seat] = false; // whoever sits here next has seen nothing
    // This also sets the slot number to zero, so it has to be put back.
    _seats[seat] = {};
    _seats[seat].info._number = static_cast<std::uint8_t>(seat);
    TellSeat(seat);
}

std::optional<StandUpReason> Table::TakeSentAway(std::int64_t userUid)
{
    // Extracting removes the entry, so a second call finds nothing.
    auto const found = _sentAway.extract(userUid);
    return found ? std::optional{found.mapped()} : std::nullopt;
}

eGameResult Table::LackOfBalance() const { return GetRules().isForPoints ? RESULT_LACKQUOVAPOINT : RESULT_LACKCHIP; }

void Table::PutIntoPot(int seat, std::int64_t amount)
{
    // Nothing is checked here; the caller makes sure that the purse can pay. The seat's total is
    // what CallOff later gives back.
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
    // The end time goes out with every state, so whoever starts a countdown sets it before calling
    // this.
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
    // The mark is kept as well as the message sent, so that RoomFor shows the hand to who asks
    // later. The seat must have been dealt cards.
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
    // The order of the tests matters: those who only watch have the number -1, and the list is
    // empty until the first hand, so neither may reach the index.
    if (!shown.isOpen && (viewer < 0 || shown.shownTo.empty() || !shown.shownTo[viewer])) {
        info._deckList.clear();
        info._deckList_joker.clear();
    }
    return info;
}

AcNetData_RoomInfo Table::RoomFor(int seat) const
{
    auto room = _room;
    // The stored room has no seats. Each viewer gets fresh copies, so removing cards for one takes
    // them from nobody else.
    for (int number = 0; number < SeatCount(); ++number)
        room._slotList.push_back(std::make_shared<AcNetData_RoomSlotInfo>(SeatFor(number, seat)));
    return room;
}

}
