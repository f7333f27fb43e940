/*
 * Plays the slot machine: the bet, the spin, the result and, with auto-spin, the next round. Spin
 * starts the drums at once and sends the bet; the answer gives the drums their symbols and tells
 * them to stop. They report back through SlotFinish, where the last one claims the win, frees the
 * controls and starts the showing of the result. The jackpot amount is asked for on a timer of its
 * own, apart from the play.
 */
#include "progression/minigames/SlotUI.h"
#include "data/tables/SlotMachineSymbolProbTable.h"
#include "engine/Layout.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

static Registered<SlotUI> const registerSlotUI{"SlotUI"};

static constexpr int betGroup = 1;
static constexpr Colour affordable{1, 1, 1}, tooHigh{1, 0.35f, 0.32f};

// The face of each drum that a pay line goes through.
static constexpr int resultIndex[5][3] = {{2, 2, 2}, {1, 1, 1}, {0, 0, 0}, {2, 1, 0}, {0, 1, 2}};

static std::int64_t Points() { return AcUserInfo::User().QuovaPoint(); }

void SlotUI::Open()
{
    SendPacket_req_slotMachineJackPotPoint(UnderOverlay{this, [this](eGameResult result, std::int64_t points) {
        if (result == eGameResult::RESULT_OK)
            _jackpot->FixQPValue(points);
        // The window opens after a failed answer too; only the new amount is missing then.
        UIWindow::Open();
    }});
}

void SlotUI::Start()
{
    UIWindow::Start();
    _minusButton->OnClick(this, [this] { ChangeBet(currentBetIndex - 1); });
    _plusButton->OnClick(this, [this] { ChangeBet(currentBetIndex + 1); });
    _maxButton->OnClick(this, [this] { ChangeBet(HighestBetWithin(Points())); });
    _spinButton->OnClick(this, [this] { Spin(); });
    _holdSpin->OnHeld(this, [this] { SetAutonSpin(true); });
    _autoSpinButton->OnClick(this, [this] { SetAutonSpin(false); });
    for (std::size_t i = 0; i < slotLines.size(); ++i)
        slotLines[i].OnFinished(this, [=, this] { SlotFinish(static_cast<int>(i)); });
}

// It begins with the bet that suits the balance.
void SlotUI::Refresh()
{
    betTableDataList = Table::SlotMachineBetTable::Instance().GetDatas(betGroup);
    // With needs of 0, 1000 and 5000 and a balance of 3000, the loop ends at 1. If none fits, 1
    // stays, and RefreshBetState clamps it for a shorter table.
    currentBetIndex = 1;
    for (std::size_t i = 0; i < betTableDataList.size(); ++i)
        if (betTableDataList[i]->NeddItemValue <= Points())
            currentBetIndex = static_cast<int>(i);
    _win->FixQPValue(0);
    ResetLine();
    RefreshBetState();
}

void SlotUI::OnEnable()
{
    _subscriptions.WatchChanges(Points, [this](std::int64_t) { RefreshBetState(); });
    RestartJackpot();
}

void SlotUI::OnDisable()
{
    _subscriptions.Clear();
    // A win whose drums still turn is claimed here, and a later answer will not touch them.
    _play.Leave();
    isPlaying = false;
    SetAutonSpin(false);
}

std::int64_t SlotUI::LowestBet() const
{
    // Without bets nothing can be paid, so Spin and ChangeBet stop at their first check. Otherwise
    // the first row counts as the lowest, which needs a table in rising order.
    return betTableDataList.empty() ? INT64_MAX : betTableDataList.front()->UseItemValue;
}

int SlotUI::HighestBetWithin(std::int64_t points) const
{
    int highest = -1;
    for (std::size_t i = 0; i < betTableDataList.size(); ++i)
        if (betTableDataList[i]->UseItemValue <= points)
            highest = static_cast<int>(i);
    return highest;
}

void SlotUI::ChangeBet(int index)
{
    if (Points() < LowestBet())
        return;
    // The index may lie outside the table, as RefreshBetState brings it into range.
    currentBetIndex = index;
    RefreshBetState();
}

