/*
 * Holds the recipes for making items out of pieces, looked up by the item id of the piece and not
 * by the row's own id.
 */
#pragma once
#include "data/Table.h"

namespace Brenvik::Dalmora::Table {

struct ItemPieceCraftTableData {
    int Id = 0;
    std::string Name;
    int ItemBaseId = 0; // the piece
    int NeedMaterialItemCount = 0;
    int CarftResultItemBaseId = 0;
    int CraftResultItemCount = 0;

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("itemBaseId", ItemBaseId);
        column("needMaterialItemCount", NeedMaterialItemCount);
        column("craftResultItemBaseId", CarftResultItemBaseId);
        column("craftResultItemCount", CraftResultItemCount);
    }
};

// What pieces of an item are made into.
class ItemPieceCraftTable final : public Table<ItemPieceCraftTable, ItemPieceCraftTableData> {
public:
    // Null if no recipe uses this piece. Only the first match is returned, so a second recipe for
    // the same piece would not be found here.
    const ItemPieceCraftTableData* GetDatainItemId(int id) const
    {
        return First(&ItemPieceCraftTableData::ItemBaseId, id);
    }
};

}
