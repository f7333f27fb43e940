/*
 * Fills the panel shown between hands and keeps its countdown going until the deadline, when the
 * panel hides itself. OnPanel starts it all and writes the stakes only for a private table. The
 * watch lives in _countdown, which OnDisable empties, so hiding the panel also ends the counting.
 */
#include "table_view/StartGameInfo.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/AcUserInfo.h"
#include "table_view/TableRules.h"
#include "ui/text/ConvertNumber.h"

namespace Brenvik::Dalmora {

static Registered<StartGameInfo> const registerStartGameInfo{"StartGameInfo"};

void StartGameInfo::ShowStakes(const Room& room)
{
    auto const& stakes = StakesOf(room);
    bool const isLimited = room.roomInfo->_netData_room->_potLimitOnOffType == ePotLimitOnOffType::TYPE_USE;
    _localTitle->SetIndex(ModeOf(room).GameModeNameId);
    _bootAmountValue->SetText(ConvertNumber::GetChipNumber(stakes.BootChip));
    _chaalLimitValue->SetText(ConvertNumber::GetChipNumber(stakes.ChaalChipLimit));
    _potLimitValue->SetText(isLimited ? ConvertNumber::GetChipNumber(stakes.MaxPotLimit) : "-");
}

void StartGameInfo::OnPanel(const Room& room)
{
    _panel->SetActive(IsPrivate(room));
    if (IsPrivate(room))
        ShowStakes(room);
    Object().SetActive(true);
    // The deadline is copied, so a changed one takes effect only with another OnPanel.
    auto const end = room.roomInfo->_netData_room->_turnEndDateTime;
    auto const secondsLeft = [end] { return static_cast<int>(SecondsUntil(end)); };
    // Without this, a second call would leave two watches writing to the same text.
    _countdown.Clear();
    _countdown.Watch(secondsLeft, [this](int left) {
        constexpr int nextHandIn = 70020;
        // Past the deadline the difference is negative; the text then says 0.
        _starting->SetString(Orvo::Format(Table::Sentence(nextHandIn), std::max(0, left)));
        if (left <= 0)
            Object().SetActive(false);
    });
}

}
