#pragma once
#include "lobby/games/GameModes.h"
#include "lobby/games/GameModeSlot.h"
#include "ui/UIWindow.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

// The game modes to choose from.
class SelectGameUI final : public UIWindow {
public:
    // Without a slot where no table is entered from here.
    void Init(Ref<BaseGameSlot> slot, const GameModes& modes, GameModeSlot::TYPE type);
    void HideWindow() override;

private:
    Field<GameModeSlot> _slot{this, "_slot"};
    CopyList<GameModeSlot> _slots;
    GameModeSlot::TYPE modeType = GameModeSlot::TYPE::VARIATION;
};

}
