/*
 * Plays three kinds of machine: ordinary slots, an attendance machine that follows a streak of
 * days, and a roulette with a gauge. Play picks the kind by machine id, and Answer checks the
 * lock, finds the machine's row and sends the reply. A play settles its price first, then draws,
 * then stores the winnings as a prize under a new id. The item itself is handed over when a claim
 * names that id, or when PayPrizes empties the list.
 */
#include "practice/SlotMachines.h"
#include "data/tables/SlotMachineBaseTable.h"
#include "data/tables/SlotMachineBetTable.h"
#include "practice/Answers.h"
#include "practice/Belongings.h"
#include "practice/PracticeServer.h"
#include "protocol/lobby/SlotMachine.h"

using namespace protocol::frontend::lobby;
using namespace Brenvik::Dalmora::Table;
using enum eGameResult;

namespace practice {

// What was won is kept until it is claimed.
static std::int64_t KeepPrize(Client& client, int itemDataId, std::int64_t count)
{
    // An id of 0 tells the player that there is nothing to claim, and no record is made.
    if (count <= 0)
        return 0;
    auto& progress = client.account->progress;
    auto& prize = progress.prizes.emplace_back();
    // The id joins the user's id with a running number: user 42 whose lastNumber was 6 gets 42 *
    // 100,000 + 7 = 4,200,007. The number rises with each prize, so no two prizes of an account
    // share an id.
    prize.uId = client.account->user._uId * 100'000 + ++progress.lastNumber;
    prize.itemDataId = itemDataId;
    prize.count = count;
    client.server.accounts.Save();
    return prize.uId;
}

static eGameResult ClaimPrize(Client& client, std::int64_t uId, std::int64_t& value)
{
    auto& prizes = client.account->progress.prizes;
    auto const found = std::ranges::find(prizes, uId, &Prize::uId);
    if (found == prizes.end())
        return RESULT_NOTEXIST;
    // This has to be a copy, since the erase would leave a reference dangling. The prize leaves
    // the list before it is given, so a second claim of the same id finds nothing.
    auto const prize = *found;
    prizes.erase(found);
    Belongings belongings{client};
    belongings.Give(prize.itemDataId, prize.count);
    belongings.TellChanges();
    value = prize.count;
    return RESULT_OK;
}

// Hands over all unclaimed prizes together. It takes the server and the account in place of a
// Client, so a caller can use it without having one.
void PayPrizes(PracticeServer& server, Account& account)
{
    // The account's list is emptied before the first item is given, and the loop runs over the
    // list that was moved out.
    for (auto const& prize : std::exchange(account.progress.prizes, {}))
        Belongings{server, account}.Give(prize.itemDataId, prize.count);
}

static Symbols NextDraw(Client& client, const SlotMachineBaseTableData& machine)
{
    // A draw set beforehand serves for one play: the exchange leaves an empty one behind for the
    // next.
    return std::exchange(client.server.nextDraws[machine.Id], {});
}

// The jackpot grows all day long.
static std::int64_t JackPot(DateTime now) { return 5'000'000 + (now - now.Date()) / 1000 * 30; }

static eGameResult PlaySlots(Client& client, const AcNetData_CSReq_SlotMachinePlay& request,
    const SlotMachineBaseTableData& machine, AcNetData_SCRes_SlotMachinePlay& answer)
{
    auto const bets = SlotMachineBetTable::Instance().GetDatas(machine.BetGroup);
    // The stake comes from the request, so it must match one of the bets in the machine's group
    // before it is used for price and winnings.
    if (std::ranges::none_of(bets, [&](auto& bet) { return bet->UseItemValue == request._bettingPoint; }))
        return RESULT_FAIL;
    if (auto const result = Belongings{client}.PayWith(machine.UseItemId, request._bettingPoint); result != RESULT_OK)
        return result;
    auto const spin = SpinReels(client.server.random, NextDraw(client, machine));
    answer._symbolDataIdList = spin.symbols;
    answer._rewardDataIdList = spin.rewards;
    // Winnings add up over all rewards. A stake of 1,000 with a TimesBet of 15 adds 1,000 * 15 / 5
    // = 3,000, whereas a jackpot ignores the stake.
    for (int const reward : spin.rewards)
        answer._acquireChip +=
            IsJackPot(reward) ? JackPot(client.server.Date()) : request._bettingPoint * TimesBet(reward) / 5;
    answer._rewardUId = KeepPrize(client, machine.ExchangeItemId, answer._acquireChip);
    return RESULT_OK;
}

// One play a day is free, the others cost something.
static eGameResult PayForPlay(Client& client, const SlotMachineBaseTableData& machine, int& free, DateTime last)
{
    // The first play on a new date refills the free plays. The counter is the account's own,
    // passed by reference, but the date is a copy: the callers store the new date after this has
    // succeeded.
    if (last.Date() != client.server.Date().Date())
        free = machine.FreeSpinMaxCount;
    if (free > 0) {
        --free;
        return RESULT_OK;
    }
    Belongings belongings{client};
    // Coupon ids of 1 and below count as no coupon. Coupons go before the machine's usual price,
    // and only a stack that covers the whole coupon price is used.
    auto const coupons = machine.CouponItemId > 1 ? belongings.FindKind(machine.CouponItemId) : nullptr;
    if (coupons && coupons->_count >= machine.CouponItemValue) {
        belongings.Take(*coupons, machine.CouponItemValue);
        belongings.TellChanges();
        return RESULT_OK;
    }
    return belongings.PayWith(machine.UseItemId, machine.UseItemValue);
}

static eGameResult PlayAttendance(Client& client, const AcNetData_CSReq_SlotMachinePlay&,
    const SlotMachineBaseTableData& machine, AcNetData_SCRes_SlotMachineAttendancePlay& answer)
{
    auto& user = client.account->user;
    auto const now = client.server.Date();
    // The payment must see the old date, so the new one is stored further down. A play that cannot
    // be paid for leaves the streak as it was.
    auto const result = PayForPlay(client, machine, user._attendanceSlotMachineEnableCount, user._lastAttendanceDate);
    if (result != RESULT_OK)
        return result;
    // Only dates count, not hours: a play at 23:50 and one at 00:10 are one day apart.
    auto const days = (now.Date() - user._lastAttendanceDate.Date()) / DateTime::MillisecondsADay;
    auto& streak = user._attendanceAccumulateCount;
    // With a streak of 4, another play on the same day keeps 4, one on the next day makes 5, and
    // one after a longer gap starts again at 1. The max lifts a streak of 0 to 1.
    streak = days == 0 ? std::max(streak, 1) : days == 1 ? streak + 1 : 1;
    user._lastAttendanceDate = now;

    // The streak is brought up to date first because the draw depends on it.
    auto const draw = DrawAttendance(client.server.random, streak, NextDraw(client, machine));
    answer._symbolDataIdList = draw.symbols;
    answer._lastAttendanceDate = now;
    answer._attendanceSlotMachineEnableCount = user._attendanceSlotMachineEnableCount;
    answer._attendanceAccumulateCount = streak;
    answer._acquireChip = draw.count;
    answer._rewardUId = KeepPrize(client, draw.itemDataId, draw.count);
    return RESULT_OK;
}

// A full gauge gives one turn with nothing but the best piece.
static eGameResult PlayRoulette(Client& client, const AcNetData_CSReq_SlotMachinePlay&,
    const SlotMachineBaseTableData& machine, AcNetData_SCRes_SlotMachineRoulettePlay& answer)
{
    auto& user = client.account->user;
    auto const result = PayForPlay(client, machine, user._rouletteFreeCount, user._rouletteFreeUpdateDateTime);
    if (result != RESULT_OK)
        return result;
    user._rouletteFreeUpdateDateTime = client.server.Date();
    // The gauge is tested before it moves. With a FeverValue of 10, the turns that start at 0 to 9
    // are ordinary and raise it to 10; the next turn is the fever one and sets it back to 0.
    bool const isFever = user._rouletteFeverCount >= machine.FeverValue;
    user._rouletteFeverCount = isFever ? 0 : user._rouletteFeverCount + 1;

    auto const piece = TurnWheel(client.server.random, machine.BetGroup, isFever, NextDraw(client, machine));
    answer._symbolDataId = piece.symbols.front();
    answer._rouletteFeverCount = user._rouletteFeverCount;
    answer._rouletteFreeCount = user._rouletteFreeCount;
    answer._rouletteFreeUpdateDateTime = user._rouletteFreeUpdateDateTime;
    answer._acquireValue = piece.count;
    answer._rewardUId = KeepPrize(client, piece.itemDataId, piece.count);
    return RESULT_OK;
}

// Reply follows from the play function that is passed in, so each kind of machine answers with its
// own message. The row is dereferenced only after the lock and null tests.
template <class Reply>
static void Answer(Client& client, const AcNetData_CSReq_SlotMachinePlay& request, eContentMainLockType lock,
    eGameResult (*play)(Client&, const AcNetData_CSReq_SlotMachinePlay&, const SlotMachineBaseTableData&, Reply&))
{
    Reply answer;
    auto const machine = SlotMachineBaseTable::Instance().GetData(request._slotMachineDataId);
    answer._result = client.server.locked.contains(lock) ? RESULT_CONTENTLOCK
        : machine                                        ? play(client, request, *machine, answer)
                                                         : RESULT_NOTEXIST;
    client.Send(answer);
}

// One request type has three possible reply types, so this returns no result and leaves the
// sending to Answer.
static void Play(Client& client, AcNetData_CSReq_SlotMachinePlay& request)
{
    if (request._slotMachineDataId == RouletteMachine)
        Answer(client, request, eContentMainLockType::TYPE_ROULETTE, PlayRoulette);
    else if (request._slotMachineDataId == AttendanceMachine)
        Answer(client, request, eContentMainLockType::TYPE_ATTENDANCE, PlayAttendance);
    else
        Answer(client, request, eContentMainLockType::TYPE_SLOTMACHINE, PlaySlots);
}

static eGameResult JackPotPoint(
    Client& client, AcNetData_CSReq_SlotMachineJackPotPoint&, AcNetData_SCRes_SlotMachineJackPotPoint& answer)
{
    // The amount rises by 30 a second and starts over at midnight: at 01:00 it is 5,000,000 +
    // 3,600 * 30 = 5,108,000. PlaySlots pays by the same formula.
    answer._jackPotPoint = JackPot(client.server.Date());
    return RESULT_OK;
}

static eGameResult Claim(
    Client& client, AcNetData_CSReq_SlotMachinePlayReward& request, AcNetData_SCRes_SlotMachinePlayReward& answer)
{
    return ClaimPrize(client, request._rewardUid, answer._acquireValue);
}

static eGameResult ClaimFromWheel(Client& client, AcNetData_CSReq_SlotMachineRoulettePlayReward& request,
    AcNetData_SCRes_SlotMachineRoulettePlayReward& answer)
{
    // All machines keep their prizes in one list, so this differs from Claim only in its message
    // types.
    return ClaimPrize(client, request._rewardUid, answer._acquireValue);
}

static Answers const machineAnswers{Play, JackPotPoint, Claim, ClaimFromWheel};

}
