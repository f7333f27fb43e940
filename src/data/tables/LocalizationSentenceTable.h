#pragma once
#include "data/Table.h"
#include "protocol/records/Enumerations.h"

namespace Brenvik::Dalmora::Table {

struct LocalizationSentenceTableData {
    int Id = 0;
    std::string En;
    std::string Kr;
    std::string India; // Hindi
    std::string Enindia; // Indian English, in Latin letters

    void Columns(auto& column)
    {
        column("id", Id);
        column("en", Lines{En});
        column("kr", Lines{Kr});
        column("india", Lines{India});
        column("enindia", Lines{Enindia});
    }
};

// Every text that a player reads, in four languages.
class LocalizationSentenceTable final : public Table<LocalizationSentenceTable, LocalizationSentenceTableData> {
public:
    // The language that the player chose; the stored settings fill this.
    std::function<eLanguageType()> languageType = [] { return eLanguageType::TYPE_ENG; };

    std::string GetString(int id) const; // in the current language; empty for an id without a row
};
inline std::string Sentence(int id) { return LocalizationSentenceTable::Instance().GetString(id); }

}
