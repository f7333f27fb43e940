/*
 * Links two dropdowns so that they pick one row of the strength table. The first chooses the kind
 * of hand, and ShowNumbers fills the second with the rows of that kind. The chosen place in the
 * second list is an index into _rows, so both must be filled together and in the same order.
 */
#include "multi_table/HandChoice.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "ui/text/FontManager.h"

namespace Brenvik::Dalmora {

using Table::GameStrengthTable;

void WriteSentences(Dropdown& list)
{
    list.write = [](Text& text, const std::string& option) { FontManager::Instance().ForceConvert(text, option); };
}

void HandChoice::Prepare()
{
    constexpr int highCard = 80006, kinds = 6; // the stronger, the lower the number
    std::vector<std::string> names;
    // Sentence numbers run downwards from 80006 to 80001, so option 0 is the high card and option
    // 5 the strongest kind.
    for (int kind = 0; kind < kinds; ++kind)
        names.push_back(Table::Sentence(highCard - kind));
    WriteSentences(*_made);
    _made->SetOptions(names);
}

void HandChoice::ShowNumbers(eGenealogyType made)
{
    _rows = GameStrengthTable::Instance().GetDataList(made);
    _number->SetOptions(GameStrengthTable::Instance().GetNumberList(made));
}

void HandChoice::Show(int hand)
{
    // An unknown hand leaves both lists as they are.
    auto const row = GameStrengthTable::Instance().GetData(hand);
    if (!row)
        return;
    // Kinds count from 1 and options from 0, so kind 3 is option 2; OnChange adds the 1 again.
    _made->SetSilently(static_cast<int>(row->MadeType) - 1);
    ShowNumbers(row->MadeType);
    // The row is found by its address, so _rows must be filled for its kind first.
    _number->SetSilently(static_cast<int>(std::ranges::find(_rows, row) - _rows.begin()));
}

int HandChoice::Chosen() const
{
    // The cast turns a negative value into a huge one, so a single comparison catches both ends;
    // outside the list the result is 0.
    auto const place = static_cast<std::size_t>(_number->Value());
    return place < _rows.size() ? _rows[place]->Id : 0;
}

void HandChoice::OnChange(Ref<const Living> owner, std::function<void(int)> run)
{
    _made->OnChange(owner, [this, run](int kind) {
        // The rows must change before Chosen reads them, or it would return a hand of the former
        // kind.
        ShowNumbers(static_cast<eGenealogyType>(kind + 1));
        run(Chosen());
    });
    _number->OnChange(owner, [this, run](int) { run(Chosen()); });
}

void HandChoice::SetInteractable(bool on)
{
    _made->SetInteractable(on);
    _number->SetInteractable(on);
}

}
