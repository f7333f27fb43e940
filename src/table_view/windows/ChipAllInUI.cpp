/*
 * Shows the number of clears as text and as marks, then on closing hands control to the opener's
 * action or, without one, announces an idle lobby.
 */
#include "table_view/windows/ChipAllInUI.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/AcUserInfo.h"
#include "table/InGameManager.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<ChipAllInUI> const registerChipAllInUI{"ChipAllInUI"};

void ChipAllInUI::Take(const OpenChipAllIn& data)
{
    closeAction = data.closeAction;
    // Reading the count also sets it to 0, so opening the window again shows none.
    auto const count = std::exchange(AcUserInfo::Instance()._eventAllInClearCount, 0);
    _countMessage->SetString(Orvo::Format(Table::Sentence(390020), count));
    std::int64_t place = 0;
    // With a count of 2, the marks at places 0 and 1 are switched on and the others off.
    for (auto& mark : _complete)
        mark->SetActive(place++ < count);
}

void ChipAllInUI::ClickCloseButton()
{
    UIManager::Instance().CloseUI(true);
    // Taken out of the member before the call, so the action runs once even if it opens this
    // window again.
    if (auto const action = std::exchange(closeAction, nullptr))
        action();
    else
        Announce(LobbyIdle{});
}

}
