/*
 * Describes the entries of the options window, and finds the entry that belongs to an option type.
 */
#pragma once
#include "data/Table.h"

// The numbers are written out, so adding or moving a line does not change the others.
enum class eOptionType {
    TYPE_NONE = 0,
    TYPE_LANGUAGE = 1,
    TYPE_SOUND = 2,
    TYPE_VIBRATE = 3,
    TYPE_PUSH = 4,
    TYPE_SCREENSERVER = 5,
    TYPE_SUPPORT = 6,
    TYPE_PRIVACYPOLICY = 7,
    TYPE_TERMSOFSERVICE = 8,
    TYPE_FANPAGE = 9,
    TYPE_LOGOUT = 10,
};

namespace Brenvik::Dalmora::Table {

struct GameOptionTableData {
    int Id = 0;
    std::string Name;
    int OptionNameId = 0;
    eOptionType OptionType{};
    int OptionValue = 0; // what a switch starts with
    std::string OptionString; // an address, or the support mail's

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("optionNameId", OptionNameId);
        column("optionType", OptionType);
        column("optionValue", OptionValue);
        column("optionString", OptionString);
    }
};

// The entries of the options window.
class GameOptionTable final : public Table<GameOptionTable, GameOptionTableData> {
public:
    using Table::GetData;
    // Null if no row has the type, and the first one if several do. The using line above keeps the
    // inherited GetData visible beside this one.
    const GameOptionTableData* GetData(eOptionType type) const { return First(&GameOptionTableData::OptionType, type); }
};

}
