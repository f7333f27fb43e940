/*
 * Describes the characters and finds them by type and body. CharacterType alone tells a dealer
 * from an avatar, and DisplayOnOff decides whether the three lists count a row. Columns names the
 * members for the visitor that fills them.
 */
#pragma once
#include "data/Table.h"

// A row whose type was never set reads as TYPE_MAN, the value 0.
enum class eCharacterType { TYPE_MAN = 0, TYPE_WOMAN = 1, TYPE_DEALER = 2 };
enum class eCharacterBodyType { TYPE_NONE = 0, TYPE_NORMAL = 1, TYPE_SLENDER = 2, TYPE_FAT = 3, TYPE_MUSCULAR = 4 };

namespace Brenvik::Dalmora::Table {

struct GameCharacterTableData {
    int Id = 0;
    eCharacterType CharacterType{};
    bool DisplayOnOff = false;
    eCharacterBodyType CharacterBodyType{};
    std::string CharacterPrefab;
    int PictureDataId = 0;
    int CharacterVoiceGroup = 0;

    void Columns(auto& column)
    {
        column("id", Id);
        column("characterType", CharacterType);
        column("displayOnOff", DisplayOnOff);
        column("characterBodyType", CharacterBodyType);
        // The visitor gets this string, not the member's name, so renaming the member leaves the
        // column as it is.
        column("chracterPrefab", CharacterPrefab);
        column("pictureDataId", PictureDataId);
        column("characterVoiceGroup", CharacterVoiceGroup);
    }
};

// The avatars that players can take, and the dealers.
class GameCharacterTable final : public Table<GameCharacterTable, GameCharacterTableData> {
public:
    using Table::GetData;
    // Null if no row has both values. An overload declared here hides the inherited GetData, hence
    // the using line above.
    const GameCharacterTableData* GetData(eCharacterType characterType, eCharacterBodyType bodyType) const;
    // Of the characters in use, each value once, in order of first appearance.
    std::vector<eCharacterBodyType> OnBodyTypeList() const;
    std::vector<std::string> OnCharacterPrefabList() const;
    std::vector<std::string> OnDealerPrefabList() const;
};

}
