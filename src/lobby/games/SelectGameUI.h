#pragma once
#include "lobby/games/GameModes.h"
#include "lobby/games/GameModeSlot.h"
#include "ui/Opens.h"
#include "ui/UIWindow.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

// The game modes to choose from.
struct OpenSelectGame {
    static constexpr auto window = eGameUI::SelectGame_UI;
    GameModes modes;
    GameModeSlot::TYPE type{};
    Ref<BaseGameSlot> slot{}; // that enters the table, if one is entered from here
};

class SelectGameUI final : public UIWindow, public Opens<OpenSelectGame> {
public:
    void Take(const OpenSelectGame& data) override { _data = data; }
    void Show() override;
    void HideWindow() override;

private:
    Field<GameModeSlot> _slot{this, "_slot"};
    CopyList<GameModeSlot> _slots;
    OpenSelectGame _data;
};

}
