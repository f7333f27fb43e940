#pragma once
#include "data/Table.h"
#include "data/tables/GameCharacterTable.h"
#include <array>

namespace Brenvik::Dalmora::Table {

struct ItemEquipTableData {
    int Id = 0;
    std::string Name;
    int ItemBaseId = 0;
    std::array<std::string, 4> FemalePrefab; // in the order of eCharacterBodyType: normal, slender, heavy, muscular
    std::array<std::string, 4> MalePrefab;

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("itemBaseId", ItemBaseId);
        column("femaleNormal", FemalePrefab[0]);
        column("femaleThin", FemalePrefab[1]);
        column("femaleFat", FemalePrefab[2]);
        column("femaleHealthy", FemalePrefab[3]);
        column("maleNormal", MalePrefab[0]);
        column("maleThin", MalePrefab[1]);
        column("maleFat", MalePrefab[2]);
        column("maleHealthy", MalePrefab[3]);
    }
};

// The models of each costume.
class ItemEquipTable final : public Table<ItemEquipTable, ItemEquipTableData> {
public:
    // Empty for a dealer, and for what is no costume.
    std::string GetPrefab(int itemId, eCharacterType characterType, eCharacterBodyType characterBodyType) const;
};

}
