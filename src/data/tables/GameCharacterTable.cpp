/*
 * Answers questions about avatars and dealers by filtering the rows and then collecting one field
 * of them. The three lists start from the rows with DisplayOnOff set and share Distinct, which
 * drops repeats. The lookup of one character by type and body ignores that switch, so a character
 * that is turned off is still found.
 */
#include "data/tables/GameCharacterTable.h"

namespace Brenvik::Dalmora::Table {

const GameCharacterTableData* GameCharacterTable::GetData(
    eCharacterType characterType, eCharacterBodyType bodyType) const
{
    return First([=](auto& row) { return row.CharacterType == characterType && row.CharacterBodyType == bodyType; });
}

// Looks each value up among those already taken, so a field needs no more than ==, and the order
// of the rows survives: A, B, A gives A, B. No rows give an empty vector.
template <class Value>
static std::vector<Value> Distinct(const GameCharacterTable::Rows& characters, Value GameCharacterTableData::*field)
{
    std::vector<Value> values;
    for (auto character : characters)
        if (std::ranges::count(values, character->*field) == 0)
            values.push_back(character->*field);
    return values;
}

std::vector<eCharacterBodyType> GameCharacterTable::OnBodyTypeList() const
{
    // Dealers are not left out here: a body type that only a dealer has is listed too.
    return Distinct(Where(&GameCharacterTableData::DisplayOnOff, true), &GameCharacterTableData::CharacterBodyType);
}

std::vector<std::string> GameCharacterTable::OnCharacterPrefabList() const
{
    auto const avatars =
        Where([](auto& row) { return row.DisplayOnOff && row.CharacterType != eCharacterType::TYPE_DEALER; });
    return Distinct(avatars, &GameCharacterTableData::CharacterPrefab);
}

std::vector<std::string> GameCharacterTable::OnDealerPrefabList() const
{
    auto const dealers =
        Where([](auto& row) { return row.DisplayOnOff && row.CharacterType == eCharacterType::TYPE_DEALER; });
    return Distinct(dealers, &GameCharacterTableData::CharacterPrefab);
}

}
