/*
 * Fills one piece of the wheel from its table row: the colour, the text without its quotation
 * marks, and the reward's icon.
 */
#include "progression/minigames/Item_Hit_Piece.h"
#include "data/ResourcesManager.h"
#include "data/tables/ItemBaseTable.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<Item_Hit_Piece> const registerItemHitPiece{"Item_Hit_Piece"};

void Item_Hit_Piece::SetData(const Table::SlotMachineRouletteSymbolProbTableData& row)
{
    // Only the address is kept, so the row has to outlive the piece.
    data = &row;
    for (auto& image : _imagList)
        image->colour = row.SlotColor;
    auto text = row.ViewData;
    std::erase(text, '"');
    _value->SetText(text);
    if (auto const item = Table::ItemBaseTable::Instance().GetData(row.RewardItemId))
        _icon->sprite = ResourcesManager::Instance().GetSprite(item->ItemIcon());
}

}
