#pragma once
#include "engine/controls/InputField.h"
#include "engine/controls/Slider.h"
#include "table/BaseGameSlot.h"
#include "ui/Opens.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

// Chips to enter with, at the further table of this slot.
struct OpenBuyIn {
    static constexpr auto window = eGameUI::BuyIn_UI;
    Ref<BaseGameSlot> slot;
};

// Chips to play on with.
struct OpenRefill {
    static constexpr auto window = eGameUI::BuyIn_UI;
    int order = 0; // of the table
};

// Moves chips from the main safe to one of the further tables: to enter it, or to play on.
class BuyInUI final : public UIWindow, public Opens<OpenBuyIn>, public Opens<OpenRefill> {
public:
    void Take(const OpenBuyIn& data) override;
    void Take(const OpenRefill& data) override;
    std::int64_t Amount() const { return buyInValue; } // as it is shown
    void Start() override;
    void Refresh() override;

private:
    void Choose(std::int64_t amount); // the nearest one that can be had
    bool LeavesTooLittle() const; // for the main table's pot

    Field<InputField> _inputField{this, "_inputField"};
    Field<Slider> _slider{this, "_slider"}; // from 0 to 1: the way from the smallest amount to the whole safe
    Field<Text> _mainChip{this, "_mainChip"}, _buyInChip{this, "_buyInChip"};
    Field<Button> _startButton{this, "_startButton"};
    Field<SceneObject> _alret{this, "_alret"};
    std::int64_t _safe = 0, _least = 0, _smallest = 0, buyInValue = 0;
    std::function<void(std::int64_t)> _confirm;
};

}
