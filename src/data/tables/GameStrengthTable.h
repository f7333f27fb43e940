#pragma once
#include "data/Table.h"
#include "protocol/records/Enumerations.h"
#include <array>

namespace Brenvik::Dalmora::Table {

struct GameStrengthTableData {
    int Id = 0;
    std::string Name;
    eGenealogyType MadeType{};
    int CardNum = 0; // the card that decides: 14 is the ace
    int OrderNum = 0; // place among all hands, 0 if not listed
    std::array<float, 4> MadeStrenght{}; // in the order of eGameType: classic, joker, muflis, AK47

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("madeType", MadeType);
        column("cardNum", CardNum);
        column("orderNum", OrderNum);
        column("madeStrength", MadeStrenght[0]);
        column("muflisStrength", MadeStrenght[2]);
        column("jokerStrength", MadeStrenght[1]);
        column("ak47Strength", MadeStrenght[3]);
    }
};

// The order of all hands, and how strong each is in each game.
class GameStrengthTable final : public Table<GameStrengthTable, GameStrengthTableData> {
public:
    float GetMadeStenght(eGameType gameType, eGenealogyType genealogyType, int cardNum) const; // -1 for no such hand
    int GetIndex(
        eGenealogyType genealogyType, int cardNum) const; // a stronger hand has a larger id; 0 for no such hand
    int GetIndexInOrder(int order) const;
    Rows GetDataList(eGenealogyType genealogyType) const; // the listed ones, strongest first
    std::vector<std::string> GetNumberList(eGenealogyType genealogyType) const; // "A", "K" and so on, strongest first
    int MaxOrder() const;

private:
    const GameStrengthTableData* Find(eGenealogyType genealogyType, int cardNum) const;
};

}
