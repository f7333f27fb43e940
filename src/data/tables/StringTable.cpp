/*
 * Loads one language of the text table into a map by UniqueID and answers lookups from it. The
 * language is set only while the load runs, which is how OnLoad tells a proper load from one
 * started through the base class. Missing texts show up as visible placeholders instead of errors.
 */
#include "data/tables/StringTable.h"

namespace Brenvik::Dalmora::Table {

namespace {
struct Record {
    std::string UniqueID, English, Hindustani;

    void Columns(auto& column)
    {
        column("UniqueID", UniqueID);
        column("English", Lines{English});
        column("Hindustani", Lines{Hindustani});
    }
};
}

bool StringTable::Load(const TableText& textOf, Language language)
{
    if (IsLoaded())
        return false;
    _language = language;
    bool const loaded = TableBase::Load(textOf);
    _language.reset();
    return loaded;
}

// An empty record goes through the same Columns as the real ones, so both name the same columns.
void StringTable::FindColumns(RecordEnumerator& records) const { Record{}.Columns(records); }

void StringTable::OnLoad(RecordEnumerator& records)
{
    if (!_language)
        throw std::logic_error("Load(string, Language) 메서드를 사용하여 로드해야합니다.");
    while (records.MoveNext()) {
        Record record;
        record.Columns(records);
        // A reference, so that the placeholder below replaces the text that is stored.
        auto& text = _language == Language::English ? record.English : record.Hindustani;
        if (record.UniqueID.empty())
            throw InvalidFieldException("UniqueID", "", "빈 필드일 수 없습니다.");
        if (text.empty())
            text = "STRING_EMPTY(" + record.UniqueID + ")";
        // emplace keeps the first entry and reports false for a repeated key.
        if (!_dict.emplace(record.UniqueID, text).second)
            throw InvalidFieldException("UniqueID", record.UniqueID, "키 값은 중복될 수 없습니다.");
    }
}

std::string StringTable::GetText(const std::string& uniqueId) const
{
    auto const found = _dict.find(uniqueId);
    return found == _dict.end() ? "STRING_NOT_FOUND(" + uniqueId + ")" : found->second;
}

}
