/*
 * Fills the window with a table's stakes and closes it after a given time. Take stores the seconds
 * and writes the texts; OnEnable starts the countdown from the stored value, so Take has to come
 * first.
 */
#include "indian_poker/IndianPokerInfoUI.h"
#include "engine/Layout.h"
#include "indian_poker/PointText.h"
#include "table/InGameManager.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<IndianPokerInfoUI> const registerIndianPokerInfoUI{"IndianPokerInfoUI"};

void IndianPokerInfoUI::Take(const OpenIndianPokerInfo& data)
{
    _seconds = data.seconds;
    // Without such a room the texts stay as they were, but the closing time still holds.
    if (auto const room = InGameManager::Instance().GetRoom(data.roomIndex))
        ShowStakes(IndianPokerRoom::Of(*room));
}

void IndianPokerInfoUI::ShowStakes(const IndianPokerRoom& room)
{
    auto const type = room.gamePlayGoodsType;
    _localTitle->SetIndex(room.Mode().GameModeNameId);
    _resuffleValue->SetText(std::to_string(room.Mode().IndianPokerSuffleValue));
    WritePoints(*_bootAmountValue, type, room.Stakes().BootQP);
    // The least bet is the boot itself, so both texts show the same amount.
    WritePoints(*_minChaalValue, type, room.Stakes().BootQP);
    WritePoints(*_packPenaltyValue, type, room.Stakes().PenaltyValue);
    for (auto& image : _balanceImages)
        image->SetImage(type);
}

void IndianPokerInfoUI::OnEnable()
{
    if (_seconds > 0)
        StartRoutine(CloseLater(_seconds));
}

// This window only, whatever lies over it by then.
Routine IndianPokerInfoUI::CloseLater(float seconds)
{
    co_await Seconds{seconds};
    // The window is not closed while the manager is loading; this looks again each frame.
    while (UIManager::Instance().isLoading())
        co_await NextFrame{};
    UIManager::Instance().CloseUI(*this);
}

}
