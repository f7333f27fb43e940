#pragma once
#include "data/tables/GameStrengthTable.h"
#include "engine/controls/Dropdown.h"

namespace Brenvik::Dalmora {

// Two lists that choose a hand together: what kind it is, and its highest card.
class HandChoice {
public:
    HandChoice(Component* owner, const char* made, const char* number) : _made(owner, made), _number(owner, number) { }

    void Prepare(); // writes the kinds in the player's language
    void Show(int hand); // a row of the strength table; tells nobody
    void OnChange(Ref<const Living> owner, std::function<void(int hand)> run);
    void SetInteractable(bool on);

private:
    void ShowNumbers(eGenealogyType made);
    int Chosen() const; // the kind may have fewer cards than the one before: then its last one

    Field<Dropdown> _made, _number;
    std::vector<const Table::GameStrengthTableData*> _rows; // of the cards to choose from
};

void WriteSentences(Dropdown& list); // its options may be Hindi

}
