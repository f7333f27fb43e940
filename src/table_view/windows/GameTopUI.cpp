/*
 * Keeps the player's chips and points in view at a table and makes the in-game menu the base
 * window. The watches live from OnEnable to OnDisable, which also announces that the bar is gone.
 */
#include "table_view/windows/GameTopUI.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<GameTopUI> const registerGameTopUI{"GameTopUI"};

void GameTopUI::Start()
{
    UIManager::Instance().AddBackButton();
    _menuButton->OnClick(this, [] { UIManager::Instance().CloseUI(true); }); // with none open, the menu opens
}

void GameTopUI::OnEnable()
{
    // The base window is what CloseUI opens on an empty stack. GetUIWindow builds the menu if
    // needed, without opening it.
    UIManager::Instance().SetBaseUI(&UIManager::Instance().GetUIWindow(eGameUI::InGameMenu_UI));
    Announce(TableBarShown{true});
    // The present balances are set first; the watches below then pass on the changes.
    _totalChip->FixValue(AcUserInfo::User().Chip());
    _qPoint->FixQPValue(AcUserInfo::User().QuovaPoint());
    disposalbles.Watch(
        [] { return AcUserInfo::User().Chip(); }, [this](std::int64_t chips) { _totalChip->SetValue(chips); });
    disposalbles.Watch(
        [] { return AcUserInfo::User().QuovaPoint(); }, [this](std::int64_t points) { _qPoint->SetQPValue(points); });
}

void GameTopUI::OnDisable()
{
    disposalbles.Clear();
    Announce(TableBarShown{false});
}

}
