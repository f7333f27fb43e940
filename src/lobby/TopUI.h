#pragma once
#include "account_view/QPBuffArlam.h"
#include "engine/controls/Button.h"
#include "engine/controls/Canvas.h"
#include "engine/controls/Stack.h"
#include "engine/Watch.h"
#include "foundation/SceneSingleton.h"
#include "ui/text/Numbering.h"

namespace Brenvik::Dalmora {

// The bar with the player's chips, diamonds and points. It lies over the lobby, and over those windows that ask for it,
// also while the lobby itself is hidden.
class TopUI final : public Orvo::SceneSingleton<TopUI> {
public:
    bool IsGlobal() const override { return false; }

    void OnWindow(); // such a window has opened
    void CloseWindow(); // or closed
    void OnTopUI(); // a table window has closed
    void OnMulti(); // makes room for the window of several tables
    void OffMulti();

    // The chips stand still while something of its own counts them.
    void EnableDispose();
    void DisableDispose() { disposalbles.Clear(); }

    void Awake() override;
    void OnEnable() override;
    void Start() override;

private:
    void Arrange(float x, float gap);
    void LeadToShop(Button& button, int tab);

    Field<Canvas> _canvas{this, "_canvas"};
    Field<Row> _valueGroup{this, "_valueGroup"};
    Field<Numbering> _totalChip{this, "_totalChip"}, _dia{this, "_dia"}, _qPoint{this, "_qPoint"};
    Field<QPBuffArlam> _qPBuffArlam{this, "_qPBuffArlam"}; // tables of that window have no room for it
    Field<Button> _chipPlusButton{this, "_chipPlusButton"}, _diaPlusButton{this, "_diaPlusButton"},
        _qPPlusButton{this, "_qPPlusButton"};
    WatchGroup disposalbles, _balances;
};

}
