/*
 * Fills a list of game modes, one entry for each, from the data that Take stored last, so Take has
 * to come before Show.
 */
#include "lobby/games/SelectGameUI.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<SelectGameUI> const registerSelectGameUI{"SelectGameUI"};

void SelectGameUI::Show()
{
    UIWindow::Show();
    _slots.Show(*_slot, _data.modes,
        [this](GameModeSlot& entry, auto mode) { entry.SetSlot(_data.slot, *mode, _data.type); });
}

// A table may be on its way in.
void SelectGameUI::HideWindow()
{
    UIWindow::HideWindow();
    if (_data.type == GameModeSlot::TYPE::VARIATION)
        FinishHiding();
}

}
