#pragma once
#include "data/TableBase.h"
#include "foundation/Singleton.h"
#include <map>

namespace Brenvik::Dalmora::Table {

// Texts by names instead of numbers, in the one language that it was loaded for. It is not among the tables that load
// with the title.
class StringTable final : public TableBase, public Orvo::Singleton<StringTable> {
public:
    enum class Language { English = 0, Hindustani = 1 };

    bool Load(const TableText& textOf, Language language); // false, changing nothing, if it is loaded already
    std::string GetText(const std::string& uniqueId) const;

private:
    void FindColumns(RecordEnumerator& records) const override;
    void OnLoad(RecordEnumerator& records) override;
    void OnUnload() override { _dict.clear(); }

    std::optional<Language> _language;
    std::map<std::string, std::string> _dict;
};

}
