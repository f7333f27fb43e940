/*
 * Returns a text in the language that the callback names at the time of each call, so a changed
 * language shows from the next call on.
 */
#include "data/tables/LocalizationSentenceTable.h"

namespace Brenvik::Dalmora::Table {

std::string LocalizationSentenceTable::GetString(int id) const
{
    auto const row = GetData(id);
    if (!row)
        return {};
    switch (languageType()) {
    case eLanguageType::TYPE_ENG:
        return row->En;
    case eLanguageType::TYPE_INDIA:
        return row->India;
    case eLanguageType::TYPE_INDIAINENGLISH:
        return row->Enindia;
    case eLanguageType::TYPE_KOR:
        return row->Kr;
    }
    return {};
}

}
