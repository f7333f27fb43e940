#pragma once
#include "indian_poker/IndianPokerGameSlot.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

// The window around an Indian Poker table. It is never on the window stack: its slot shows it with a table, and hides
// it.
class IndianPokerUI final : public UIWindow, public TableWindow {
public:
    BaseGameSlot* MainGameSlot() override;
    void Start() override { } // nothing closes it

private:
    Field<IndianPokerGameSlot> _mainGameSlot{this, "_mainGameSlot"};
    bool _isSlotFree = false;
};

}
