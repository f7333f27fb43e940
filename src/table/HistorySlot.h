#pragma once
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "table/HistoryRecords.h"

namespace Brenvik::Dalmora {

// One hand in the history: the cards, and what it has brought.
class HistorySlot final : public Component {
public:
    void SetSlot(const GameResultInfo& hand);
    static std::string ChangeText(std::int64_t chips); // with its sign

private:
    Field<SceneObject> _gWin{this, "_gWin"}, _gLose{this, "_gLose"};
    Field<Text> _winChip{this, "_winChip"}, _loseChip{this, "_loseChip"};
    FieldList<Image> _cards{this, "_cards"};
};

}
