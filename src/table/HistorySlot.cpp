/*
 * Fills one row of the history with a hand: its cards, the mark for won or lost, and the change in
 * chips.
 */
#include "table/HistorySlot.h"
#include "data/ResourcesManager.h"
#include "engine/Layout.h"
#include "ui/text/ConvertNumber.h"

namespace Brenvik::Dalmora {

static Registered<HistorySlot> const registerHistorySlot{"HistorySlot"};

std::string HistorySlot::ChangeText(std::int64_t chips)
{
    auto const amount = ConvertNumber::GetChipNumber(std::abs(chips));
    return chips == 0 ? "0" : (chips > 0 ? "+" : "-") + amount;
}

void HistorySlot::SetSlot(const GameResultInfo& hand)
{
    for (std::size_t i = 0; i < _cards.size(); ++i)
        _cards[i].sprite = ResourcesManager::Instance().GetCardImage(hand.userCard[i]);
    _gWin->SetActive(hand.win);
    _gLose->SetActive(!hand.win);
    // The amount decides here, not hand.win; a change of 0 appears in _loseChip as a plain "0".
    bool const hasGained = hand.value > 0;
    _winChip->Object().SetActive(hasGained);
    _loseChip->Object().SetActive(!hasGained);
    (hasGained ? _winChip : _loseChip)->SetText(ChangeText(hand.value));
}

}
