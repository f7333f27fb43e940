/*
 * Lists the ranks of earlier hands in a fixed set of rows, on a panel that slides in and out with
 * a toggle. A whole history clears the rows and fills them again, one row per hand, while a single
 * hand takes the next free row. `currentCount` is both the number of rows in use and the index of
 * the next one.
 */
#include "indian_poker/IndianPokerHistoryPanel.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "ui/AppEvent.h"

namespace Brenvik::Dalmora {

static Registered<IndianPokerHistorySlot> const registerIndianPokerHistorySlot{"IndianPokerHistorySlot"};
static Registered<IndianPokerHistoryPanel> const registerIndianPokerHistoryPanel{"IndianPokerHistoryPanel"};

static constexpr float openX = -20, closedX = -320;

std::string IndianPokerHistorySlot::RankOf(int face)
{
    if (face < 0)
        return "-";
    // Each run of 13 faces starts with an ace: 0 and 13 give "A", 27 gives rank 1 and so "2", and
    // 12 gives "13".
    int const rank = face % 13;
    return rank == 0 ? "A" : std::to_string(rank + 1);
}

void IndianPokerHistorySlot::SetCardNumber(int number, int ownFace, int otherFace)
{
    _number->SetText(std::to_string(number));
    _youCard->SetText(RankOf(ownFace));
    _otherCard->SetText(RankOf(otherFace));
}

void IndianPokerHistoryPanel::Awake()
{
    _toggle->OnChange(this, [this](bool open) {
        Announce(AppEvent{
            open ? "IndianPoker_Ingame_Touch_PreviousCard_Open" : "IndianPoker_Ingame_Touch_PreviousCard_Close"});
        Open(open);
    });
}

void IndianPokerHistoryPanel::Open(bool open)
{
    // Stops a slide still under way, or two would move the panel at once after quick presses.
    _slide.Kill();
    _slide = Tween::PositionX(_panel, open ? openX : closedX, 0.5f);
}

void IndianPokerHistoryPanel::OnDisable()
{
    // If the toggle reports this change, Open starts a slide, so the kill has to come after it.
    // The position is then set directly, and the panel is closed when it is next enabled.
    _toggle->SetIsOn(false);
    _slide.Kill();
    _panel->position.x = closedX;
}

void IndianPokerHistoryPanel::SetHIstorySlot(int ownSeat, const std::vector<AcNetData_RoomCardHistoryInfo>& cardHistory)
{
    ResetHIstorySlot();
    for (auto& hand : cardHistory) {
        // A card missing from the hand stays -1, which RankOf writes as "-".
        int own = -1, other = -1;
        for (auto& card : hand._cardInfoList)
            (card._slotNumber == ownSeat ? own : other) = card._cardInfo.CardIndex();
        SetHIstorySlot(own, other);
    }
}

void IndianPokerHistoryPanel::SetHIstorySlot(int ownFace, int otherFace)
{
    // Once the rows are used up, further hands are dropped and the count stays.
    if (currentCount >= std::ssize(_slots))
        return;
    auto& slot = _slots[currentCount++];
    slot.SetCardNumber(currentCount, ownFace, otherFace);
    slot.Object().SetActive(true);
}

void IndianPokerHistoryPanel::ResetHIstorySlot()
{
    for (auto& slot : _slots)
        slot->Object().SetActive(false);
    currentCount = 0;
}

}
