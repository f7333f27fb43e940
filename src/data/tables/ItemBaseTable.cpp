/*
 * Builds the sprite name of an item: a costume's top gets an ending for the sex of the player's
 * character, and other items keep their plain icon name.
 */
#include "data/tables/ItemBaseTable.h"
#include "data/tables/GameCharacterTable.h"
#include "data/tables/GameConfigTable.h"

namespace Brenvik::Dalmora::Table {

static int DefaultCharacter()
{
    return static_cast<int>(GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_DEFAULTCHARACTERID));
}

// An avatar that the table no longer has looks like the one of a player without any.
static bool IsWoman(int avatarDataId)
{
    auto& characters = GameCharacterTable::Instance();
    auto character = characters.GetData(avatarDataId);
    if (!character)
        character = characters.GetData(DefaultCharacter());
    return character && character->CharacterType == eCharacterType::TYPE_WOMAN;
}

std::string ItemBaseTableData::ItemIcon() const
{
    if (ItemType != eItemType::TYPE_COSTUME || ItemSubType != static_cast<int>(eItemEquipType::TYPE_TOP))
        return ItemIconName;
    // With the icon Shirt, a woman gives Shirt_Female. An avatar id of -1 falls back to the
    // default character, and if that is missing too the result is Shirt_Male.
    return ItemIconName + (IsWoman(ItemBaseTable::Instance().avatarDataId()) ? "_Female" : "_Male");
}

}
