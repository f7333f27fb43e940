#pragma once
#include "engine/controls/Button.h"
#include "engine/Watch.h"
#include "ui/text/Numbering.h"

namespace Brenvik::Dalmora {

// The bar over a table: all that the player owns, and the menu. The lobby's own bar is hidden meanwhile.
class GameTopUI final : public Component {
public:
    void Start() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    Field<Numbering> _totalChip{this, "_totalChip"}, _qPoint{this, "_qPoint"};
    Field<Button> _menuButton{this, "_menuButton"};
    WatchGroup disposalbles;
};

}
