#include "indian_poker/IndianPokerUI.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<IndianPokerGameSlot> const registerIndianPokerGameSlot{"IndianPokerGameSlot"};
static Registered<IndianPokerUI> const registerIndianPokerUI{"IndianPokerUI"};

// The table itself stands in the middle of the scene, and does not move with the window.
BaseGameSlot* IndianPokerUI::MainGameSlot()
{
    if (!std::exchange(_isSlotFree, true)) {
        _mainGameSlot->Object().SetParent(Application::Current().Scene());
        _mainGameSlot->ShowWithTable(Object());
    }
    return &*_mainGameSlot;
}

}
