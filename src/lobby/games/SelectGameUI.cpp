#include "lobby/games/SelectGameUI.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<SelectGameUI> const registerSelectGameUI{"SelectGameUI"};

void SelectGameUI::Init(Ref<BaseGameSlot> slot, const GameModes& modes, GameModeSlot::TYPE type)
{
    modeType = type;
    UIManager::Instance().OpenUI(*this);
    _slots.Show(*_slot, modes, [slot, type](GameModeSlot& entry, auto mode) { entry.SetSlot(slot, *mode, type); });
}

// A table may be on its way in.
void SelectGameUI::HideWindow()
{
    UIWindow::HideWindow();
    if (modeType == GameModeSlot::TYPE::VARIATION)
        FinishHiding();
}

}
