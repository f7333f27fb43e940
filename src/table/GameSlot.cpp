/*
 * Shows how much of the bought auto-play time is left and asks for auto-play to end when it runs
 * out. Refresh picks one of three displays from the game mode and the end time in the slot's
 * record, sets the toggle to match and starts a countdown. When that ends, it either calls SetAuto
 * and Refresh for the present table or sends a request for the table it was started for.
 */
#include "table/GameSlot.h"
#include "data/PlayerPrefsManager.h"
#include "data/tables/GameModeTable.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "ui/text/ConvertTime.h"

namespace Brenvik::Dalmora {

static Registered<GameSlot> const registerGameSlot{"GameSlot"};

static bool PlaysForChips(int gameModeId)
{
    auto const mode = Table::GameModeTable::Instance().GetData(gameModeId);
    return mode && mode->GamePlayGoodsType == eItemType::TYPE_CHIP;
}

void GameSlot::Start()
{
    if (_autoToggle)
        _autoToggle->OnChange(this, [this](bool on) { SetAuto(on); });
}

// Auto-play is for chips, and for those who play at several tables.
void GameSlot::Refresh()
{
    _countdown.Clear();
    if (!PlayerPrefsManager::Instance().isPlayMulti || !PlaysForChips(gameModeId))
        return ShowTimeLeft(TimeLeft::Unwanted);
    SetOder(oder); // the user record may be a new one
    auto const end = multiSlotInfo ? multiSlotInfo->_autoEndDateTime : DateTime{};
    bool const isLeft = end > AcUserInfo::ServerDateTime();
    ShowTimeLeft(isLeft ? TimeLeft::Some : TimeLeft::None);
    if (_autoToggle) {
        // The stored choice counts only while time is left; without time the toggle is off and
        // cannot be pressed.
        _autoToggle->SetSilently(isLeft && multiSlotInfo->_autoUse);
        _autoToggle->SetInteractable(isLeft);
    }
    if (isLeft)
        CountDown(end);
}

void GameSlot::ShowTimeLeft(TimeLeft time)
{
    if (_remainTime)
        _remainTime->Object().SetActive(time == TimeLeft::Some);
    if (_none)
        _none->SetActive(time == TimeLeft::None);
    if (_autoToggle)
        _autoToggle->Object().SetActive(time != TimeLeft::Unwanted);
}

// It goes on while the slot serves another table, so it remembers whose time it is.
void GameSlot::CountDown(DateTime end)
{
    // Milliseconds to whole seconds, rounded down: 90500 gives 90. It is worked out anew at each
    // call, so the text follows the server's clock.
    auto const seconds = [end] { return static_cast<int>((end - AcUserInfo::ServerDateTime()) / 1000); };
    _countdown.Watch(seconds, [this](int left) {
        if (_remainTime)
            _remainTime->SetText(ConvertTime::GetTime(left));
    });
    // The fraction is kept here: 90500 ms wait 90.5 seconds, so the end does not come early.
    auto const length = static_cast<float>(end - AcUserInfo::ServerDateTime()) / 1000;
    _countdown.After(length, [this, order = oder] {
        _countdown.Clear();
        ShowTimeLeft(TimeLeft::None);
        // The captured order names the table whose time ran out; oder may by now belong to another
        // one.
        if (order != oder)
            return SendPacket_req_autoSave(order, false);
        SetAuto(false);
        Refresh();
    });
}

}
