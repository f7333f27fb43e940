/*
 * Picks the model of a costume by sex and body type.
 */
#include "data/tables/ItemEquipTable.h"

namespace Brenvik::Dalmora::Table {

std::string ItemEquipTable::GetPrefab(
    int itemId, eCharacterType characterType, eCharacterBodyType characterBodyType) const
{
    auto const costume = First(&ItemEquipTableData::ItemBaseId, itemId);
    // Body types count from 1, so 1 reads slot 0 and 4 reads slot 3. A 0 wraps round to a huge
    // unsigned number, which the range test below rejects.
    auto const body = static_cast<std::size_t>(characterBodyType) - 1;
    if (!costume || characterType == eCharacterType::TYPE_DEALER || body >= costume->MalePrefab.size())
        return {};
    return (characterType == eCharacterType::TYPE_WOMAN ? costume->FemalePrefab : costume->MalePrefab)[body];
}

}
