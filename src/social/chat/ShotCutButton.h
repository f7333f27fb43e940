/*
 * Declares a button that holds one phrase at a time and, once tapped, needs a chat window among
 * its parents.
 */
#pragma once
#include "data/tables/GameShortCutTable.h"
#include "engine/controls/Button.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

// Says a ready-made phrase.
class ShotCutButton final : public Component {
public:
    void SetSlot(const Table::GameShortCutTableData& phrase);

private:
    Field<Button> _button{this, "_button"};
    Field<LocalizationText> _name{this, "_name"};
};

}