void SlotUI::RefreshBetState()
{
    int const last = static_cast<int>(betTableDataList.size()) - 1;
    currentBetIndex = std::clamp(currentBetIndex, 0, std::max(0, last));
    bet = last < 0 ? 0 : betTableDataList[static_cast<std::size_t>(currentBetIndex)]->UseItemValue;
    bool const canPay = last >= 0 && Points() >= bet;
    _bet->SetText(ConvertNumber::GetQPNumber(bet, static_cast<int>(*_bet->fontSize), false));
    _bet->colour = canPay ? affordable : tooHigh;
    // A play under way does not switch this button off; Spin turns such a press away.
    _spinButton->SetInteractable(canPay);
    _maxButton->SetInteractable(!isPlaying && Points() >= LowestBet());
    _minusButton->SetInteractable(!isPlaying && currentBetIndex > 0);
    // With bets of 10, 50 and 100 and a balance of 60, it leads up to 50 and no further.
    _plusButton->SetInteractable(!isPlaying && currentBetIndex < HighestBetWithin(Points()));
}

// What has not come leaves the amount as it is.
void SlotUI::AskForJackpot()
{
    SendPacket_req_slotMachineJackPotPoint({this, [this](eGameResult result, std::int64_t points) {
        // A window that has gone ends the asking here. Otherwise a failed answer, too, leads to
        // the next request after five seconds.
        if (!Active())
            return;
        if (result == eGameResult::RESULT_OK)
            _jackpot->SetQPValue(points);
        RestartJackpot();
    }});
}

void SlotUI::RestartJackpot()
{
    _refreshJackpot.Stop();
    _refreshJackpot = StartRoutine(WaitForJackpot());
}

Routine SlotUI::WaitForJackpot()
{
    co_await Seconds(5);
    AskForJackpot();
}

void SlotUI::SetAutonSpin(bool flag)
{
    autoSpin = flag;
    _autoSpinButton->Object().SetActive(flag);
    _spinButton->Object().SetActive(!flag);
    if (flag)
        Spin();
}

void SlotUI::Spin()
{
    if (isPlaying || Points() < LowestBet())
        return;
    // A bet of 100 with 60 points left becomes 50 if the bets below are 10 and 50. The check above
    // has made sure that the lowest one fits.
    if (Points() < bet)
        ChangeBet(HighestBetWithin(Points())); // an automatic one goes on with less
    // Set before the request, so that another press cannot send a second one, and before the
    // refresh, which switches off the bet buttons by it.
    isPlaying = true;
    RefreshBetState();
    SlotStart();
    auto const play = _play.Begin();
    SendPacket_req_slotMachinePlay(bet, {this, [this, play](const Answer& answer) { TakeAnswer(play, answer); }});
}

void SlotUI::SlotStart()
{
    _showResult.Stop();
    ResetLine();
    for (auto& drum : slotLines)
        drum->StartMove();
    for (auto& light : attendanceSlotLights)
        light->SpeedEffect();
    for (auto& light : _frameLights)
        light->SetActive(true);
}

void SlotUI::ResetLine()
{
    HideLines();
    for (auto& drum : slotLines)
        drum->SetDisable(false);
}

void SlotUI::TakeAnswer(int play, const Answer& answer)
{
    if (!_play.Take(play, answer._acquireChip > 0 ? answer._rewardUId : 0))
        return;
    if (answer._result != eGameResult::RESULT_OK)
        return GiveUp(answer._result);
    rewardDataIdList = answer._rewardDataIdList;
    // There is one reward for each pay line; a short list is filled up with 0, which counts as no
    // win.
    rewardDataIdList.resize(std::size(resultIndex));
    resultWin = answer._acquireChip;
    // The drums need their symbols before they stop, and isWild has to be known for the last one's
    // longer turn.
    ReadSymbols(answer._symbolDataIdList);
    for (std::size_t i = 0; i < slotLines.size(); ++i)
        slotLines[i].StopMove(isWild && i + 1 == slotLines.size());
    if (autoSpin && Points() < LowestBet())
        SetAutonSpin(false);
    RefreshBetState();
}

