/*
 * Lists the tables of one order, newest first, and shows the figures and hands of the chosen one.
 * Take fills the list and presses its first slot; each slot's callback leads to OnHistoryList,
 * which writes the totals and then has ShowHands fill the rows.
 */
#include "table/HistoryUI.h"
#include "engine/controls/ToggleGroup.h"
#include "foundation/Format.h"
#include "table/HistoryManager.h"

namespace Brenvik::Dalmora {

static Registered<HistoryUI> const registerHistoryUI{"HistoryUI"};

void HistoryUI::Take(const OpenHistory& data)
{
    auto histories = HistoryManager::Instance().GetRoomHistoryList(data.order);
    std::ranges::reverse(histories);
    _subTitle->SetIndex(data.order == 0 ? 90008 : 90009);
    // Clears the figures first: with no table in the list, no slot would replace those of an
    // earlier opening.
    OnHistoryList({});
    _rooms.Show(*_roomSlot, histories, [&](RoomHistorySlot& slot, const HistoryManager::History& history) {
        // The callback holds a shared pointer, so the history outlives its removal from the
        // manager's list.
        slot.SetSlot(*history, *_toggleGroup, [this, history] { OnHistoryList(*history); });
        if (history == histories.front())
            slot.OnToggle();
    });
    _roomScrollRect->SetNormalisedPosition({0, 1});
}

void HistoryUI::OnHistoryList(const RoomHistory& history)
{
    auto const share = [&history](int count) {
        // Without the cast, 1 of 4 would be 0 instead of 0.25; a table without hands gives 0
        // rather than a division by zero.
        return Orvo::Format("{0:0%}", history.playCount ? static_cast<float>(count) / history.playCount : 0.f);
    };
    _play->SetText(Orvo::Format("{0}", history.playCount));
    _win->SetText(Orvo::Format("{0}", history.winCount));
    _lose->SetText(Orvo::Format("{0}", history.playCount - history.winCount));
    _winRate->SetText(share(history.winCount));
    _chip->SetText(HistorySlot::ChangeText(history.chip));
    Text* const ranks[] = {&*_high, &*_pair, &*_pure, &*_sq, &*_ps, &*_trail};
    // The counter at 0 is not shown: _high takes typeCount[1] and _trail typeCount[6].
    for (std::size_t rank = 0; rank < std::size(ranks); ++rank)
        ranks[rank]->SetText(share(history.typeCount[rank + 1]));
    ShowHands(history);
}

// The newest comes first.
void HistoryUI::ShowHands(const RoomHistory& history)
{
    auto hands = history.gameResultInfoList;
    std::ranges::reverse(hands);
    // Taken before hands is moved into the callback. The callback owns its copy, as the history
    // may be the temporary one from Take.
    auto const count = static_cast<int>(hands.size());
    _hands->Show(count, [hands = std::move(hands)](SceneObject& row, int index) {
        row.Get<HistorySlot>()->SetSlot(hands[static_cast<std::size_t>(index)]);
    });
    _scrollRect->SetNormalisedPosition({0, 1});
}

}
