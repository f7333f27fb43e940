/*
 * Fills a window with a table's stakes and limits, looked up by room index, and can close that
 * window again by itself. Take stores the seconds and writes the texts; OnEnable then reads the
 * stored seconds to decide whether the closing routine starts.
 */
#include "table_view/windows/GameInfoUI.h"
#include "engine/Layout.h"
#include "table/InGameManager.h"
#include "table_view/TableRules.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<GameInfoUI> const registerGameInfoUI{"GameInfoUI"};

void GameInfoUI::Take(const OpenGameInfo& data)
{
    _seconds = data.seconds;
    if (auto const room = InGameManager::Instance().GetRoom(data.roomIndex))
        ShowLimits(*room);
}

void GameInfoUI::ShowLimits(const Room& room)
{
    enum { chaalLimit = 70015, blindLimit = 70021 };
    auto const& stakes = StakesOf(room);
    auto const& table = *room.roomInfo->_netData_room;
    auto const write = [&room](Text& text, std::int64_t amount) {
        text.SetText(
            ConvertNumber::GetBalanceNumber(room.gamePlayGoodsType, amount, static_cast<int>(text.fontSize), false));
    };
    // A count of -1 means that there is no maximum. The count then reads "-", the limit gets the
    // blind caption, and a ChaalChipLimit of 1000 is shown as 500.
    bool const isAlwaysBlind = table._blindRoundMaxCount == -1; // and pays half
    _qPBoost->SetQPBoost(stakes.QPBoosterEvent, table._roomOpenType);
    _localTitle->SetIndex(ModeOf(room).GameModeNameId);
    _maxBlindsValue->SetText(isAlwaysBlind ? "-" : std::to_string(table._blindRoundMaxCount));
    _chaalLimitText->SetIndex(isAlwaysBlind ? blindLimit : chaalLimit);
    write(*_bootAmountValue, stakes.BootChip);
    write(*_dealerTipValue, stakes.DealerTip);
    write(*_chaalLimitValue, isAlwaysBlind ? stakes.ChaalChipLimit / 2 : stakes.ChaalChipLimit);
    if (table._potLimitOnOffType == ePotLimitOnOffType::TYPE_USE)
        write(*_potLimitValue, stakes.MaxPotLimit);
    else
        _potLimitValue->SetText("-");
    for (auto& image : _balanceImages)
        image->SetImage(room.gamePlayGoodsType);
}

void GameInfoUI::OnEnable()
{
    if (_seconds > 0)
        StartRoutine(CloseLater(_seconds));
}

Routine GameInfoUI::CloseLater(float seconds)
{
    co_await Seconds{seconds};
    // Closing by reference does not check for loading by itself, so the routine looks again each
    // frame until loading has ended.
    while (UIManager::Instance().isLoading())
        co_await NextFrame{};
    // Takes out this window alone, wherever it is on the stack, and does nothing if it has been
    // closed already.
    UIManager::Instance().CloseUI(*this);
}

}
