/*
 * Loads a table in fixed steps: unload, fetch the text by name, open it as CSV, find the columns,
 * then read the rows through the hooks of the derived class. Failure at a step after the fetch is
 * logged and leaves the table empty. The index from id to row place is kept here, the rows in the
 * derived class, so both have to be cleared together.
 */
#include "data/TableBase.h"
#include "foundation/csv/CsvReader.h"
#include "foundation/logging/Debug.h"
#include "foundation/TypeName.h"

using Orvo::Csv::CsvReader;
using Orvo::Csv::CsvReaderSettings;

namespace Brenvik::Dalmora::Table {

std::string TableName(std::string_view className) { return std::string(className.substr(0, className.rfind("Table"))); }

std::string TableBase::Name() const { return TableName(Orvo::ShortName(typeid(*this))); }

int TableBase::PlaceOf(int id) const
{
    auto const found = _dict.find(id);
    return found == _dict.end() ? -1 : found->second;
}

void TableBase::AddId(int id)
{
    // The size before the insertion is the place of the new row, so the first id gets 0. A
    // repeated id throws, and Load then drops the whole table.
    if (!_dict.emplace(id, _dict.size()).second)
        throw InvalidFieldException("id", std::to_string(id), "키 값은 중복될 수 없습니다.");
}

void TableBase::Unload()
{
    // _isLoaded must still be true during Clear: OnUnload uses it to tell rows that were in use,
    // which are kept aside, from a half-read load.
    if (_isLoaded)
        Clear();
    _isLoaded = false;
}

void TableBase::Clear()
{
    OnUnload();
    ForgetIds();
}

static std::optional<CsvReader> Open(std::optional<std::string> text)
{
    if (text && text->starts_with("\xEF\xBB\xBF")) // the byte-order mark that spreadsheets write
        text->erase(0, 3);
    try {
        return text ? CsvReader::Create(std::move(*text), CsvReaderSettings{','}) : std::nullopt;
    } catch (const Orvo::ArgumentError&) { // an empty text or a malformed header
        return std::nullopt;
    }
}

bool TableBase::Load(const TableText& textOf)
{
    Unload();
    auto reader = Open(textOf(Name()));
    if (!reader)
        return Fail("유효한 CSV 형식이 아닙니다.(경로: " + Path() + ")");
    RecordEnumerator records{*reader};
    FindColumns(records);
    if (!records.Missing().empty())
        return Fail(records.Missing() + " 필드가 없습니다.(경로: " + Path() + ")");
    try {
        OnLoad(records);
        return _isLoaded = true;
    } catch (const std::exception& fault) {
        Clear();
        return Fail(std::to_string(reader->CurrentRecordIndex())
            + " 번 레코드를 파싱하는 중에 에러가 발생했습니다.(경로: " + Path() + ")\n" + fault.what());
    }
}

std::string TableBase::Path() const { return "Tables/" + Name() + "/" + Name(); }

bool TableBase::Fail(const std::string& message) const
{
    Debug::LogError(Orvo::FullName(typeid(*this)) + ": " + message);
    return false;
}

}
