#pragma once
#include "progression/highlow/HighLowGame.h"
#include "ui/Opens.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

struct OpenHighLow {
    static constexpr auto window = eGameUI::HighLow_UI;
    int tableId = 1;
};

// The screen of the high-low game, in the lobby's place. Nothing leads there yet.
class HighLowUI final : public UIWindow, public Opens<OpenHighLow> {
public:
    void Take(const OpenHighLow& game) override { _highLowGame->SetTableData(game.tableId); }
    void ClickCloseButton() override; // opens the menu, which leads out

    void OnEnable() override { ReplaceLobby(true); }
    void OnDisable() override { ReplaceLobby(false); }

private:
    static void ReplaceLobby(bool on);

    Field<HighLowGame> _highLowGame{this, "_highLowGame"};
};

}
