/*
 * Looks up the strength of a hand by its genealogy type and card number, and lists the ranked
 * hands of a type. Find serves GetMadeStenght and GetIndex, while the other methods go by
 * OrderNum. A missing row gives -1 as a strength and 0 as an id.
 */
#include "data/tables/GameStrengthTable.h"

namespace Brenvik::Dalmora::Table {

const GameStrengthTableData* GameStrengthTable::Find(eGenealogyType genealogyType, int cardNum) const
{
    return First([=](auto& row) { return row.MadeType == genealogyType && row.CardNum == cardNum; });
}

float GameStrengthTable::GetMadeStenght(eGameType gameType, eGenealogyType genealogyType, int cardNum) const
{
    auto const row = Find(genealogyType, cardNum);
    // Game types count from 1 and the vector from 0, so type 3 reads element 2. For type 0 the
    // unsigned subtraction wraps to a huge number, which the size test below turns into -1.
    auto const game = static_cast<std::size_t>(gameType) - 1;
    return row && game < row->MadeStrenght.size() ? row->MadeStrenght[game] : -1;
}

int GameStrengthTable::GetIndex(eGenealogyType genealogyType, int cardNum) const
{
    auto const row = Find(genealogyType, cardNum);
    return row ? row->Id : 0;
}

int GameStrengthTable::GetIndexInOrder(int order) const
{
    auto const row = First(&GameStrengthTableData::OrderNum, order);
    return row ? row->Id : 0;
}

static std::string CardLabel(int cardNum)
{
    switch (cardNum) {
    case 14:
        return "A";
    case 13:
        return "K";
    case 12:
        return "Q";
    case 11:
        return "J";
    default:
        return std::to_string(cardNum);
    }
}

GameStrengthTable::Rows GameStrengthTable::GetDataList(eGenealogyType genealogyType) const
{
    // An OrderNum of 0 keeps a row out of the list, though Find still reaches it.
    auto const listed = Where([=](auto& row) { return row.MadeType == genealogyType && row.OrderNum != 0; });
    // The minus sign turns the ascending sort round: orders 1, 5, 3 come out as 5, 3, 1.
    return Ordered(listed, [](auto row) { return -row->OrderNum; });
}

std::vector<std::string> GameStrengthTable::GetNumberList(eGenealogyType genealogyType) const
{
    std::vector<std::string> labels;
    // Goes through GetDataList, so label i belongs to row i of that list.
    for (auto row : GetDataList(genealogyType))
        labels.push_back(CardLabel(row->CardNum));
    return labels;
}

// Taken over the whole table, not over one genealogy type.
int GameStrengthTable::MaxOrder() const { return Highest(&GameStrengthTableData::OrderNum); }

}
