/*
 * Declares a history row whose toggle calls the function given to SetSlot when it turns on.
 */
#pragma once
#include "engine/controls/Toggle.h"
#include "engine/controls/ToggleGroup.h"
#include "table/HistoryRecords.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

// One table in the history. Turned on, it shows its hands.
class RoomHistorySlot final : public Component {
public:
    void SetSlot(const RoomHistory& history, ToggleGroup& group, std::function<void()> choose);
    void OnToggle() { _toggle->SetIsOn(true); }
    // The listener ignores turning off, so hiding the row does not call choose.
    void OnDisable() override { _toggle->SetIsOn(false); }

private:
    Field<Toggle> _toggle{this, "_toggle"};
    Field<LocalizationText> _gameMode{this, "_gameMode"};
    Field<Text> _date{this, "_date"};
};

}