// Row by row, three drums each. One that is missing or unknown shows as whatever is on its drum.
void SlotUI::ReadSymbols(std::vector<int> ids)
{
    ids.resize(9, -1);
    // The ids run by rows but a drum is a column: the second drum takes places 1, 4 and 7, from
    // above to below.
    for (std::size_t i = 0; i < slotLines.size(); ++i)
        slotLines[i].SetIndex(ids[i], ids[i + 3], ids[i + 6]);
    auto const isJoker = [&](std::size_t place) {
        auto const symbol = Table::SlotMachineSymbolProbTable::Instance().GetData(ids[place]);
        return symbol && symbol->SymbolType == eSlotMachineSymbolType::TYPE_WILD;
    };
    isWild = false;
    // Two jokers at the left of a row are enough; in the middle row these are places 3 and 4.
    for (std::size_t const row : {0, 3, 6})
        isWild = isWild || (isJoker(row) && isJoker(row + 1));
}

void SlotUI::SlotFinish(int order)
{
    // FastMove takes the place of the last drum's long turn, so that drum reports once, at the end
    // of the new one.
    if (order == 1 && isWild)
        slotLines[2].FastMove();
    if (order != 2)
        return;
    _play.Claim();
    // The play is over from here, so a new spin may begin while the result is shown; SlotStart
    // stops that routine.
    EndSpin();
    _showResult = StartRoutine(ShowResult());
}

void SlotUI::EndSpin()
{
    isPlaying = false;
    for (auto& light : _frameLights)
        light->SetActive(false);
    for (auto& light : attendanceSlotLights)
        light->BasicEffect();
    RefreshBetState();
}

void SlotUI::GiveUp(eGameResult result)
{
    // A drum stopped this way does not report, so SlotFinish will not come and the play has to be
    // ended here.
    for (auto& drum : slotLines)
        drum->StopAtOnce();
    SetAutonSpin(false);
    EndSpin();
    TellRefusal(result, Wish::Play);
}

bool SlotUI::HasWon() const
{
    return std::ranges::any_of(rewardDataIdList, [](int reward) { return reward != 0; });
}

// With auto-spin, the next one follows.
Routine SlotUI::ShowResult()
{
    if (HasWon()) {
        co_await Seconds(0.3f);
        ShowWin();
        // This loop does not return by itself, so the steps after it are reached only with
        // auto-spin.
        if (!autoSpin)
            co_await FinishResultLoop();
        co_await Seconds(0.1f);
        co_await FinishResult(true);
        co_await Seconds(1);
    } else {
        _win->FixQPValue(resultWin);
    }
    co_await Seconds(1);
    if (autoSpin)
        Spin();
}

void SlotUI::ShowWin()
{
    _win->FixQPValue(0);
    _win->SetQPValue(resultWin);
    for (auto& drum : slotLines)
        drum->SetDisable(true);
    RestartJackpot();
}

// Line by line, or all at once.
Routine SlotUI::FinishResult(bool skip)
{
    auto const count = std::ranges::count_if(rewardDataIdList, [](int reward) { return reward != 0; });
    for (std::size_t line = 0; line < _resultLines.size() && line < rewardDataIdList.size(); ++line) {
        if (!rewardDataIdList[line])
            continue;
        if (!skip)
            co_await Seconds(0.3f);
        for (std::size_t drum = 0; drum < slotLines.size(); ++drum) {
            slotLines[drum].OnSymbol(resultIndex[line][drum]);
            if (!skip)
                co_await Seconds(0.2f);
        }
        _resultLines[line].SetActive(true);
        if (skip)
            continue;
        co_await Seconds(0.5f);
        // A single line stays lit, while several take turns and each is cleared before the next.
        if (count > 1)
            HideLines();
    }
    co_await Seconds(0.1f);
}

void SlotUI::HideLines()
{
    for (auto& line : _resultLines)
        line->SetActive(false);
    for (auto& drum : slotLines)
        drum->ResetSymbol();
}

// Until the next spin.
Routine SlotUI::FinishResultLoop()
{
    for (;;) {
        co_await Seconds(0.1f);
        co_await FinishResult(false);
        co_await Seconds(0.5f);
        co_await FinishResult(true);
        co_await Seconds(2);
        // Clears the lines that were shown together, so that the next round begins with none.
        HideLines();
    }
}

}
