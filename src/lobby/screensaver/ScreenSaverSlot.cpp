/*
 * Follows the Teen Patti table that has this slot's order number, and counts hands, wins and the
 * change in chips from the moment it is enabled. OnEnable sets the starting point and watches
 * which table holds the place. When that changes, RefreshSlot drops what it watched at the old
 * table and starts on the new one.
 */
#include "lobby/screensaver/ScreenSaverSlot.h"
#include "data/tables/GameRoomTable.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/AcUserInfo.h"

namespace Brenvik::Dalmora {

static Registered<ScreenSaverSlot> const registerScreenSaverSlot{"ScreenSaverSlot"};

static constexpr int notPlaying = 90044;

static std::shared_ptr<AcEnterRoomInfo> TeenPattiTable(int order)
{
    for (auto& table : AcUserInfo::Instance()._enterRoomDic)
        if (table->_multiGameOrder == order && table->_netData_room->_gameCategory == eGameCategory::CATEGORY_TEENPATTI)
            return table;
    return nullptr;
}

// The seat decides first; the round matters only to a player who neither waits nor merely attends.
static int SentenceOf(eRoomSlotState seat, eRoundState round)
{
    if (seat == eRoomSlotState::STATE_WAIT)
        return 100004;
    if (seat == eRoomSlotState::STATE_ATTEND)
        return 90004;
    switch (round) {
    case eRoundState::STATE_GAMESTART:
        return 90005;
    case eRoundState::STATE_DEFAULTCARDRECEIVE:
        return 90003;
    case eRoundState::STATE_GAMERESULT:
        return 90043;
    default:
        return 90002;
    }
}

void ScreenSaverSlot::OnEnable()
{
    playCount = winCount = 0;
    // The change is counted from here: 1500 now and 1800 later shows a gain of 300.
    currentChip = Chips();
    _chip->FixValue(currentChip);
    _changeChip->FixSignValue(0);
    bool const plays = TeenPattiTable(_oder) != nullptr;
    _play->SetText(plays ? "0" : "-");
    _winRate->SetText(plays ? "0%" : "-");
    if (!plays)
        _changeChip->Object().Get<Text>()->SetText("-");
    // This watch has a group of its own because RefreshSlot clears the other one, and the slot
    // must go on noticing new tables after that.
    _tables.Watch([this] { return TeenPattiTable(_oder); }, [this](auto&) { RefreshSlot(); });
}

void ScreenSaverSlot::OnDisable()
{
    _tables.Clear();
    disposalbles.Clear();
}

void ScreenSaverSlot::RefreshSlot()
{
    disposalbles.Clear();
    if (auto const table = TeenPattiTable(_oder))
        Watch(table);
    else
        _state->SetIndex(notPlaying);
}

// A table without a safe counts as 0 chips.
std::int64_t ScreenSaverSlot::Chips() const
{
    for (auto& safe : AcUserInfo::User()._safeInfoList)
        if (safe._number == _oder)
            return safe.Chip();
    return 0;
}

void ScreenSaverSlot::Watch(const std::shared_ptr<AcEnterRoomInfo>& table)
{
    disposalbles.Watch([this] { return Chips(); },
        [this](std::int64_t chips) {
            _chip->SetValue(chips);
            _changeChip->SetSignValue(chips - currentChip);
        });
    // Seat and round are watched as a pair, so a change of either is noticed. The captured pointer
    // keeps the table alive until the group is cleared.
    auto const states = [table] {
        auto const seat = table->SeatOf(AcUserInfo::User()._uId);
        return std::pair{seat ? seat->_state : eRoomSlotState::STATE_WAIT, table->_currentRoundState};
    };
    disposalbles.Watch(states, [this, table](auto& state) {
        auto const [seat, round] = state;
        _state->SetIndex(SentenceOf(seat, round));
        // Only a result reached while the player is in the hand counts. A missing seat was read as
        // STATE_WAIT and returns here, which is why the seat is used below without a test.
        if (seat != eRoomSlotState::STATE_GAMEPLAY || round != eRoundState::STATE_GAMERESULT)
            return;
        CountHand(std::ranges::count(
                      table->_winnerSlotNumberList, static_cast<int>(table->SeatOf(AcUserInfo::User()._uId)->_number))
            > 0);
    });
}

void ScreenSaverSlot::CountHand(bool isWon)
{
    // Counted before the division, so the divisor is at least 1: one win in four hands shows 25%.
    ++playCount;
    winCount += isWon;
    _play->SetText(std::to_string(playCount));
    _winRate->SetText(Orvo::Format("{0:0%}", static_cast<double>(winCount) / playCount));
}

}
