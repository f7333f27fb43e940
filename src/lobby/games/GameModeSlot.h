#pragma once
#include "account_view/BuffPanel.h"
#include "data/tables/GameModeTable.h"
#include "engine/controls/Button.h"
#include "table/BaseGameSlot.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

// A game mode in the list of modes. Where a press leads depends on what the list is for.
class GameModeSlot final : public Component {
public:
    enum class TYPE {
        QPLAND = 0, // to the mode's channels
        VARIATION = 1, // to a table
        MULTI = 2,
        PRIVATE = 3, // back to the window that makes private tables
    };
    void SetSlot(Ref<BaseGameSlot> slot, const Table::GameModeTableData& mode, TYPE type);

private:
    void Touch(Ref<BaseGameSlot> slot, const Table::GameModeTableData& mode, TYPE type);
    void EnterTable(BaseGameSlot& slot, int modeId);

    Field<LocalizationText> _name{this, "_name"};
    Field<Button> _button{this, "_button"};
    Field<Image> _image{this, "_image"};
    Field<BuffPanel> _buffPanel{this, "_buffPanel"};
};

}
