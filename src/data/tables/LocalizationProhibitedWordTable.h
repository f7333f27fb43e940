#pragma once
#include "data/Table.h"

namespace Brenvik::Dalmora::Table {

struct LocalizationProhibitedWordTableData {
    int Id = 0;
    std::string Word; // in small letters: one with a capital letter never matches

    void Columns(auto& column)
    {
        column("id", Id);
        column("word", Lines{Word});
    }
};

// Words that no name may hold and that a chat line hides.
class LocalizationProhibitedWordTable final
    : public Table<LocalizationProhibitedWordTable, LocalizationProhibitedWordTableData> {
public:
    bool ContainString(const std::string& str) const;
    std::string GetString(const std::string& str) const; // every such word replaced by asterisks
};

}
