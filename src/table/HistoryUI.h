#pragma once
#include "engine/controls/RowList.h"
#include "engine/controls/ScrollView.h"
#include "table/HistorySlot.h"
#include "table/RoomHistorySlot.h"
#include "ui/open/OpenHistory.h"
#include "ui/Opens.h"
#include "ui/UIWindow.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

// The tables that the player has had in one of the places where several are played at once, and the hands of one of
// them.
class HistoryUI final : public UIWindow, public Opens<OpenHistory> {
public:
    void Take(const OpenHistory& data) override;

private:
    void OnHistoryList(const RoomHistory& history);
    void ShowHands(const RoomHistory& history);

    Field<LocalizationText> _subTitle{this, "_subTitle"};
    Field<ScrollView> _roomScrollRect{this, "_roomScrollRect"}, _scrollRect{this, "_scrollRect"};
    Field<RoomHistorySlot> _roomSlot{this, "_roomSlot"};
    Field<ToggleGroup> _toggleGroup{this, "_toggleGroup"};
    Field<RowList> _hands{this, "_hands"};
    Field<Text> _play{this, "_play"}, _win{this, "_win"}, _lose{this, "_lose"}, _winRate{this, "_winRate"},
        _chip{this, "_chip"};
    Field<Text> _high{this, "_high"}, _pair{this, "_pair"}, _pure{this, "_pure"}, _sq{this, "_sq"}, _ps{this, "_ps"},
        _trail{this, "_trail"}; // which share of the hands had each rank
    CopyList<RoomHistorySlot> _rooms;
};

}
