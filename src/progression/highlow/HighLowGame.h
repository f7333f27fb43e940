#pragma once
#include "data/tables/GameHighOrLowTable.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/Watch.h"
#include "ui/text/Numbering.h"

namespace Brenvik::Dalmora {

// Whether the next card is higher or lower, for QP. So far one can only put a bet together: no server plays it yet.
class HighLowGame final : public Component {
public:
    void SetTableData(int tableId);
    void SetCard(int index);

    void Start() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    void SetBet(std::int64_t bet);
    void RefreshButtons();

    Field<Numbering> _currentQP{this, "_currentQP"}; // what the bet leaves
    Field<Numbering> _currentBet{this, "_currentBet"};
    Field<Button> _resetButton{this, "_resetButton"}, _maxButton{this, "_maxButton"};
    FieldList<Button> _betButtons{this, "_betButtons"};
    Field<Image> _cardRend{this, "_cardRend"};

    Table::GameHighOrLowTableData tableData;
    std::int64_t currentBet = 0;
    WatchGroup disposalbles;
};

}
